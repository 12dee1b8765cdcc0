/*
 * Wraps a getter and an optional setter as a property item; without a setter, a written value is
 * dropped before any conversion, so it cannot fail.
 */
namespace Talvo.DevTools;

/// <param name="setter">Null makes the property read-only.</param>
public sealed class PropertyItem<T>(Action<T>? setter, Func<T> getter, string name, int order) : BasePropertyItem(name, order)
{
    public override Type PropertyType => typeof(T);
    public override bool CanWrite => setter != null;
    public override object? Value
    {
        get => getter();
        set => setter?.Invoke((T)BaseCommandItem.ChangeType(value, PropertyType)!);
    }
}
