/*
 * Gives every effect type its own recorder, because PlayAction receives only a target and could
 * not tell the types apart. Played is static and outlives a test, so RunnerTest clears it first.
 */
using Talvo.Effects;

namespace Talvo.Tests.Run;

/// <summary>An effect action that records each event played.</summary>
[Authored]
public sealed class EffectRecorder : IFxAction
{
    public static readonly List<FxEventType> Played = [];

    public FxEventType Type;

    public static void AddTo(SceneObject target)
    {
        var manager = target.Add<FxEventManager>();
        foreach (var type in Enum.GetValues<FxEventType>())
            manager.Events[type] = new() { Actions = [new EffectRecorder { Type = type }] };
    }

    public override void PlayAction(Transform? target) => Played.Add(Type);

    public override void Reset(bool force) { }
}
