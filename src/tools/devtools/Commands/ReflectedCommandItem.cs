using System.Reflection;

namespace Talvo.DevTools;

/// <summary>
/// A command that calls a static method. It does not convert its arguments, and only those of reference types may be missing.
/// </summary>
public sealed class ReflectedCommandItem(MethodInfo method, string name, int order) : MethodCommandItem(method, name, order)
{
    public override object? Invoke(List<object?> arguments)
    {
        var missing = Enumerable.Range(0, NumParams).Skip(arguments.Count).Select(i => ChangeType(null, GetParameterType(i)));
        return Call(target: null, arguments.Concat(missing));
    }
}
