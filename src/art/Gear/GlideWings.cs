/*
 * Makes the cloth as thin grids: a wing on either side and a tail between the legs, each with a
 * front and a back sheet. WingAt and TailAt turn grid shares into points, and VertexAt mirrors,
 * offsets and colours them. OnWing and OnTail then weight the points between body, sleeves and
 * legs. The edges come from fixed points and the skeleton's positions, so the physique is applied
 * last, to all the cloth at once.
 */
using Talvo.Art.Figures;
using Talvo.Art.Figures.Agents;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Art.Gear;

/// <summary>The wingsuit cloth between arms, body and legs, skinned to the agent's skeleton.</summary>
public static class GlideWings
{
    private static readonly Vector3 Armpit = new(0.17f, 1.28f, 0);
    private static readonly Vector3 Wrist = AgentSkeleton.PositionOf(RightHand);
    private static readonly Vector3 Waist = new(0.13f, 1.02f, 0);
    private static readonly Vector3 Ankle = AgentSkeleton.PositionOf(RightFoot) + new Vector3(0.03f, 0.05f, 0);

    /// <param name="detail">Multiplies the resolution, which sharpens the stripes.</param>
    public static Mesh Make(AgentLook look, int detail = 1)
    {
        var wings = new FigureMesh(AgentSkeleton.Skeleton);
        foreach (var face in (ReadOnlySpan<int>)[1, -1])
        {
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
                wings.Add(
                    ThinSurface.Of(5, 6 * detail, (across, along) => VertexAt(WingAt(across, along), side, face, along, across)),
                    point => OnWing(point)
                );
            wings.Add(ThinSurface.Of(4, 4 * detail, (across, along) => VertexAt(TailAt(across, along), 1, face, along, 0.5f)), OnTail);
        }
        wings.Reshape(look.Physique.Fit);
        return wings.ToMesh("Glide wings");

        (Vector3, Vector3, Color) VertexAt(Vector3 point, int side, int face, float along, float across)
        {
            var color =
                along > 0.9f ? look.Cell
                : along > 0.62f ? look.Signal
                : look.Suit;
            // The two sheets lie 0.003 either side of z -0.02, which keeps them from coinciding.
            return (point with { X = point.X * side, Z = -0.02f + face * 0.003f }, new(0.3f * side * (across - 0.5f), 0.2f, face), color);
        }
    }

    /// <summary>Across runs from the body (0) to the arm (1); along runs from the armpit (0) to the curved hem (1).</summary>
    private static Vector3 WingAt(float across, float along)
    {
        var arm = Vector3.Lerp(Armpit, Wrist, along);
        // The body edge bends at the waist, reached at 0.3 of the length; both branches give Waist
        // there, so the edge has no gap.
        var body = along < 0.3f ? Vector3.Lerp(Armpit, Waist, along / 0.3f) : Vector3.Lerp(Waist, Ankle, (along - 0.3f) / 0.7f);
        // Pulls the cloth inwards and up, which curves the hem. The factor is zero at the body,
        // arm and armpit and peaks at 0.8 in the middle of the hem, a shift of 0.096 each way.
        return Vector3.Lerp(body, arm, across) + new Vector3(-0.12f, 0.12f, 0) * (along * across * (1 - across) * 4 * 0.8f);
    }

    private static Vector3 TailAt(float across, float along)
    {
        var width = float.Lerp(0.05f, Ankle.X - 0.02f, along);
        return new((across * 2 - 1) * width, float.Lerp(0.80f, 0.20f, along) + 0.16f * along * MathF.Sin(across * MathF.PI), 0);
    }

    private static SkinWeights OnWing(Vector3 point)
    {
        // The edges are defined for the right side only, so distances are measured on a mirrored
        // copy; the weights below still take the real point.
        var right = point with { X = MathF.Abs(point.X) };
        var toArm = DistanceTo(right, Armpit, Wrist);
        var toBody = MathF.Min(DistanceTo(right, Armpit, Waist), DistanceTo(right, Waist, Ankle));
        // The share is 0 on the body edge and 1 on the arm. At the armpit both distances are zero,
        // and the minimum divisor keeps the share at 0 instead of NaN.
        return SkinWeights.Blend(OnBody(point), AgentSkin.Sleeve(point), toBody / MathF.Max(1e-4f, toArm + toBody));
    }

    private static SkinWeights OnBody(Vector3 point)
    {
        var leg = AgentSkin.Leg(point.X < 0 ? LeftThigh : RightThigh, point);
        return SkinWeights.Blend(leg, AgentSkin.Of(Chest), SmoothRamp.Between(0.95f, 1.2f, point.Y));
    }

    /// <summary>
    /// Passes from the left leg to the right within 0.1 of the middle: x 0.05 gives the right leg
    /// 0.75.
    /// </summary>
    private static SkinWeights OnTail(Vector3 point) =>
        SkinWeights.Blend(AgentSkin.Leg(LeftThigh, point), AgentSkin.Leg(RightThigh, point), Math.Clamp(0.5f + point.X / 0.2f, 0, 1));

    private static float DistanceTo(Vector3 point, Vector3 from, Vector3 to)
    {
        var segment = to - from;
        // Clamping measures points beyond an end to that end. The two ends must differ, or this
        // divides by zero.
        var share = Math.Clamp(Vector3.Dot(point - from, segment) / segment.LengthSquared(), 0, 1);
        return Vector3.Distance(point with { Z = 0 }, (from + segment * share) with { Z = 0 });
    }
}
