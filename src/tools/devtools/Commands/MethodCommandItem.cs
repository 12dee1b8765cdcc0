using System.Reflection;

namespace Talvo.DevTools;

/// <summary>Base class for commands that take their signature from a method.</summary>
public abstract class MethodCommandItem(MethodInfo method, string name, int order) : BaseCommandItem(name, order)
{
    private readonly ParameterInfo[] _paramInfos = method.GetParameters();

    public override int NumParams => _paramInfos.Length;
    public override Type ReturnType => method.ReturnType;

    public override Type GetParameterType(int index) => _paramInfos.ElementAtOrDefault(index)?.ParameterType ?? typeof(void);

    /// <summary>A null argument for a value type passes its default.</summary>
    protected object? Call(object? target, IEnumerable<object?> arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, binder: null, [.. arguments], culture: null);
}
