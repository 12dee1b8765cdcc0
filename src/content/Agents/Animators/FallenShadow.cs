using Talvo.Art.Figures.Agents;
using Talvo.Art.LaneObjects;
using Talvo.Content.Agents.Posing;
using Talvo.Rendering;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Content.Agents.Animators;

/// <summary>The shadow in the shape of a body that lies on the ground. The runner's round shadow is only below the feet.</summary>
internal static class FallenShadow
{
    /// <summary>The head joint is lower than this once the body lies on the ground.</summary>
    private const float LyingHeight = 0.25f;

    private static readonly (AgentJoint From, AgentJoint To, float Width)[] Parts =
    [
        (Hips, Chest, 0.9f),
        (Chest, Head, 0.9f),
        (LeftArm, LeftForearm, 0.44f),
        (LeftForearm, LeftHand, 0.42f),
        (RightArm, RightForearm, 0.44f),
        (RightForearm, RightHand, 0.42f),
        (LeftThigh, LeftShin, 0.5f),
        (LeftShin, LeftFoot, 0.46f),
        (RightThigh, RightShin, 0.5f),
        (RightShin, RightFoot, 0.46f),
    ];

    public static void AddTo(SceneObject runner, Material material)
    {
        var shadow = Attachment.FallenShadow.AddTo(runner);
        shadow.Add<MeshRenderer>().SharedMaterial = material;
        shadow.Add<GroundShadow>();
    }

    /// <summary>Shows the shadow of the last pose from the moment when the body reaches the ground, if it does.</summary>
    public static void ShowIn(AnimationClip clip, IReadOnlyList<SkeletonPose> frames)
    {
        var impact = frames.TakeWhile(frame => frame.InRootSpace(Head).Position.Y > LyingHeight).Count();
        if (impact == frames.Count)
            return;
        var pose = frames[^1];
        var (neck, rotation) = pose.InRootSpace(Head);
        var shadow = SoftQuads.LimbShadow(neck, neck + Vector3.Transform(new(0, 0.34f, 0), rotation), width: 0.72f);
        foreach (var (from, to, width) in Parts)
            shadow.Add(SoftQuads.LimbShadow(pose.InRootSpace(from).Position, pose.InRootSpace(to).Position, width));
        var track = ClipTrack.Of<MeshRenderer>(Attachment.FallenShadow.Path, nameof(MeshRenderer.SharedMesh));
        track.Steps.Add((0, shadow.ToMesh($"{clip.Name} shadow")));
        clip.Tracks.Add(track);
        Attachment.FallenShadow.ShowIn(clip, clip.Length * impact / (frames.Count - 1));
    }
}
