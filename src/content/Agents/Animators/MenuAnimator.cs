using Talvo.Content.Agents.Clips;

namespace Talvo.Content.Agents.Animators;

/// <summary>The menu animator: an idle loop, and a random gesture on the "Action" trigger.</summary>
internal static class MenuAnimator
{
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
            gestures[i].Then(idle, 0.3f);
        }
        controller.Layers.Add(layer);
        return controller;
    }
}
