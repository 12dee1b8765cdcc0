using Talvo.Cameras;
using Talvo.Content.Cinematics;
using Talvo.Content.Gear.Pigeons;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Bosses;

/// <summary>The positions that the fight and its cinematics share, and the parts that several of its templates have.</summary>
internal static class BossParts
{
    /// <summary>The idle boss's position. Like <see cref="Escort"/>, it is relative to a runner in the middle lane.</summary>
    public static readonly Vector3 BossHome = new(0, 3.7f, 8);
    public static readonly Vector3 Escort = new(0, 2.9f, 2.2f);

    /// <summary>The pigeons' positions in the escort, chosen so that they hide neither the road nor the boss.</summary>
    public static readonly Vector3[] Formation =
    [
        new(-2, 0.65f, 0.6f),
        new(2, 0.65f, 0.6f),
        new(-1.65f, -0.3f, -0.4f),
        new(1.65f, -0.3f, -0.4f),
    ];

    /// <summary>Adds a camera that is cut to and then plays a move, in its parent's space.</summary>
    public static ActionCamera AddActionCamera(string name, Transform parent, Transform target, float seconds, Func<float, Vector3> eye)
    {
        const int aboveRunCameras = 5;
        var holder = new SceneObject(name, parent) { IsActive = false };
        var camera = holder.Add<VirtualCamera>();
        (camera.LookAt, camera.Priority, holder.Transform.LocalPosition) = (target, aboveRunCameras, eye(0));
        holder.Add<Animator>().Controller = PigeonModel.Controller(
            new AnimationClip { Name = "Idle", Length = seconds }.Move("", _ => eye(0)),
            new AnimationClip { Name = "Action", Length = seconds }.Move("", eye)
        );
        var action = holder.Add<ActionCamera>();
        action._blendStyle = BlendStyle.Cut;
        return action;
    }

    /// <summary>A sine wave with a frequency in hertz.</summary>
    public static float Wave(float seconds, float frequency) => MathF.Sin(MathF.Tau * frequency * seconds);
}
