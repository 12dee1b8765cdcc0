namespace Talvo.DevTools;

/// <summary>A command without a result.</summary>
public sealed class CommandItem(Action action, string name, int order) : DelegateCommandItem<Action>(action, name, order);

/// <inheritdoc cref="CommandItem"/>
public sealed class CommandItem<P0>(Action<P0> action, string name, int order) : DelegateCommandItem<Action<P0>>(action, name, order);

/// <inheritdoc cref="CommandItem"/>
public sealed class CommandItem<P0, P1>(Action<P0, P1> action, string name, int order)
    : DelegateCommandItem<Action<P0, P1>>(action, name, order);

/// <inheritdoc cref="CommandItem"/>
public sealed class CommandItem<P0, P1, P2>(Action<P0, P1, P2> action, string name, int order)
    : DelegateCommandItem<Action<P0, P1, P2>>(action, name, order);
