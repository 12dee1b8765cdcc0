/*
 * Builds both hands and their cuffs as solids from distance functions. AddHand places all parts
 * relative to the wrist joint along three directions, and the sign of the side mirrors them for
 * the other hand.
 */
using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddHands()
    {
        AddHand(-1, AgentJoint.LeftHand);
        AddHand(1, AgentJoint.RightHand);
    }

    /// <summary>A loose fist with the thumb in front, and the shirt's cuff round the wrist.</summary>
    private void AddHand(int side, AgentJoint hand)
    {
        var wrist = AgentSkeleton.PlaceOf(hand);
        // The arm points diagonally outwards and down. The palm direction is perpendicular to it
        // and faces the body, so fingers curl inwards on both sides.
        var down = Vector3.Normalize(new(side, -1, 0));
        var front = Vector3.UnitZ;
        var palm = Vector3.Normalize(new(-side, -1, 0));
        AddSolid(
            point =>
            {
                var fist = Distance.FromCapsule(point, wrist, wrist + down * 0.05f, 0.033f, 0.040f);
                var knuckles = wrist + down * 0.060f;
                fist = Distance.Merge(
                    fist,
                    Distance.FromCapsule(point, knuckles - front * 0.020f, knuckles + front * 0.020f, 0.038f, 0.036f),
                    0.03f
                );
                // Fingers are 0.0235 apart but 0.035 thick, so they overlap; the small merge keeps
                // grooves between them. The second reaches farthest, 0.0904, and the last only
                // 0.0856. Each bends back towards the wrist and into the palm.
                for (var finger = 0; finger < 4; finger++)
                {
                    var from = wrist + down * (0.092f - 0.004f * MathF.Abs(finger - 1.4f)) + front * (-0.036f + finger * 0.0235f);
                    fist = Distance.Merge(
                        fist,
                        Distance.FromCapsule(point, from, from - down * 0.03f + palm * 0.030f, 0.0175f, 0.015f),
                        0.004f
                    );
                }
                var thumb = Distance.FromCapsule(
                    point,
                    wrist + down * 0.035f + front * 0.042f,
                    wrist + down * 0.082f + front * 0.050f + palm * 0.022f,
                    0.020f,
                    0.017f
                );
                return Distance.Merge(fist, thumb, 0.014f);
            },
            Pick(170, 1300),
            _look.Skin,
            _ => AgentSkin.Of(hand),
            0.012f,
            0.0075f
        );
        // The larger of two distances keeps only what lies in both shapes. The cuff follows the
        // joint before the hand, so it stays with the arm when the hand turns.
        AddSolid(
            point => MathF.Max(Distance.FromCapsule(point, wrist - down * 0.06f, wrist, 0.050f, 0.050f), PastCuff(point, -0.002f)),
            Pick(40, 200),
            _look.Shirt,
            _ => AgentSkin.Of(hand - 1),
            0.012f,
            0.0075f
        );
    }
}
