namespace Talvo.Content.Agents.Posing;

/// <summary>
/// The values of a pose, in degrees or metres. Positive means forward, outwards or up. The left limbs come first; a right limb's channel is
/// <see cref="Pose.SideOffset"/> higher.
/// </summary>
internal enum PoseChannel
{
    HipsAside,
    HipsUp,
    HipsAhead,
    HipsBend,
    HipsLean,
    HipsTurn,
    SpineBend,
    SpineLean,
    SpineTurn,
    ChestBend,
    ChestLean,
    ChestTurn,
    HeadBend,
    HeadLean,
    HeadTurn,
    HeadSteady,
    ShoulderUp,
    ShoulderForward,
    ArmForward,
    ArmOut,
    ArmTurn,
    ArmTwist,
    Elbow,
    HandBend,
    ThighForward,
    ThighOut,
    ThighTurn,
    Knee,
    FootDown,
    Planted,
    FootAhead,
    FootOut,
    FootUp,
    Heel,
    FootTurn,
    RightShoulderUp,
    Count = RightShoulderUp + RightShoulderUp - ShoulderUp,
}
