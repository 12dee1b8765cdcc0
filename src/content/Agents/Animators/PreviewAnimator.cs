using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Animators;

/// <summary>
/// Builds a preview controller that cycles through all full-body clips of another controller, repeating each loop for a while.
/// </summary>
internal static class PreviewAnimator
{
    private const float LoopSeconds = 1.2f;

    public static AnimatorController Of(AnimatorController original)
    {
        var preview = new AnimatorController { Name = $"{original.Name} preview" };
        var layer = new AnimatorLayer();
        var states = original
            .Clips.Distinct()
            .Where(clip => clip.Tracks.Exists(track => track.Path == nameof(AgentJoint.Hips)))
            .Select(clip => layer.State(clip.Name, clip))
            .ToArray();
        for (var i = 0; i < states.Length; i++)
        {
            var clip = states[i].Clip!;
            states[i].Then(states[(i + 1) % states.Length], 0.1f, clip.Loops ? MathF.Ceiling(LoopSeconds / clip.Length) : 1);
        }
        preview.Layers.Add(layer);
        return preview;
    }
}
