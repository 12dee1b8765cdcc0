namespace Talvo.Content.Agents.Posing;

/// <summary>
/// The numbers of a pose: degrees, and metres for places. Positive always means the same to the body: forward, outwards, up.
/// The left limbs come first; the same channel of the right ones lies <see cref="Pose.SideStep"/> further.
/// </summary>
internal enum Channel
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
