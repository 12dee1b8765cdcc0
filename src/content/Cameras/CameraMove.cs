using Talvo.Cameras;
using Talvo.Timing;

namespace Talvo.Content.Cameras;

/// <summary>A keyframed camera reaction to a runner event. Each keyframe is applied on top of the camera's base values.</summary>
internal sealed record CameraMove(CameraEventNode.ECharacterAction Action, params CameraMove.Keyframe[] Keyframes)
{
    private const float UsualHorizontalOffset = 0.5f;
    private static readonly Keyframe Neutral = new(Time: 0);

    /// <param name="Time">Seconds since the event.</param>
    /// <param name="Zoom">Field-of-view multiplier.</param>
    /// <param name="Eye">Camera position offset, in metres.</param>
    /// <param name="Aim">Look-at target offset, in metres.</param>
    /// <param name="Shake">Additional noise amplitude.</param>
    /// <param name="TimeScale">Game time multiplier.</param>
    /// <param name="Centering">From 0 to 1: how far the camera target moves from its usual position into the runner's lane.</param>
    public readonly record struct Keyframe(
        float Time,
        float Zoom = 1,
        Vector3 Eye = default,
        Vector3 Aim = default,
        float Shake = 0,
        float TimeScale = 1,
        float Centering = 0
    );

    /// <summary>Whether the last keyframe is held until another move starts.</summary>
    public bool HoldsLastKey { get; init; }

    /// <summary>Seconds in which the move fades in and out.</summary>
    public float Fade { get; init; } = 0.15f;

    public string Name => Action.ToString();

    public AnimationClip ToClip()
    {
        var clip = new AnimationClip { Name = $"Camera {Name}", Length = Keyframes[^1].Time };
        // Only values that the move changes get a track, so that the turn layer does not override the other moves.
        Add<CameraEventNode>(nameof(CameraEventNode.FOVMultiplier), key => key.Zoom);
        Add<CameraEventNode>(nameof(CameraEventNode.AmplitudeGain), key => key.Shake);
        Add<CameraEventNode>(nameof(CameraEventNode.FollowOffset), key => key.Eye.X, key => key.Eye.Y, key => key.Eye.Z);
        Add<CameraEventNode>(nameof(CameraEventNode.TrackedObjectOffset), key => key.Aim.X, key => key.Aim.Y, key => key.Aim.Z);
        Add<VirtualCameraBinder>(nameof(VirtualCameraBinder.HorizontalOffset), key => float.Lerp(UsualHorizontalOffset, 1, key.Centering));
        Add<AnimationTimeManipulator>(nameof(AnimationTimeManipulator.Active), key => key.TimeScale == 1 ? 0 : 1);
        Add<AnimationTimeManipulator>(nameof(AnimationTimeManipulator.TimeScale), key => key.TimeScale);
        return clip;

        void Add<T>(string member, params Func<Keyframe, float>[] values)
        {
            if (values.All(value => Keyframes.All(key => value(key) == value(Neutral))))
                return;
            clip.Tracks.Add(
                ClipTrack.Of<T>(
                    "",
                    member,
                    Array.ConvertAll(values, value => Curve.Smooth(Array.ConvertAll(Keyframes, key => (key.Time, value(key)))))
                )
            );
        }
    }
}
