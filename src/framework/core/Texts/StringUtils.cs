using System.Text;

namespace Korvat.Utils;

public static class StringUtils
{
    /// <summary>MaxHistory becomes max_history.</summary>
    public static string ToSnakeCase(string value)
    {
        var text = new StringBuilder();
        foreach (var character in value)
        {
            if (char.IsUpper(character) && text.Length > 0)
                text.Append('_');
            text.Append(char.ToLower(character));
        }
        return text.ToString();
    }

    /// <summary>max_history becomes MaxHistory.</summary>
    public static string ToCamelCase(string value) =>
        string.Concat(value.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(part => char.ToUpper(part[0]) + part[1..]));
}
