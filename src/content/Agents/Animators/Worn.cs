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

    public ClipTrack Shown(float from) =>
        ClipTrack.Of<SceneObject>(Path, nameof(SceneObject.IsActive), Curve.Steps((0, from > 0 ? 0 : 1), (from, 1)));
}

internal static class WornClips
{
    /// <summary>Has a clip show something, from a moment on.</summary>
    public static AnimationClip Show(this AnimationClip clip, Worn worn, float from = 0)
    {
        clip.Tracks.Add(worn.Shown(from));
        return clip;
    }
}
