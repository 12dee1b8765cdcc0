namespace Talvo.Content.Agents.Posing;

/// <summary>
/// How an agent holds himself. Each call gives a changed copy, and what it does not name stays:
/// <code>
/// Stand.Chest(bend: 10).RightArm(forward: 40, elbow: 90).LeftFoot(ahead: 0.3f, heel: 20)
/// </code>
/// Degrees are counted from standing with hanging arms, metres from the ground below the hips.
/// </summary>
internal sealed class Pose
{
    public const int SideStep = Channel.RightShoulderUp - Channel.ShoulderUp;

    /// <summary>Names nothing yet: in a motion, only what is named changes, and the rest goes on from its other keys.</summary>
    public static readonly Pose Partial = From(_ => float.NaN);

    /// <summary>A soldier's stance.</summary>
    public static readonly Pose Straight = From(_ => 0).Head(steady: 1).Foot(Side.Both, @out: 0.09f);

    private readonly float[] _values;

    private Pose(float[] values) => _values = values;

    /// <summary>Not a number where the pose does not name it.</summary>
    public float this[Channel channel] => _values[(int)channel];

    public static Pose From(Func<Channel, float> valueOf)
    {
        var values = new float[(int)Channel.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = valueOf((Channel)i);
        return new(values);
    }

    /// <param name="aside">Metres to the right.</param>
    public Pose Hips(
        float? up = null,
        float? ahead = null,
        float? aside = null,
        float? bend = null,
        float? lean = null,
        float? turn = null
    ) =>
        With(
            (Channel.HipsUp, up),
            (Channel.HipsAhead, ahead),
            (Channel.HipsAside, aside),
            (Channel.HipsBend, bend),
            (Channel.HipsLean, lean),
            (Channel.HipsTurn, turn)
        );

    /// <param name="bend">Forward.</param>
    /// <param name="lean">To the right, as the turn.</param>
    public Pose Spine(float? bend = null, float? lean = null, float? turn = null) =>
        With((Channel.SpineBend, bend), (Channel.SpineLean, lean), (Channel.SpineTurn, turn));

    public Pose Chest(float? bend = null, float? lean = null, float? turn = null) =>
        With((Channel.ChestBend, bend), (Channel.ChestLean, lean), (Channel.ChestTurn, turn));

    /// <param name="steady">1: the angles count from looking straight ahead, whatever the chest does. 0: from the chest.</param>
    public Pose Head(float? bend = null, float? lean = null, float? turn = null, float? steady = null) =>
        With((Channel.HeadBend, bend), (Channel.HeadLean, lean), (Channel.HeadTurn, turn), (Channel.HeadSteady, steady));

    /// <param name="turn">The whole arm outwards round the body's height, after it has been raised.</param>
    /// <param name="twist">The arm round itself, which turns the elbow outwards.</param>
    /// <param name="hand">The wrist towards the palm.</param>
    public Pose Arm(
        Side side,
        float? forward = null,
        float? @out = null,
        float? turn = null,
        float? twist = null,
        float? elbow = null,
        float? hand = null
    ) =>
        With(
            side,
            (Channel.ArmForward, forward),
            (Channel.ArmOut, @out),
            (Channel.ArmTurn, turn),
            (Channel.ArmTwist, twist),
            (Channel.Elbow, elbow),
            (Channel.HandBend, hand)
        );

    public Pose Shoulder(Side side, float? up = null, float? forward = null) =>
        With(side, (Channel.ShoulderUp, up), (Channel.ShoulderForward, forward));

    /// <summary>A free leg.</summary>
    /// <param name="foot">Toes down.</param>
    public Pose Leg(Side side, float? forward = null, float? @out = null, float? turn = null, float? knee = null, float? foot = null) =>
        With(
            side,
            (Channel.ThighForward, forward),
            (Channel.ThighOut, @out),
            (Channel.ThighTurn, turn),
            (Channel.Knee, knee),
            (Channel.FootDown, foot),
            (Channel.Planted, 0)
        );

    /// <summary>A leg that stands, or goes where its foot is led. The knee finds its own place.</summary>
    /// <param name="out">Metres from the middle, 0.09 at rest.</param>
    /// <param name="up">Metres above the ground.</param>
    /// <param name="heel">Raised by so many degrees over the ball of the foot; below 0 the toes are raised over the heel.</param>
    public Pose Foot(Side side, float? ahead = null, float? @out = null, float? up = null, float? heel = null, float? turn = null) =>
        With(
            side,
            (Channel.FootAhead, ahead),
            (Channel.FootOut, @out),
            (Channel.FootUp, up),
            (Channel.Heel, heel),
            (Channel.FootTurn, turn),
            (Channel.Planted, 1)
        );

    /// <param name="share">0: the leg is free. 1: it is led by its foot.</param>
    public Pose Planted(Side side, float share) => With(side, (Channel.Planted, share));

    /// <summary>Left and right change places.</summary>
    public Pose Mirrored() =>
        From(channel =>
            channel switch
            {
                Channel.HipsAside
                or Channel.HipsLean
                or Channel.HipsTurn
                or Channel.SpineLean
                or Channel.SpineTurn
                or Channel.ChestLean
                or Channel.ChestTurn
                or Channel.HeadLean
                or Channel.HeadTurn => -this[channel],
                < Channel.ShoulderUp => this[channel],
                < Channel.RightShoulderUp => this[channel + SideStep],
                _ => this[channel - SideStep],
            }
        );

    private Pose With(params ReadOnlySpan<(Channel Channel, float? Value)> changes) => With(Side.Left, changes);

    private Pose With(Side side, params ReadOnlySpan<(Channel Channel, float? Value)> changes)
    {
        float[] values = [.. _values];
        foreach (var (channel, value) in changes)
        {
            if (value == null)
                continue;
            if (side != Side.Right)
                values[(int)channel] = value.Value;
            if (side != Side.Left)
                values[(int)channel + SideStep] = value.Value;
        }
        return new(values);
    }
}
