namespace Talvo.Content.Agents.Posing;

/// <summary>
/// A keyframed animation of poses. Each channel is interpolated without overshoot, and joints further from the hips lag slightly
/// (follow-through).
/// </summary>
internal sealed class Motion(string name, float length, bool loops = false)
{
    private const float FramesPerSecond = 60;

    private readonly List<(float At, Pose Pose)> _keys = [];
    private Curve[]? _curves;

    public string Name { get; } = name;
    public float Length { get; } = length;
    public bool Loops { get; } = loops;

    /// <summary>Seconds by which the fingertips lag behind the hips.</summary>
    public float FollowThrough { get; init; } = 0.04f;

    /// <summary>
    /// Air velocity relative to the body in metres per second, as a function of time; it drives the tie. Negative times are before the
    /// motion.
    /// </summary>
    public Func<float, Vector3> Wind { get; init; } = _ => TieSimulation.Running;

    /// <summary>True if the body reaches the ground and must be kept above it.</summary>
    public bool FallsDown { get; init; }

    private Curve[] Curves => _curves ??= BuildCurves();

    public Motion At(float seconds, Pose pose)
    {
        _keys.Add((seconds, pose));
        _curves = null;
        return this;
    }

    /// <summary>Adds keys for a time range by sampling a function of this motion's time, for example to reuse another motion.</summary>
    public Motion During(float from, float to, Func<float, Pose> poseAt)
    {
        var steps = (int)MathF.Ceiling((to - from) * FramesPerSecond / 2);
        for (var step = 0; step <= steps; step++)
        {
            var at = float.Lerp(from, to, (float)step / steps);
            At(at, poseAt(at));
        }
        return this;
    }

    /// <summary>Completes a gait cycle by repeating all keys mirrored, half the length later.</summary>
    public Motion AndMirrored()
    {
        foreach (var (at, pose) in _keys.ToArray())
            At(at + Length / 2, pose.Mirrored());
        return this;
    }

    /// <summary>A copy with another length and each pose transformed.</summary>
    public Motion Variant(string name, float length, Func<Pose, Pose> change)
    {
        // A faster cycle gets proportionally more wind.
        var variant = new Motion(name, length, Loops)
        {
            FollowThrough = FollowThrough,
            Wind = at => Wind(at * Length / length) * (Length / length),
        };
        foreach (var (at, pose) in _keys)
            variant.At(at * length / Length, change(pose));
        return variant;
    }

    /// <summary>Samples the pose, for other motions to start or end with.</summary>
    public Pose PoseAt(float seconds) => Pose.From(channel => Curves[(int)channel].Evaluate(Wrap(seconds)));

    /// <summary>Samples the whole motion. The last frame of a loop equals the first.</summary>
    public IReadOnlyList<SkeletonPose> Sample()
    {
        var frames = new SkeletonPose[(int)MathF.Round(Length * FramesPerSecond) + 1];
        for (var i = 0; i < frames.Length; i++)
        {
            var at = Length * i / (frames.Length - 1);
            frames[i] = PoseSolver.Solve(Pose.From(channel => Curves[(int)channel].Evaluate(Wrap(at - FollowThrough * LagOf(channel)))));
            if (FallsDown)
                frames[i].RestOnGround();
        }
        new TieSimulation(Wind, Length / (frames.Length - 1)).Simulate(frames, Loops);
        return frames;
    }

    private float Wrap(float seconds) => Loops ? seconds - MathF.Floor(seconds / Length) * Length : seconds;

    private static float LagOf(PoseChannel channel) =>
        channel switch
        {
            < PoseChannel.SpineBend => 0,
            < PoseChannel.ChestBend => 0.2f,
            < PoseChannel.HeadBend => 0.4f,
            < PoseChannel.ShoulderUp => 0.7f,
            >= PoseChannel.RightShoulderUp => LagOf(channel - Pose.SideOffset),
            < PoseChannel.ArmForward => 0.4f,
            < PoseChannel.Elbow => 0.5f,
            PoseChannel.Elbow => 0.8f,
            < PoseChannel.ThighForward => 1,
            _ => 0,
        };

    private Curve[] BuildCurves()
    {
        _keys.Sort((a, b) => a.At.CompareTo(b.At));
        var curves = Enumerable.Range(0, (int)PoseChannel.Count).Select(channel => BuildCurve((PoseChannel)channel, _keys)).ToArray();
        if (!_keys.Exists(key => key.Pose[PoseChannel.Planted] == 0 || key.Pose[PoseChannel.Planted + Pose.SideOffset] == 0))
            return curves;

        // Derive IK targets for legs posed by angles, so that they can blend into a planted pose.
        var withFootTargets = _keys
            .Select(key => (key.At, PoseSolver.WithFootTargets(Pose.From(channel => curves[(int)channel].Evaluate(key.At)))))
            .ToList();
        foreach (var side in (ReadOnlySpan<int>)[0, Pose.SideOffset])
            for (var channel = PoseChannel.FootAhead; channel <= PoseChannel.FootTurn; channel++)
                curves[(int)channel + side] = BuildCurve(channel + side, withFootTargets);
        return curves;
    }

    private Curve BuildCurve(PoseChannel channel, List<(float At, Pose Pose)> keys)
    {
        var points = keys.Where(key => !float.IsNaN(key.Pose[channel])).Select(key => (key.At, Value: key.Pose[channel])).ToList();
        if (points.Count == 0)
            points.Add((0, Pose.Straight[channel]));
        if (Loops)
            points = [.. Shifted(-Length), .. points, .. Shifted(Length)];
        return MonotoneCurve.Through([.. points]);

        (float, float)[] Shifted(float by) => [.. points.Select(point => (point.At + by, point.Value))];
    }
}
