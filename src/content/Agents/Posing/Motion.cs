using System.Numerics;

namespace Talvo.Content.Agents.Posing;

/// <summary>
/// A movement as an animator thinks of it: poses at times. In between, each number takes a soft curve that rests where it turns back,
/// and what hangs further out on the body follows a little later.
/// </summary>
internal sealed class Motion(string name, float length, bool loops = false)
{
    private const float FramesPerSecond = 60;

    private readonly List<(float At, Pose Pose)> _keys = [];
    private Curve[]? _curves;

    public string Name { get; } = name;
    public float Length { get; } = length;
    public bool Loops { get; } = loops;

    /// <summary>How many seconds the fingertips come behind the hips.</summary>
    public float Drag { get; init; } = 0.04f;

    /// <summary>How the air streams past the body, in metres a second. It carries the tie.</summary>
    public Vector3 Wind { get; init; } = TieWind.Running;

    /// <summary>Whether the body itself comes to the ground, which then holds it up.</summary>
    public bool FallsDown { get; init; }

    private Curve[] Curves => _curves ??= DrawCurves();

    public Motion At(float seconds, Pose pose)
    {
        _keys.Add((seconds, pose));
        _curves = null;
        return this;
    }

    /// <summary>The other half of a gait: all that was given so far once more, half the length later and with left and right swapped.</summary>
    public Motion AndMirrored()
    {
        foreach (var (at, pose) in _keys.ToArray())
            At(at + Length / 2, pose.Mirrored());
        return this;
    }

    /// <summary>The same movement in another length and with each of its poses changed.</summary>
    public Motion Variant(string name, float length, Func<Pose, Pose> change)
    {
        // Who moves his legs faster has more wind.
        var variant = new Motion(name, length, Loops) { Drag = Drag, Wind = Wind * (Length / length) };
        foreach (var (at, pose) in _keys)
            variant.At(at * length / Length, change(pose));
        return variant;
    }

    /// <summary>The pose at a moment, for other motions to begin or end with.</summary>
    public Pose PoseAt(float seconds) => Pose.From(channel => Curves[(int)channel].Evaluate(Wrap(seconds)));

    /// <summary>The whole movement, frame by frame. The last frame of a loop is the first one again.</summary>
    public IReadOnlyList<Stance> Play()
    {
        var frames = new Stance[(int)MathF.Round(Length * FramesPerSecond) + 1];
        for (var i = 0; i < frames.Length; i++)
        {
            var at = Length * i / (frames.Length - 1);
            frames[i] = PoseSolver.Solve(Pose.From(channel => Curves[(int)channel].Evaluate(Wrap(at - Drag * LagOf(channel)))));
            if (FallsDown)
                frames[i].RestOnGround();
        }
        new TieWind(Wind, Length / (frames.Length - 1)).Blow(frames, Loops);
        return frames;
    }

    private float Wrap(float seconds) => Loops ? seconds - MathF.Floor(seconds / Length) * Length : seconds;

    private static float LagOf(Channel channel) =>
        channel switch
        {
            < Channel.SpineBend => 0,
            < Channel.ChestBend => 0.2f,
            < Channel.HeadBend => 0.4f,
            < Channel.ShoulderUp => 0.7f,
            >= Channel.RightShoulderUp => LagOf(channel - Pose.SideStep),
            < Channel.ArmForward => 0.4f,
            < Channel.Elbow => 0.5f,
            Channel.Elbow => 0.8f,
            < Channel.ThighForward => 1,
            _ => 0,
        };

    private Curve[] DrawCurves()
    {
        _keys.Sort((a, b) => a.At.CompareTo(b.At));
        var curves = Enumerable.Range(0, (int)Channel.Count).Select(channel => DrawCurve((Channel)channel, _keys)).ToArray();
        if (!_keys.Exists(key => key.Pose[Channel.Planted] == 0 || key.Pose[Channel.Planted + Pose.SideStep] == 0))
            return curves;

        // Where a leg is free, its foot is led along, so that it can come down to a place where it stands.
        var led = _keys.Select(key => (key.At, PoseSolver.LeadFeet(Pose.From(channel => curves[(int)channel].Evaluate(key.At))))).ToList();
        foreach (var side in (ReadOnlySpan<int>)[0, Pose.SideStep])
            for (var channel = Channel.FootAhead; channel <= Channel.FootTurn; channel++)
                curves[(int)channel + side] = DrawCurve(channel + side, led);
        return curves;
    }

    private Curve DrawCurve(Channel channel, List<(float At, Pose Pose)> keys)
    {
        var points = keys.Where(key => !float.IsNaN(key.Pose[channel])).Select(key => (key.At, Value: key.Pose[channel])).ToList();
        if (points.Count == 0)
            points.Add((0, Pose.Straight[channel]));
        if (Loops)
            points = [.. Shifted(-Length), .. points, .. Shifted(Length)];
        return SoftCurve.Through([.. points]);

        (float, float)[] Shifted(float by) => [.. points.Select(point => (point.At + by, point.Value))];
    }
}
