using Talvo.Effects;

namespace Talvo.Content.Gear.Effects;

/// <summary>
/// A short one-shot effect of particles and sound. Instances are pooled, so that playing it during a run allocates nothing.
/// </summary>
internal sealed record Effect(SceneObject Template, float Seconds)
{
    /// <summary>Adds the effect to an event's actions; it is spawned as a child of <paramref name="parent"/>.</summary>
    public void AddTo(FxEventManager owner, FxEventType happens, Transform place) =>
        owner.Add(
            happens,
            new FxActionInstantiateObject
            {
                Prefab = Template,
                Parent = place,
                Duration = Seconds,
            }
        );
}

internal static class EffectEvents
{
    public static void Add(this FxEventManager owner, FxEventType happens, IFxAction action) =>
        owner.Events[happens] = new() { Actions = [.. owner.Events.GetValueOrDefault(happens)?.Actions ?? [], action] };
}
