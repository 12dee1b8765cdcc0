namespace Talvo.GUI.Plain;

/// <summary>Formats a level's stars as inline text icons.</summary>
internal static class PlainStars
{
    private const int Count = 3;

    public static string Format(int stars) =>
        string.Concat(Enumerable.Range(1, Count).Select(star => star <= stars ? "<sprite=3>" : "<sprite=4>"));
}
