using Talvo.Effects;

namespace Talvo.Content.Gear.Effects;

/// <summary>Something short that is seen and heard. Its copies take turns, so that nothing new is made while somebody runs.</summary>
internal sealed record Effect(SceneObject Template, float Seconds)
{
    /// <summary>Plays it at a place that goes with its owner, besides whatever else the event does.</summary>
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
