namespace Korvat.Core;

/// <summary>An event listener. The optional owner is held by a weak reference, the callback by a strong one.</summary>
internal readonly struct ActionReference<TAction>(TAction action, WeakReference? owner)
    where TAction : Delegate
{
    public TAction Action { get; } = action;

    public bool IsAlive => owner is null || owner.IsAlive;
}
