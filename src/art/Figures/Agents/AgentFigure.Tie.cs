namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddTie()
    {
        if (_isDetailed)
            AddHangingTie();
        else
            AddFlyingTie();
    }

    /// <summary>Lies on the shirt and disappears between the lapels.</summary>
    private void AddHangingTie()
    {
        AddOnJacket(1, (3, 3), (12, 12), along => Blade(-1, along), along => Blade(1, along), 0.005f, _look.Signal, 0.004f);
        AddOnJacket(1, (4, 4), (3, 3), along => Knot(-1, along), along => Knot(1, along), 0.012f, _look.Signal, 0.010f);

        static Vector2 Blade(int side, float along)
        {
            var height = float.Lerp(LapelBottom, 1.35f, along);
            var opening = Opening((height - LapelBottom) / (LapelTop - LapelBottom));
            return new(side * MathF.Min(opening, float.Lerp(0.030f, 0.015f, along)), height);
        }
        static Vector2 Knot(int side, float along) => new(side * float.Lerp(0.014f, 0.025f, along), float.Lerp(1.335f, 1.388f, along));
    }

    /// <summary>Runs from the knot over the right shoulder, then streams freely on its own joints.</summary>
    private void AddFlyingTie()
    {
        Vector3[] path =
        [
            new(-0.012f, 1.372f, 0.140f),
            new(0.050f, 1.392f, 0.134f),
            new(0.108f, 1.425f, 0.064f),
            .. Enumerable.Range(0, 4).Select(i => AgentSkeleton.PositionOf(AgentJoint.Tie1 + i)),
            AgentSkeleton.PositionOf(AgentJoint.Tie4) - new Vector3(0, 0, AgentSkeleton.TieLength),
        ];
        var side = Vector3.Normalize(new(0.85f, -0.5f, 0));
        foreach (var face in (ReadOnlySpan<int>)[1, -1])
            _mesh.Add(
                ThinSurface.Of(
                    1,
                    14,
                    (across, along) =>
                    {
                        var forward = Curve(path, along + 0.01f) - Curve(path, along - 0.01f);
                        var normal = Vector3.Normalize(Vector3.Cross(forward, side)) * face;
                        var width = along > 0.99f ? 0.004f : float.Lerp(0.020f, 0.050f, along);
                        var edge = side * (across * 2 - 1);
                        return (
                            Curve(path, along) + edge * width,
                            normal + edge * 0.35f,
                            face > 0 ? _look.Signal : _look.Signal.Darker(0.12f)
                        );
                    }
                ),
                OnTie
            );
    }

    private static SkinWeights OnTie(Vector3 point)
    {
        var place = (AgentSkeleton.PositionOf(AgentJoint.Tie1).Z - point.Z) / AgentSkeleton.TieLength;
        var joint = Math.Clamp((int)MathF.Floor(place), -1, 3);
        var from = joint < 0 ? AgentJoint.Chest : AgentJoint.Tie1 + joint;
        var to = AgentJoint.Tie1 + Math.Min(joint + 1, 3);
        return SkinWeights.Blend(AgentSkin.Of(from), AgentSkin.Of(to), SmoothRamp.Between(0.5f, 1, place - joint));
    }

    /// <summary>A point on the Catmull-Rom spline through the path.</summary>
    private static Vector3 Curve(ReadOnlySpan<Vector3> path, float along)
    {
        var place = Math.Clamp(along, 0, 1) * (path.Length - 1);
        var start = Math.Min((int)place, path.Length - 2);
        var (from, to) = (path[start], path[start + 1]);
        var (before, after) = (path[Math.Max(0, start - 1)], path[Math.Min(path.Length - 1, start + 2)]);
        var t = place - start;
        return from + 0.5f * t * (to - before + t * (2 * before - 5 * from + 4 * to - after + t * (3 * (from - to) + after - before)));
    }
}
