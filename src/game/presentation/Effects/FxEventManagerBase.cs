using System.Numerics;
using Stage;
using Talvo.Definitions;

namespace Talvo.Effects;

/// <summary>Plays the effects of its object. The game tells what happens; what is seen of it is authored here.</summary>
public abstract class FxEventManagerBase<T> : Script
    where T : struct, Enum
{
    public Dictionary<T, FxEvent> Events = [];

    /// <summary>Actions for other environments are left out.</summary>
    public GameEnvironmentType Environmnet { get; set; }

    public virtual void Init() { }

    /// <summary>Does nothing for what has no effect.</summary>
    public void Play(T fxevent, Transform? target = null)
    {
        if (!Events.TryGetValue(fxevent, out var played))
            return;
        foreach (var action in played.Actions)
            if (action.Environment == GameEnvironmentType.Common || action.Environment == Environmnet)
                action.Play(target);
    }

    public virtual void Reset(bool forced)
    {
        foreach (var (_, fxEvent) in Events)
        foreach (var action in fxEvent.Actions)
            action.Reset(forced);
    }

    public void SetOffset(Vector3 offset)
    {
        foreach (var (_, fxEvent) in Events)
        foreach (var action in fxEvent.Actions)
            action.SetOffset(offset);
    }

    public void SetTargetTransform(Transform? target)
    {
        foreach (var (_, fxEvent) in Events)
        foreach (var action in fxEvent.Actions)
            action.SetCharacterTransform(target);
    }

    protected override void OnWake() => Init();
}
