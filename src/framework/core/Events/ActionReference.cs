namespace Korvat.Core;

/// <summary>A listener of an event. Its owner, if it has one, is held weakly; the callback itself is held strongly.</summary>
internal readonly struct ActionReference<TAction>(TAction action, WeakReference? owner)
    where TAction : Delegate
{
    public TAction Action { get; } = action;

    public bool IsAlive => owner is null || owner.IsAlive;
}
