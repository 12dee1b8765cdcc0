using Talvo.Cameras;
using Talvo.Timing;

namespace Talvo.Content.Cameras;

/// <summary>A keyframed camera reaction to a runner event. Each keyframe is applied on top of the camera's base values.</summary>
internal sealed record CameraMove(CameraEventNode.ECharacterAction Action, params CameraMove.Point[] Points)
{
    /// <param name="Time">Seconds since the event.</param>
    /// <param name="Zoom">Field-of-view multiplier.</param>
    /// <param name="Eye">Camera position offset, in metres.</param>
    /// <param name="Aim">Look-at target offset, in metres.</param>
    /// <param name="Shake">Additional noise amplitude.</param>
    /// <param name="TimeScale">Game time multiplier.</param>
    public readonly record struct Point(
        float At,
        float Zoom = 1,
        Vector3 Eye = default,
        Vector3 Aim = default,
        float Shake = 0,
        float Pace = 1
    );

    /// <summary>Whether the last keyframe is held until another move starts.</summary>
    public bool Holds { get; init; }

    public string Name => Action.ToString();

    public AnimationClip ToClip()
    {
        var clip = new AnimationClip { Name = $"Camera {Name}", Length = Points[^1].At };
        Add<CameraEventNode>(nameof(CameraEventNode.FOVMultiplier), point => point.Zoom);
        Add<CameraEventNode>(nameof(CameraEventNode.AmplitudeGain), point => point.Shake);
        Add<CameraEventNode>(nameof(CameraEventNode.FollowOffset), point => point.Eye.X, point => point.Eye.Y, point => point.Eye.Z);
        Add<CameraEventNode>(nameof(CameraEventNode.TrackedObjectOffset), point => point.Aim.X, point => point.Aim.Y, point => point.Aim.Z);
        if (Points.Any(point => point.Pace != 1))
        {
            Add<AnimationTimeManipulator>(nameof(AnimationTimeManipulator.Active), _ => 1);
            Add<AnimationTimeManipulator>(nameof(AnimationTimeManipulator.TimeScale), point => point.Pace);
        }
        return clip;

        void Add<T>(string member, params Func<Point, float>[] values) =>
            clip.Tracks.Add(
                ClipTrack.Of<T>(
                    "",
                    member,
                    Array.ConvertAll(values, value => Curve.Smooth(Array.ConvertAll(Points, point => (point.At, value(point)))))
                )
            );
    }
}
