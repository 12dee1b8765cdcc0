/*
 * Sets up the agents' bind pose in static initializers and builds the Skeleton from it.
 * CreateBindPose fills a table with a position and a roll per joint, calling PlaceLimbs once for
 * each side, and ParentOf supplies the hierarchy. AgentSkin and Physique read the same table
 * through PositionOf, so moving a joint here also shifts where clothes bend and how bodies are
 * fitted.
 */
namespace Talvo.Art.Figures.Agents;

/// <summary>
/// The agents' joint positions. The bind pose has the arms 45 degrees down; with identity rotations they hang straight, which is the
/// reference for all animation.
/// </summary>
public static class AgentSkeleton
{
    public const float ThighLength = 0.4f;
    public const float ShinLength = 0.385f;
    public const float TieLength = 0.12f;

    /// <summary>Height at which the jacket's flaps are attached.</summary>
    public const float Waist = 0.96f;

    /// <summary>
    /// Must stay above Skeleton, whose initializer reads this table, because static initializers
    /// run in textual order.
    /// </summary>
    private static readonly (Vector3 Position, float Roll)[] BindPose = CreateBindPose();

    public static Skeleton Skeleton { get; } =
        new([
            .. Enum.GetValues<AgentJoint>()
                .Select(joint => new Joint(
                    joint.ToString(),
                    (int?)ParentOf(joint) ?? -1,
                    BindPose[(int)joint].Position,
                    Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(BindPose[(int)joint].Roll))
                )),
        ]);

    /// <summary>A joint's position in the bind pose.</summary>
    public static Vector3 PositionOf(AgentJoint joint) => BindPose[(int)joint].Position;

    /// <summary>
    /// Depends on the order of AgentJoint. Forearms and shins step back two values, over the middle
    /// joint at the elbow or knee; joints that are not listed hang from the value just before them.
    /// Null for the hips becomes -1 in Skeleton.
    /// </summary>
    public static AgentJoint? ParentOf(AgentJoint joint) =>
        joint switch
        {
            AgentJoint.Hips => null,
            AgentJoint.LeftShoulder or AgentJoint.RightShoulder or AgentJoint.Head or AgentJoint.Tie1 => AgentJoint.Chest,
            AgentJoint.LeftThigh or AgentJoint.RightThigh => AgentJoint.Hips,
            >= AgentJoint.LeftFlap and <= AgentJoint.RightTail => AgentJoint.Hips,
            AgentJoint.LeftForearm or AgentJoint.RightForearm => joint - 2,
            AgentJoint.LeftShin or AgentJoint.RightShin => joint - 2,
            _ => joint - 1,
        };

    private static (Vector3, float)[] CreateBindPose()
    {
        // Joint values serve as indices, so they must run from zero without gaps.
        var pose = new (Vector3, float)[Enum.GetValues<AgentJoint>().Length];
        pose[(int)AgentJoint.Hips] = (new(0, 0.90f, 0), 0);
        pose[(int)AgentJoint.Spine] = (new(0, 1.00f, 0), 0);
        pose[(int)AgentJoint.Chest] = (new(0, 1.14f, 0), 0);
        pose[(int)AgentJoint.Head] = (new(0, 1.42f, -0.01f), 0);
        PlaceLimbs(pose, -1, AgentJoint.LeftShoulder, AgentJoint.LeftThigh);
        PlaceLimbs(pose, 1, AgentJoint.RightShoulder, AgentJoint.RightThigh);
        pose[(int)AgentJoint.LeftFlap] = (new(-0.09f, Waist, 0.085f), 0);
        pose[(int)AgentJoint.RightFlap] = (new(0.09f, Waist, 0.085f), 0);
        pose[(int)AgentJoint.LeftTail] = (new(-0.07f, Waist, -0.08f), 0);
        pose[(int)AgentJoint.RightTail] = (new(0.07f, Waist, -0.08f), 0);
        // The tie streams straight back at one height: z is -0.04, -0.16, -0.28 and -0.40.
        for (var i = 0; i < 4; i++)
            pose[(int)AgentJoint.Tie1 + i] = (new(0.135f, 1.44f, -0.04f - TieLength * i), 0);
        return pose;
    }

    private static void PlaceLimbs((Vector3, float)[] pose, int side, AgentJoint shoulder, AgentJoint thigh)
    {
        // Puts the right elbow at about (0.372, 1.148) and the right hand at about (0.539, 0.981).
        var down = Vector3.Normalize(new(side, -1, 0));
        var arm = new Vector3(side * 0.185f, 1.335f, 0);
        var elbow = arm + down * 0.265f;
        var hand = elbow + down * 0.235f;
        pose[(int)shoulder] = (new(side * 0.05f, 1.32f, 0), 0);
        // The roll turns the joint's own -Y axis onto the direction of the arm.
        pose[(int)shoulder + 1] = (arm, side * 45);
        // Two joints share the elbow, so that a sleeve can bend through the first into the second.
        pose[(int)shoulder + 2] = (elbow, side * 45);
        pose[(int)shoulder + 3] = (elbow, side * 45);
        pose[(int)shoulder + 4] = (hand, side * 45);

        var hip = new Vector3(side * 0.088f, 0.87f, 0);
        var knee = hip - new Vector3(0, ThighLength, 0);
        // 0.87 - 0.4 - 0.385 leaves the ankle at a height of 0.085.
        var ankle = knee - new Vector3(0, ShinLength, 0);
        pose[(int)thigh] = (hip, 0);
        pose[(int)thigh + 1] = (knee, 0);
        pose[(int)thigh + 2] = (knee, 0);
        pose[(int)thigh + 3] = (ankle, 0);
        pose[(int)thigh + 4] = (new(side * 0.095f, 0.035f, 0.08f), 0);
    }
}
