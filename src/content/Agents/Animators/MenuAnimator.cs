/*
 * Builds the state machine of a menu figure and connects it to the game's effect events. Make
 * creates the states and then the transitions between them; AddTriggers lets the selection and
 * upgrade events set the matching triggers on a finished figure. Both use the same constants,
 * since a trigger is addressed by its name.
 */
using Talvo.Content.Agents.Clips;
using Talvo.Content.Gear.Effects;
using Talvo.Effects;

namespace Talvo.Content.Agents.Animators;

/// <summary>
/// The menu animator: an idle loop, a random gesture on the "Action" trigger, and then the other gestures in turn. A selection interrupts
/// these, and an upgrade interrupts everything.
/// </summary>
internal static class MenuAnimator
{
    private const string Selected = "Selected";
    private const string Upgraded = "Upgraded";
    private const int IdleLoopsBetweenGestures = 2;

    public static AnimatorController Make(MenuClips clips)
    {
        var controller = new AnimatorController { Name = "MenuAgent" };
        controller.Parameters.AddRange([
            new("RandomValue", ParameterKind.Float),
            new("Action", ParameterKind.Trigger),
            new(Selected, ParameterKind.Trigger),
            new(Upgraded, ParameterKind.Trigger),
        ]);
        var layer = new AnimatorLayer();
        var idle = layer.State(clips.Idle);
        var gestures = clips.Gestures.Select(gesture => layer.State(gesture)).ToArray();
        // Each gesture gets its own resting state with the idle clip, because the current state is
        // what remembers which gesture comes next.
        var rests = Array.ConvertAll(gestures, gesture => layer.State($"After{gesture.Name}", idle.Clip));
        var selected = layer.State(clips.Selected).Then(idle, 0.3f);
        // The upgrade state is left out, so a selection can't cut an upgrade short.
        foreach (var state in (AnimatorState[])[idle, .. gestures, .. rests])
            state.To(selected, 0.15f, new Condition(Selected, Comparison.Set));
        layer.FromAnyStateTo(layer.State(clips.Upgraded).Then(idle, 0.3f), 0.12f, new Condition(Upgraded, Comparison.Set));

        for (var i = 0; i < gestures.Length; i++)
        {
            var upTo = (i + 1f) / gestures.Length;
            // With three gestures the limits are about 0.334, 0.668 and 1.001. A value of 0.5
            // meets the last two, so this relies on the transition added earlier winning. The
            // extra 0.001 lets a value of exactly 1 reach the last gesture.
            idle.To(gestures[i], 0.25f, new("Action", Comparison.Set), new("RandomValue", Comparison.Less, upTo + 0.001f));
            gestures[i].Then(rests[i], 0.3f);
            // The modulo leads from the last rest back to the first gesture.
            rests[i].Then(gestures[(i + 1) % gestures.Length], 0.25f, at: IdleLoopsBetweenGestures);
        }

        idle.Then(gestures[0], 0.25f, at: IdleLoopsBetweenGestures);
        controller.Layers.Add(layer);
        return controller;
    }

    /// <summary>Makes the figure's effect events trigger the animations.</summary>
    public static void AddTriggers(SceneObject figure)
    {
        var (effects, animator) = (figure.Get<FxEventManager>()!, figure.GetInChildren<Animator>(includeInactive: true));
        effects.Add(FxEventType.GUI_Selected, new FxActionApplyAnimatorTrigger { Animator = animator, TriggerName = Selected });
        effects.Add(FxEventType.GUI_UpgradeCharacter, new FxActionApplyAnimatorTrigger { Animator = animator, TriggerName = Upgraded });
    }
}
