using Talvo.Art.Figures.Agents;

namespace Talvo.Content.Agents.Posing;

/// <summary>Bakes a motion into an animation clip with as few keys as the error tolerance allows.</summary>
internal static class ClipBaker
{
    private const float AngleTolerance = 0.4f;
    private const float PositionTolerance = 0.001f;

    public static AnimationClip Bake(Motion motion) => Bake(motion, Enum.GetValues<AgentJoint>());

    /// <param name="joints">The joints that the clip animates.</param>
    public static AnimationClip Bake(Motion motion, IEnumerable<AgentJoint> joints)
    {
        var frames = motion.Sample();
        var clip = new AnimationClip
        {
            Name = motion.Name,
            Length = motion.Length,
            Loops = motion.Loops,
        };
        var frameTime = motion.Length / (frames.Count - 1);
        foreach (var joint in joints)
        {
            var path = AgentSkeleton.Skeleton.PathOf((int)joint);
            if (joint == AgentJoint.Hips)
            {
                var positions = Fit([.. frames.Select(frame => frame.Hips)], PositionTolerance);
                clip.Tracks.Add(ClipTrack.Position(path, positions[0], positions[1], positions[2]));
            }
            var angles = Fit(AnglesOf([.. frames.Select(frame => frame[joint])]), AngleTolerance);
            clip.Tracks.Add(ClipTrack.Rotation(path, angles[0], angles[1], angles[2]));
        }
        return clip;

        Curve[] Fit(Vector3[] values, float tolerance) =>
            [
                .. Enumerable
                    .Range(0, 3)
                    .Select(axis => CurveFit.Through([.. values.Select(value => value[axis])], frameTime, motion.Loops, tolerance)),
            ];
    }

    /// <summary>
    /// Converts rotations to continuous Euler angles. Each rotation has two Euler solutions, and more at gimbal lock; each frame takes the
    /// one nearest to the previous frame.
    /// </summary>
    private static Vector3[] AnglesOf(Quaternion[] rotations)
    {
        var angles = new Vector3[rotations.Length];
        for (var i = 0; i < rotations.Length; i++)
        {
            var before = i > 0 ? angles[i - 1] : Vector3.Zero;
            var first = Geometry.ToEuler(rotations[i]);
            if (MathF.Abs(first.X) > 89.7f)
                first = KeepRoll(first, before.Z);
            var second = new Vector3(180 - first.X, first.Y + 180, first.Z + 180);
            (first, second) = (Nearest(first, before), Nearest(second, before));
            angles[i] = Vector3.DistanceSquared(first, before) <= Vector3.DistanceSquared(second, before) ? first : second;
        }
        return angles;
    }

    /// <summary>At gimbal lock only the sum (up) or difference (down) of y and z matters, so the previous roll can be kept.</summary>
    private static Vector3 KeepRoll(Vector3 angles, float roll) =>
        angles with
        {
            Y = angles.Y + MathF.Sign(angles.X) * (roll - angles.Z),
            Z = roll,
        };

    private static Vector3 Nearest(Vector3 angles, Vector3 to)
    {
        var rotations = (angles - to) / 360;
        return angles - new Vector3(MathF.Round(rotations.X), MathF.Round(rotations.Y), MathF.Round(rotations.Z)) * 360;
    }
}
