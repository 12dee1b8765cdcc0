/*
 * Fixes where each joint sits in the bind pose and which joint it hangs from. PlaceAll fills one
 * table during static initialisation, with PlaceLimbs making left and right from the same numbers.
 * Skeleton turns the table into joints, and PlaceOf hands positions to the code that shapes and
 * skins the figure. The order of AgentJoint carries much of this: its values index the table, and
 * parents and limb joints are found by adding to them or subtracting.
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
    /// Static initialisers run in the order they are written, so this has to stay above Skeleton,
    /// which reads it.
    /// </summary>
    private static readonly (Vector3 Position, float Roll)[] Places = PlaceAll();

    /// <summary>
    /// The hips have no parent and get -1 for it.
    /// </summary>
    public static Skeleton Skeleton { get; } =
        new([
            .. Enum.GetValues<AgentJoint>()
                .Select(joint => new Joint(
                    joint.ToString(),
                    (int?)ParentOf(joint) ?? -1,
                    Places[(int)joint].Position,
                    Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(Places[(int)joint].Roll))
                )),
        ]);

    /// <summary>A joint's position in the bind pose.</summary>
    public static Vector3 PlaceOf(AgentJoint joint) => Places[(int)joint].Position;

    /// <summary>
    /// Forearm and shin skip the elbow or knee before them and hang from the arm or thigh. The
    /// middle joint is thus a side branch, and its own turn is not added to the limb below. Joints
    /// without a case of their own hang from the one before them, so inserting a value in
    /// AgentJoint can change parents.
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

    private static (Vector3, float)[] PlaceAll()
    {
        var places = new (Vector3, float)[Enum.GetValues<AgentJoint>().Length];
        places[(int)AgentJoint.Hips] = (new(0, 0.90f, 0), 0);
        places[(int)AgentJoint.Spine] = (new(0, 1.00f, 0), 0);
        places[(int)AgentJoint.Chest] = (new(0, 1.14f, 0), 0);
        places[(int)AgentJoint.Head] = (new(0, 1.42f, -0.01f), 0);
        PlaceLimbs(places, -1, AgentJoint.LeftShoulder, AgentJoint.LeftThigh);
        PlaceLimbs(places, 1, AgentJoint.RightShoulder, AgentJoint.RightThigh);
        places[(int)AgentJoint.LeftFlap] = (new(-0.09f, Waist, 0.085f), 0);
        places[(int)AgentJoint.RightFlap] = (new(0.09f, Waist, 0.085f), 0);
        places[(int)AgentJoint.LeftTail] = (new(-0.07f, Waist, -0.08f), 0);
        places[(int)AgentJoint.RightTail] = (new(0.07f, Waist, -0.08f), 0);
        // The tie joints run straight back, from Z -0.04 to -0.40.
        for (var i = 0; i < 4; i++)
            places[(int)AgentJoint.Tie1 + i] = (new(0.135f, 1.44f, -0.04f - TieLength * i), 0);
        return places;
    }

    private static void PlaceLimbs((Vector3, float)[] places, int side, AgentJoint shoulder, AgentJoint thigh)
    {
        // This agrees with the roll of 45 degrees times side, which on the right turns straight
        // down into (0.71, -0.71).
        var down = Vector3.Normalize(new(side, -1, 0));
        var arm = new Vector3(side * 0.185f, 1.335f, 0);
        var elbow = arm + down * 0.265f;
        // On the right the elbow comes to about (0.372, 1.148) and the hand to (0.539, 0.981).
        var hand = elbow + down * 0.235f;
        places[(int)shoulder] = (new(side * 0.05f, 1.32f, 0), 0);
        places[(int)shoulder + 1] = (arm, side * 45);
        // Elbow and forearm share a place, as knee and shin do below, so both turn about the same
        // point.
        places[(int)shoulder + 2] = (elbow, side * 45);
        places[(int)shoulder + 3] = (elbow, side * 45);
        places[(int)shoulder + 4] = (hand, side * 45);

        var hip = new Vector3(side * 0.088f, 0.87f, 0);
        // From the hip at 0.87 the knee comes to 0.47 and the ankle to 0.085.
        var knee = hip - new Vector3(0, ThighLength, 0);
        var ankle = knee - new Vector3(0, ShinLength, 0);
        places[(int)thigh] = (hip, 0);
        places[(int)thigh + 1] = (knee, 0);
        places[(int)thigh + 2] = (knee, 0);
        places[(int)thigh + 3] = (ankle, 0);
        places[(int)thigh + 4] = (new(side * 0.095f, 0.035f, 0.08f), 0);
    }
}
