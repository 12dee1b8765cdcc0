using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Animators;

/// <summary>Objects that a runner has with him and that are seen only while he uses them: the clips of that use show them.</summary>
internal sealed record Worn(AgentJoint Joint, string Name)
{
    public static readonly Worn InHand = new(AgentJoint.RightHand, "InHand");
    public static readonly Worn InFlight = new(AgentJoint.Chest, "InFlight");

    private string Path => $"{AgentSkeleton.Skeleton.PathOf((int)Joint)}/{Name}";

    /// <summary>Makes the object on a runner, hidden.</summary>
    public SceneObject AddTo(SceneObject runner) =>
        new(Name, runner.FindBelow($"{Joint}", includeInactive: true)!.Transform) { IsActive = false };

    /// <summary>Has a clip show it, from a moment on.</summary>
    public AnimationClip ShowIn(AnimationClip clip, float from = 0)
    {
        var isShown = Curve.Steps((0, from > 0 ? 0 : 1), (from, 1));
        clip.Tracks.Add(ClipTrack.Of<SceneObject>(Path, nameof(SceneObject.IsActive), isShown));
        return clip;
    }
}
