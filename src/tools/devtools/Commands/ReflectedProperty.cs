/*
 * Reads and writes a property through reflection on a fixed target.
 */
using System.Reflection;

namespace Talvo.DevTools;

/// <param name="target">Null for a static property.</param>
public sealed class ReflectedProperty(object? target, PropertyInfo info, string name, int order) : BasePropertyItem(name, order)
{
    public override Type PropertyType => info.PropertyType;
    public override bool CanWrite => info.CanWrite;
    public override object? Value
    {
        get => info.GetValue(target);
        set
        {
            // Without this check, SetValue would throw for a property that has no setter; a write
            // to one is ignored instead.
            if (CanWrite)
                info.SetValue(target, BaseCommandItem.ChangeType(value, PropertyType));
        }
    }
}
