using Talvo.Effects;

namespace Talvo.Content.Gear.Effects;

/// <summary>
/// A short one-shot effect of particles and sound. Instances are pooled, so that playing it during a run allocates nothing.
/// </summary>
internal sealed record Effect(SceneObject Template, float Seconds)
{
    /// <summary>Seconds between the event and the effect.</summary>
    public float Delay { get; init; }

    /// <summary>Adds the effect to an event's actions; it is spawned as a child of <paramref name="parent"/>.</summary>
    public void AddTo<T>(FxEventManagerBase<T> owner, T eventType, Transform parent)
        where T : struct, Enum =>
        owner.Add(
            eventType,
            new FxActionInstantiateObject
            {
                Prefab = Template,
                Parent = parent,
                Duration = Seconds,
                delay = Delay,
            }
        );

    /// <summary>Spawns the effect at the transform's position, unparented, so that it outlives its owner.</summary>
    public FxActionInstantiateObject At(Transform place) =>
        new()
        {
            Prefab = Template,
            Duration = Seconds,
            Parent = place,
            AtParentPosition = true,
        };
}

internal static class EffectEvents
{
    public static void Add<T>(this FxEventManagerBase<T> owner, T eventType, params IFxAction[] actions)
        where T : struct, Enum =>
        owner.Events[eventType] = new() { Actions = [.. owner.Events.GetValueOrDefault(eventType)?.Actions ?? [], .. actions] };
}
