/*
 * Reshapes points modelled for the first agent to other proportions while the skeleton stays as it
 * is. Fit works on the right half and restores the side at the end; it blends FitTrunk, which also
 * covers legs and head, with FitArm. The static instances only set factors, and with the defaults
 * a point keeps its place.
 */
namespace Talvo.Art.Figures.Agents;

/// <summary>Body proportions relative to the first agent. The joints do not move, so all animations fit every physique.</summary>
public sealed record Physique
{
    public static readonly Physique Broad = new();

    /// <summary>Narrow shoulders, a waist, and slender arms and legs.</summary>
    public static readonly Physique Slender = new()
    {
        Shoulders = 0.86f,
        Waist = 0.80f,
        Hips = 1.08f,
        Arms = 0.84f,
        Legs = 0.88f,
    };

    /// <summary>Wide all over, with a round belly.</summary>
    public static readonly Physique Stout = new()
    {
        Shoulders = 1.06f,
        Waist = 1.52f,
        Hips = 1.14f,
        Arms = 1.12f,
        Legs = 1.16f,
        Belly = 0.075f,
    };

    private const float KneeHeight = 0.55f;
    private static readonly Vector3 Arm = AgentSkeleton.PositionOf(AgentJoint.RightArm);
    private static readonly Vector3 DownArm = Vector3.Normalize(AgentSkeleton.PositionOf(AgentJoint.RightHand) - Arm);

    public float Shoulders { get; init; } = 1;
    public float Waist { get; init; } = 1;
    public float Hips { get; init; } = 1;
    public float Arms { get; init; } = 1;
    public float Legs { get; init; } = 1;

    /// <summary>How far the belly protrudes, in metres.</summary>
    public float Belly { get; init; }

    /// <summary>Maps a point of the first agent's body to this physique.</summary>
    public Vector3 Fit(Vector3 point)
    {
        var side = point with { X = MathF.Abs(point.X) };
        // The border between trunk and arm moves outwards below the arm joint: 0.15 lower it lies
        // at x = 0.185 + 0.063 = 0.248.
        var onArm = SmoothRamp.Between(-0.02f, 0.05f, side.X - Arm.X - 0.42f * MathF.Max(0, Arm.Y - side.Y));
        // The second ramp keeps points above 1.45, such as the head, out of the arm's fit.
        var fitted = Vector3.Lerp(FitTrunk(side), FitArm(side), onArm * SmoothRamp.Between(1.45f, 1.41f, side.Y));
        return fitted with { X = MathF.CopySign(fitted.X, point.X) };
    }

    private Vector3 FitTrunk(Vector3 point)
    {
        var (height, leg) = (point.Y, AgentSkeleton.PositionOf(AgentJoint.RightThigh).X);
        // Neighbouring bands agree where they meet, on Waist at 1.04 and Shoulders at 1.26, so the
        // outline has no step. From 1.44 up the factor is 1 and the head keeps its width.
        var width =
            height > 1.26f ? float.Lerp(Shoulders, 1, SmoothRamp.Between(1.34f, 1.44f, height))
            : height > 1.04f ? float.Lerp(Waist, Shoulders, SmoothRamp.Between(1.04f, 1.26f, height))
            : float.Lerp(Hips, Waist, SmoothRamp.Between(0.84f, 1.04f, height));
        // Fullest at a height of 1.04, gone 0.26 above and below, and limited to the front.
        var belly = Belly * SmoothRamp.Between(0.26f, 0, MathF.Abs(height - 1.04f)) * SmoothRamp.Between(0, 0.1f, point.Z);
        // Depth takes on half the change in width: a waist of 1.52 makes the body 1.26 times as
        // deep.
        var body = new Vector3(point.X * width, height, point.Z * float.Lerp(1, width, 0.5f) + belly);
        // Scales around the leg's own axis, so the legs change thickness without moving apart.
        var limb = new Vector3(leg + (point.X - leg) * Legs, height, point.Z * Legs);
        return Vector3.Lerp(body, limb, SmoothRamp.Between(0.80f, KneeHeight, height));
    }

    private Vector3 FitArm(Vector3 point)
    {
        // The nearest point on the arm's line. Scaling only the distance from it changes the
        // thickness but not the length.
        var axis = Arm + DownArm * Vector3.Dot(point - Arm, DownArm);
        // The arm moves along with the shoulder: a factor of 0.86 shifts it inwards by about
        // 0.026.
        return axis + (point - axis) * Arms - new Vector3(Arm.X * (1 - Shoulders), 0, 0);
    }
}
