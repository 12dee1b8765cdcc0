/*
 * Gives the fine form a tie that hangs down the jacket and the run form one that flies behind. The
 * hanging tie is two strips and moves with the jacket's skin. The flying one is a ribbon along a
 * curve through the tie joints, and OnTie weights it to those same joints, so the spacing of 0.12
 * used here has to agree with AgentSkeleton.TieLength.
 */
using System.Numerics;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddTie()
    {
        if (_isFine)
            AddHangingTie();
        else
            AddFlyingTie();
    }

    private void AddHangingTie()
    {
        AddStrip(1, 3, 3, Knot(-1), Knot(1), 0.012f, _look.Signal, 0.008f);
        // The blade reaches 0.01 above the foot of the knot, whose higher lift covers the join.
        AddStrip(1, 3, 12, Blade(-1), Blade(1), 0.008f, _look.Signal, 0.005f);

        static Func<float, Vector2> Knot(int side) =>
            along => new(side * float.Lerp(0.014f, 0.024f, along), float.Lerp(1.335f, 1.385f, along));
        static Func<float, Vector2> Blade(int side) =>
            along => new(side * float.Lerp(0.028f, 0.014f, along), float.Lerp(1.09f, 1.345f, along));
    }

    /// <summary>From the knot over the right shoulder, then free in the wind on joints of its own.</summary>
    private void AddFlyingTie()
    {
        Vector3[] path =
        [
            new(0, 1.34f, 0.14f),
            new(0.055f, 1.385f, 0.130f),
            new(0.110f, 1.425f, 0.060f),
            AgentSkeleton.PlaceOf(AgentJoint.Tie1),
            AgentSkeleton.PlaceOf(AgentJoint.Tie2),
            AgentSkeleton.PlaceOf(AgentJoint.Tie3),
            AgentSkeleton.PlaceOf(AgentJoint.Tie4),
            AgentSkeleton.PlaceOf(AgentJoint.Tie4) - new Vector3(0, 0, 0.12f),
        ];
        var side = Vector3.Normalize(new(0.85f, -0.5f, 0));
        var ribbon = Sheet.Of(
            1,
            14,
            (across, along) =>
            {
                // This is half the ribbon's width. Past 0.93 it shrinks to 0; of the 14 rows just
                // the last ends there, as the one before lies at 0.929, so the tip is a plain
                // point.
                var width = float.Lerp(0.020f, 0.050f, along) * (along > 0.93f ? (1 - along) / 0.07f : 1);
                return Curved(path, along) + side * width * (across * 2 - 1);
            }
        );
        _mesh.Add(ribbon, _ => _look.Signal, OnTie);
        // The reversed copy gives the ribbon a back, slightly darker than its front.
        _mesh.Add(ribbon.Reversed(), _ => _look.Signal.Darken(0.12f), OnTie);
    }

    private static Skin OnTie(Vector3 point)
    {
        var start = AgentSkeleton.PlaceOf(AgentJoint.Tie1).Z;
        var place = (start - point.Z) / 0.12f;
        // Z -0.25 gives place 1.75 and joint 1, so the point lies between Tie2 and Tie3 and is
        // passing from one to the other. In front of Tie1 the joint is -1 and stands for the
        // chest; behind Tie4 both ends of the blend are Tie4.
        var joint = Math.Clamp((int)MathF.Floor(place), -1, 3);
        var from = joint < 0 ? AgentJoint.Chest : AgentJoint.Tie1 + joint;
        var to = AgentJoint.Tie1 + Math.Min(joint + 1, 3);
        return Skin.Blend(AgentSkin.Of(from), AgentSkin.Of(to), Fade.Between(0.5f, 1, place - joint));
    }

    /// <summary>A point on the smooth curve through all points of a path.</summary>
    private static Vector3 Curved(ReadOnlySpan<Vector3> path, float along)
    {
        var place = Math.Clamp(along, 0, 1) * (path.Length - 1);
        var start = Math.Min((int)place, path.Length - 2);
        // The first and last stretch lack a neighbour on one side, so the end point is used twice.
        var (before, from, to, after) = (
            path[Math.Max(0, start - 1)],
            path[start],
            path[start + 1],
            path[Math.Min(path.Length - 1, start + 2)]
        );
        var t = place - start;
        // A Catmull-Rom curve: t 0 gives from, t 1 gives to, and before and after set the slope
        // there, so stretches join without a kink.
        return 0.5f
            * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);
    }
}
