using Talvo.Content.Agents.Clips;

namespace Talvo.Content.Agents.Animators;

/// <summary>The menu animator: an idle loop, a random gesture on the "Action" trigger, and then the other gestures in turn.</summary>
internal static class MenuAnimator
{
    private const int IdleLoopsBetweenGestures = 2;

    public static AnimatorController Make()
    {
        var controller = new AnimatorController { Name = "MenuAgent" };
        controller.Parameters.AddRange([new("RandomValue", ParameterKind.Float), new("Action", ParameterKind.Trigger)]);
        var layer = new AnimatorLayer();
        var idle = layer.State(MenuClips.Idle);
        var gestures = MenuClips.Gestures.Select(gesture => layer.State(gesture)).ToArray();
        for (var i = 0; i < gestures.Length; i++)
        {
            var upTo = (i + 1f) / gestures.Length;
            idle.To(gestures[i], 0.25f, new("Action", Comparison.Set), new("RandomValue", Comparison.Less, upTo + 0.001f));
            var rest = layer.State($"After{gestures[i].Name}", idle.Clip);
            gestures[i].Then(rest, 0.3f);
            rest.Then(gestures[(i + 1) % gestures.Length], 0.25f, at: IdleLoopsBetweenGestures);
        }
        controller.Layers.Add(layer);
        return controller;
    }
}
