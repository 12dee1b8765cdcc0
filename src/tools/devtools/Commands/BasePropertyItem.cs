namespace Talvo.DevTools;

/// <summary>A value that the console and the menu show and edit.</summary>
public abstract class BasePropertyItem(string name, int order) : DevItem(name, order)
{
    public abstract Type PropertyType { get; }
    public abstract bool CanWrite { get; }

    /// <summary>A written value is converted to the property's type. A read-only property ignores it.</summary>
    public abstract object? Value { get; set; }
}
