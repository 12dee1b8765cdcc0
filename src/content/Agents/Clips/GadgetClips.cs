using Talvo.Art.Figures.Agents;
using Talvo.Content.Agents.Posing;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>Upper-body clips, layered over the leg animation.</summary>
internal static class GadgetClips
{
    public static readonly AgentJoint[] UpperBody =
    [
        AgentJoint.Chest,
        .. Enumerable.Range((int)AgentJoint.RightShoulder, 5).Select(joint => (AgentJoint)joint),
    ];

    public static readonly AgentJoint[] BothArms =
    [
        .. UpperBody,
        .. Enumerable.Range((int)AgentJoint.LeftShoulder, 5).Select(joint => (AgentJoint)joint),
    ];

    private static readonly Pose Aiming = Straight
        .Hips(bend: 8)
        .Spine(bend: 7)
        .Chest(bend: 0, turn: -12)
        .Shoulder(Right, forward: 14, up: 4)
        .Arm(Right, forward: 100, @out: 32, turn: 8, elbow: 8, hand: 4);

    /// <summary>The hand's rotation in root space while aiming.</summary>
    public static Quaternion AimingHand => PoseSolver.Solve(Aiming).InRootSpace(AgentJoint.RightHand).Rotation;

    public static readonly Motion Aim = new Motion("Pistol_Aim", 0.464f, loops: true)
        .At(0, Aiming)
        .At(0.116f, Partial.Arm(Right, forward: 102))
        .At(0.232f, Aiming)
        .At(0.348f, Partial.Arm(Right, forward: 102));

    public static readonly Motion Shoot = new Motion("Pistol_Shoot", 0.34f) { FollowThrough = 0 }
        .At(0, Aiming)
        .At(0.04f, Aiming.Chest(turn: -2, bend: -8).Arm(Right, forward: 128, elbow: 34, hand: -24))
        .At(0.10f, Aiming.Chest(turn: -4, bend: -6).Arm(Right, forward: 122, elbow: 30, hand: -12))
        .At(0.34f, Aiming);

    /// <summary>The agent pumps both fists in the air.</summary>
    public static readonly Motion Cheer = new Motion("Cheer", RunClips.Stride, loops: true)
        .At(0, Straight.Hips(bend: 8).Chest(bend: -10).Shoulder(Both, up: 12).Arm(Both, forward: 168, @out: 24, elbow: 12))
        .At(RunClips.Stride / 2, Partial.Arm(Both, forward: 150, elbow: 62));

    /// <summary>The arm lowers and the gadget retracts into the sleeve.</summary>
    public static readonly Motion PutAway = new Motion("Pistol_PutAway", 0.5f) { FollowThrough = 0 }
        .At(0, Aiming)
        .At(0.30f, Aiming.Chest(turn: -4).Arm(Right, forward: 70, elbow: 40))
        .At(0.5f, Aiming.Chest(turn: 0).Arm(Right, forward: 20, elbow: 80));
}
