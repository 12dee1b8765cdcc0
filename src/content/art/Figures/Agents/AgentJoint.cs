namespace Talvo.Art.Figures.Agents;

/// <summary>
/// The joints of all agents, parents before their children. An elbow or a knee turns half as far as the limb below it,
/// which keeps the sleeve or the trouser round where it bends. The jacket's skirt has a flap over each thigh and one behind it.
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
