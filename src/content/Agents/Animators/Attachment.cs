using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Animators;

/// <summary>An attachment point on the runner that is active only while a clip activates it.</summary>
/// <param name="Joint">The parent joint, or null for the root object of the runner.</param>
internal sealed record Attachment(AgentJoint? Joint, string Name)
{
    public static readonly Attachment InHand = new(AgentJoint.RightHand, "InHand");
    public static readonly Attachment InFlight = new(AgentJoint.Chest, "InFlight");

    /// <summary>Parent of the dust and sparks during a slide.</summary>
    public static readonly Attachment InSlide = new(null, "InSlide");

    /// <summary>The hair that stands on end during an electric shock.</summary>
    public static readonly Attachment StandingHair = new(AgentJoint.Head, "StandingHair");

    /// <summary>Parent of the smoke after an electric shock.</summary>
    public static readonly Attachment Smoke = new(AgentJoint.Head, "Smoke");

    public static readonly Attachment FallenShadow = new(null, "FallenShadow");

    public string Path => Joint is { } joint ? $"{AgentSkeleton.Skeleton.PathOf((int)joint)}/{Name}" : Name;

    /// <summary>Creates the inactive attachment object on a runner.</summary>
    public SceneObject AddTo(SceneObject runner) =>
        new(Name, Joint is { } joint ? runner.FindInChildren($"{joint}", includeInactive: true)!.Transform : runner.Transform)
        {
            IsActive = false,
        };

    /// <summary>Adds a track that activates the attachment from the given time on.</summary>
    public AnimationClip ShowIn(AnimationClip clip, float from = 0)
    {
        var isShown = Curve.Steps((0, from > 0 ? 0 : 1), (from, 1));
        clip.Tracks.Add(ClipTrack.Of<SceneObject>(Path, nameof(SceneObject.IsActive), isShown));
        return clip;
    }
}
