using Talvo.Cameras;
using Talvo.Timing;

namespace Talvo.Content.Cameras;

/// <summary>
/// What the camera does when something happens to the runner. Each row is what it adds to its own values at so many seconds after that.
/// </summary>
internal sealed record CameraMove(CameraEventNode.ECharacterAction Action, params CameraMove.Point[] Points)
{
    /// <param name="At">Seconds.</param>
    /// <param name="Zoom">A factor for the field of view.</param>
    /// <param name="Eye">Moves the camera itself, in metres.</param>
    /// <param name="Aim">Moves what it looks at.</param>
    /// <param name="Shake">More of the noise.</param>
    /// <param name="Pace">A factor for the time of the game.</param>
    public readonly record struct Point(
        float At,
        float Zoom = 1,
        Vector3 Eye = default,
        Vector3 Aim = default,
        float Shake = 0,
        float Pace = 1
    );

    /// <summary>It stays so until something else happens.</summary>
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
