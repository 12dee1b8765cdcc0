namespace Talvo.Content.Agents.Posing;

/// <summary>
/// An immutable agent pose. Each method returns a copy with the given channels changed. Angles are degrees from standing with hanging arms;
/// positions are metres from the ground below the hips.
/// </summary>
internal sealed class Pose
{
    public const int SideOffset = PoseChannel.RightShoulderUp - PoseChannel.ShoulderUp;

    /// <summary>A pose with no channel set. In a motion, unset channels are interpolated from the other keys.</summary>
    public static readonly Pose Partial = From(_ => float.NaN);

    /// <summary>Standing upright with the arms at the sides.</summary>
    public static readonly Pose Straight = From(_ => 0).Head(steady: 1).Foot(Side.Both, @out: 0.09f);

    private readonly float[] _values;

    private Pose(float[] values) => _values = values;

    /// <summary>NaN if the channel is not set.</summary>
    public float this[PoseChannel channel] => _values[(int)channel];

    public static Pose From(Func<PoseChannel, float> valueOf)
    {
        var values = new float[(int)PoseChannel.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = valueOf((PoseChannel)i);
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
            (PoseChannel.HipsUp, up),
            (PoseChannel.HipsAhead, ahead),
            (PoseChannel.HipsAside, aside),
            (PoseChannel.HipsBend, bend),
            (PoseChannel.HipsLean, lean),
            (PoseChannel.HipsTurn, turn)
        );

    /// <param name="bend">Positive is forward.</param>
    /// <param name="lean">Positive is to the right, as for the turn.</param>
    public Pose Spine(float? bend = null, float? lean = null, float? turn = null) =>
        With((PoseChannel.SpineBend, bend), (PoseChannel.SpineLean, lean), (PoseChannel.SpineTurn, turn));

    public Pose Chest(float? bend = null, float? lean = null, float? turn = null) =>
        With((PoseChannel.ChestBend, bend), (PoseChannel.ChestLean, lean), (PoseChannel.ChestTurn, turn));

    /// <param name="steady">1: angles are relative to looking straight ahead. 0: relative to the chest.</param>
    public Pose Head(float? bend = null, float? lean = null, float? turn = null, float? steady = null) =>
        With((PoseChannel.HeadBend, bend), (PoseChannel.HeadLean, lean), (PoseChannel.HeadTurn, turn), (PoseChannel.HeadSteady, steady));

    /// <param name="turn">Swings the raised arm outwards around the vertical axis.</param>
    /// <param name="twist">Rolls the arm around its own axis, which turns the elbow outwards.</param>
    /// <param name="hand">Bends the wrist towards the palm.</param>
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
            (PoseChannel.ArmForward, forward),
            (PoseChannel.ArmOut, @out),
            (PoseChannel.ArmTurn, turn),
            (PoseChannel.ArmTwist, twist),
            (PoseChannel.Elbow, elbow),
            (PoseChannel.HandBend, hand)
        );

    /// <summary>Poses an arm by the position of its wrist on the upright body; x is outwards on either side.</summary>
    /// <param name="elbow">The direction in which the elbow points.</param>
    public Pose Reach(Side side, Vector3 wrist, Vector3 elbow, float hand = 0)
    {
        var (forward, @out, twist, bend) = ArmSolver.Solve(wrist, elbow);
        return Arm(side, forward, @out, turn: 0, twist, bend, hand);
    }

    /// <summary>Adds the channels that are set in the offset.</summary>
    public Pose Plus(Pose offset) => From(channel => this[channel] + (float.IsNaN(offset[channel]) ? 0 : offset[channel]));

    public Pose Shoulder(Side side, float? up = null, float? forward = null) =>
        With(side, (PoseChannel.ShoulderUp, up), (PoseChannel.ShoulderForward, forward));

    /// <summary>Poses a leg by joint angles (forward kinematics).</summary>
    /// <param name="foot">Positive points the toes down.</param>
    public Pose Leg(Side side, float? forward = null, float? @out = null, float? turn = null, float? knee = null, float? foot = null) =>
        With(
            side,
            (PoseChannel.ThighForward, forward),
            (PoseChannel.ThighOut, @out),
            (PoseChannel.ThighTurn, turn),
            (PoseChannel.Knee, knee),
            (PoseChannel.FootDown, foot),
            (PoseChannel.Planted, 0)
        );

    /// <summary>Poses a leg by its foot position (inverse kinematics).</summary>
    /// <param name="out">Metres from the centre line, 0.09 at rest.</param>
    /// <param name="up">Metres above the ground.</param>
    /// <param name="heel">Degrees that the heel is raised around the ball of the foot; negative raises the toes around the heel.</param>
    public Pose Foot(Side side, float? ahead = null, float? @out = null, float? up = null, float? heel = null, float? turn = null) =>
        With(
            side,
            (PoseChannel.FootAhead, ahead),
            (PoseChannel.FootOut, @out),
            (PoseChannel.FootUp, up),
            (PoseChannel.Heel, heel),
            (PoseChannel.FootTurn, turn),
            (PoseChannel.Planted, 1)
        );

    /// <param name="weight">0: forward kinematics. 1: inverse kinematics.</param>
    public Pose Planted(Side side, float weight) => With(side, (PoseChannel.Planted, weight));

    /// <summary>Swaps left and right.</summary>
    public Pose Mirrored() =>
        From(channel =>
            channel switch
            {
                PoseChannel.HipsAside
                or PoseChannel.HipsLean
                or PoseChannel.HipsTurn
                or PoseChannel.SpineLean
                or PoseChannel.SpineTurn
                or PoseChannel.ChestLean
                or PoseChannel.ChestTurn
                or PoseChannel.HeadLean
                or PoseChannel.HeadTurn => -this[channel],
                < PoseChannel.ShoulderUp => this[channel],
                < PoseChannel.RightShoulderUp => this[channel + SideOffset],
                _ => this[channel - SideOffset],
            }
        );

    private Pose With(params ReadOnlySpan<(PoseChannel Channel, float? Value)> changes) => With(Side.Left, changes);

    private Pose With(Side side, params ReadOnlySpan<(PoseChannel Channel, float? Value)> changes)
    {
        float[] values = [.. _values];
        foreach (var (channel, value) in changes)
        {
            if (value == null)
                continue;
            if (side != Side.Right)
                values[(int)channel] = value.Value;
            if (side != Side.Left)
                values[(int)channel + SideOffset] = value.Value;
        }
        return new(values);
    }
}
