namespace Talvo.DevTools;

/// <summary>A command whose result the console prints.</summary>
public sealed class CommandItemReturn<TReturn>(Func<TReturn> action, string name, int order)
    : DelegateCommandItem<Func<TReturn>>(action, name, order);

/// <inheritdoc cref="CommandItemReturn{TReturn}"/>
public sealed class CommandItemReturn<P0, TReturn>(Func<P0, TReturn> action, string name, int order)
    : DelegateCommandItem<Func<P0, TReturn>>(action, name, order);

/// <inheritdoc cref="CommandItemReturn{TReturn}"/>
public sealed class CommandItemReturn<P0, P1, TReturn>(Func<P0, P1, TReturn> action, string name, int order)
    : DelegateCommandItem<Func<P0, P1, TReturn>>(action, name, order);

/// <inheritdoc cref="CommandItemReturn{TReturn}"/>
public sealed class CommandItemReturn<P0, P1, P2, TReturn>(Func<P0, P1, P2, TReturn> action, string name, int order)
    : DelegateCommandItem<Func<P0, P1, P2, TReturn>>(action, name, order);
