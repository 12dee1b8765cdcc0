namespace Talvo.DevTools;

/// <summary>
/// Base class for commands that call a delegate. Missing arguments get their type's default, and surplus ones are ignored.
/// </summary>
public abstract class DelegateCommandItem<TDelegate>(TDelegate action, string name, int order)
    : MethodCommandItem(typeof(TDelegate).GetMethod(nameof(System.Action.Invoke))!, name, order)
    where TDelegate : Delegate
{
    public TDelegate Action { get; set; } = action;

    public override object? Invoke(List<object?> arguments) =>
        Call(
            Action,
            Enumerable.Range(0, NumParams).Select(i => i < arguments.Count ? ChangeType(arguments[i], GetParameterType(i)) : null)
        );
}
