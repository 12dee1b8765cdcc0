using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Animators;

/// <summary>An attachment point on the runner that is active only while a clip activates it.</summary>
internal sealed record Attachment(AgentJoint Joint, string Name)
{
    public static readonly Attachment InHand = new(AgentJoint.RightHand, "InHand");
    public static readonly Attachment InFlight = new(AgentJoint.Chest, "InFlight");

    private string Path => $"{AgentSkeleton.Skeleton.PathOf((int)Joint)}/{Name}";

    /// <summary>Creates the inactive attachment object on a runner.</summary>
    public SceneObject AddTo(SceneObject runner) =>
        new(Name, runner.FindInChildren($"{Joint}", includeInactive: true)!.Transform) { IsActive = false };

    /// <summary>Adds a track that activates the attachment from the given time on.</summary>
    public AnimationClip ShowIn(AnimationClip clip, float from = 0)
    {
        var isShown = Curve.Steps((0, from > 0 ? 0 : 1), (from, 1));
        clip.Tracks.Add(ClipTrack.Of<SceneObject>(Path, nameof(SceneObject.IsActive), isShown));
        return clip;
    }
}
