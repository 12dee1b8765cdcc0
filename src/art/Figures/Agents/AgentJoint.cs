namespace Talvo.Art.Figures.Agents;

/// <summary>
/// The joints of all agents, parents first. Elbows and knees rotate half as far as the limb below them, which preserves volume at the bend.
/// The lower jacket has a flap in front of each thigh and a tail behind it.
/// </summary>
public enum AgentJoint
{
    Hips,
    Spine,
    Chest,
    Head,
    LeftShoulder,
    LeftArm,
    LeftElbow,
    LeftForearm,
    LeftHand,
    RightShoulder,
    RightArm,
    RightElbow,
    RightForearm,
    RightHand,
    LeftThigh,
    LeftKnee,
    LeftShin,
    LeftFoot,
    LeftToes,
    RightThigh,
    RightKnee,
    RightShin,
    RightFoot,
    RightToes,
    LeftFlap,
    RightFlap,
    LeftTail,
    RightTail,
    Tie1,
    Tie2,
    Tie3,
    Tie4,
}
