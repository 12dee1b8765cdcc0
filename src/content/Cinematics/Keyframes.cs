using Talvo.Content.Agents.Posing;

namespace Talvo.Content.Cinematics;

/// <summary>Describes motion as functions of time in seconds, and bakes such functions into animation tracks.</summary>
internal static class Keyframes
{
    private const float FramesPerSecond = 60;
    private const float PositionTolerance = 0.002f;
    private const float AngleTolerance = 0.3f;

    /// <summary>Passes through the keys without overshoot. It eases in and out, and holds the first and last values.</summary>
    public static Func<float, Vector3> Ease(params (float At, Vector3 Value)[] keys)
    {
        var curves = PerAxis(axis => MonotoneCurve.Through([.. keys.Select(key => (key.At, key.Value[axis]))]));
        return at => new(curves[0].Evaluate(at), curves[1].Evaluate(at), curves[2].Evaluate(at));
    }

    /// <summary>The fraction of a time range that has passed, from 0 to 1.</summary>
    public static float Progress(float at, float from, float to) => Math.Clamp((at - from) / (to - from), 0, 1);

    /// <summary>A point of a ballistic jump that rises by <paramref name="height"/> above the straight line.</summary>
    public static Vector3 Arc(Vector3 from, Vector3 to, float height, float progress) =>
        Vector3.Lerp(from, to, progress) + Vector3.UnitY * (4 * height * progress * (1 - progress));

    extension(AnimationClip clip)
    {
        /// <summary>Adds a track for the local position, over the clip's length.</summary>
        public AnimationClip Move(string path, Func<float, Vector3> position) =>
            clip.AddBaked(path, nameof(Transform.LocalPosition), position, PositionTolerance);

        /// <summary>Adds a track for the local Euler angles, over the clip's length.</summary>
        public AnimationClip Rotate(string path, Func<float, Vector3> angles) =>
            clip.AddBaked(path, nameof(Transform.LocalRotation), angles, AngleTolerance);

        /// <summary>Adds a track that keeps an object active during a time range only.</summary>
        public AnimationClip Show(string path, float from, float to)
        {
            clip.Tracks.Add(ClipTrack.Of<SceneObject>(path, nameof(SceneObject.IsActive), Curve.Steps((-1, 0), (from, 1), (to, 0))));
            return clip;
        }

        private AnimationClip AddBaked(string path, string member, Func<float, Vector3> valueAt, float tolerance)
        {
            var steps = (int)MathF.Round(clip.Length * FramesPerSecond);
            var values = Enumerable.Range(0, steps + 1).Select(step => valueAt(clip.Length * step / steps)).ToArray();
            var curves = PerAxis(axis =>
                CurveFit.Through([.. values.Select(value => value[axis])], clip.Length / steps, clip.Loops, tolerance)
            );
            clip.Tracks.Add(ClipTrack.Of<Transform>(path, member, curves));
            return clip;
        }
    }

    private static Curve[] PerAxis(Func<int, Curve> curveOf) => [curveOf(0), curveOf(1), curveOf(2)];
}
