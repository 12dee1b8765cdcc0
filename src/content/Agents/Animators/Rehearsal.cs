using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Animators;

/// <summary>Plays a controller's clips for the whole body one after another, each loop for a while, and begins again.</summary>
internal static class Rehearsal
{
    private const float LoopSeconds = 1.2f;

    public static AnimatorController Of(AnimatorController original)
    {
        var rehearsal = new AnimatorController { Name = original.Name + "Rehearsal" };
        var layer = new AnimatorLayer();
        var states = original
            .Clips.Where(clip => clip.Tracks.Exists(track => track.Path == nameof(AgentJoint.Hips)))
            .Select(clip => layer.State(clip.Name, clip))
            .ToArray();
        for (var i = 0; i < states.Length; i++)
        {
            var clip = states[i].Clip!;
            states[i].Then(states[(i + 1) % states.Length], 0.1f, clip.Loops ? MathF.Ceiling(LoopSeconds / clip.Length) : 1);
        }
        rehearsal.Layers.Add(layer);
        return rehearsal;
    }
}
