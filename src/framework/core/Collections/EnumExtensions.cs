namespace Korvat.Utils;

public static class EnumExtensions
{
    public static bool IsOneOf<T>(this T value, params ReadOnlySpan<T> values)
        where T : struct, Enum
    {
        foreach (var other in values)
            if (EqualityComparer<T>.Default.Equals(value, other))
                return true;
        return false;
    }
}
