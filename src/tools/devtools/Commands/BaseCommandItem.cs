using System.Globalization;

namespace Talvo.DevTools;

/// <summary>A developer command that the console and the menu run with loosely typed arguments.</summary>
public abstract class BaseCommandItem(string name, int order) : DevItem(name, order)
{
    /// <summary>Preset arguments. If there are any, the menu shows a plain button instead of a form.</summary>
    public List<object?>? Parameters { get; set; }
    public abstract int NumParams { get; }
    public virtual Type ReturnType => typeof(void);

    /// <summary>Converts an argument in the invariant culture. Strings are not converted to enums.</summary>
    /// <exception cref="FormatException">A string does not parse.</exception>
    /// <exception cref="InvalidCastException">There is no such conversion.</exception>
    public static object? ChangeType(object? value, Type type) =>
        type.IsInstanceOfType(value) ? value
        : type == typeof(string) ? ToText(value)
        : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);

    /// <summary>Returns the void type for an index without a parameter.</summary>
    public abstract Type GetParameterType(int index);

    /// <summary>Returns null if the command has no result.</summary>
    public abstract object? Invoke(List<object?> arguments);

    /// <summary>Formats a value as a string that <see cref="ChangeType"/> can parse.</summary>
    internal static string? ToText(object? value) => value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);

    internal static bool IsParsed(Type type) =>
        type == typeof(float) || type == typeof(double) || type == typeof(int) || type == typeof(bool);
}
