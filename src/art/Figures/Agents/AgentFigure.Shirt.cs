using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

/// <content>The collars of a suit. Angles around the neck are degrees from the back.</content>
public sealed partial class AgentFigure
{
    private static readonly Vector3 NeckCenter = new(0, 0, -0.016f);

    private static SkinWeights OnChest(Vector3 point) => AgentSkin.Of(AgentJoint.Chest);

    private void AddCollars()
    {
        AddCollar(Pick(10, 44), _look.Shirt, ShirtCollar);
        AddCollar(Pick(8, 32), LapelColor, JacketCollar);
    }

    /// <summary>A band that is folded at its top and rests on the jacket.</summary>
    /// <param name="edgesAt">Takes -1 to 1 around the neck, and returns the fold and the lower edge.</param>
    private void AddCollar(int columns, Color color, Func<float, (Vector3 Fold, Vector3 Edge)> edgesAt)
    {
        var rows = Pick(2, 5);
        var collar = ThinSurface.Of(
            columns,
            rows,
            (across, along) =>
            {
                var (fold, edge) = edgesAt(across * 2 - 1);
                var outward = Vector3.Normalize((fold - NeckCenter) with { Y = 0 });
                if (along == 0)
                    return (fold - outward * 0.016f, Vector3.UnitY, color);

                var point = Vector3.Lerp(fold, edge, (along * rows - 1) / (rows - 1));
                point += Cloth.NormalAt(point, 0.004f) * MathF.Max(0, Cloth(edge) - Cloth(point));
                return (point, outward + 0.7f * Vector3.UnitY, color);
            }
        );
        _mesh.Add(collar, OnChest);
    }

    /// <summary>The shirt collar's points spread beside the tie knot.</summary>
    private static (Vector3, Vector3) ShirtCollar(float around)
    {
        var front = SmoothRamp.Between(0.5f, 1.1f, MathF.Abs(around));
        return (
            Around(around * 177, 0.079f, float.Lerp(1.466f, 1.440f, front)),
            OnShoulders(around * 154, float.Lerp(0.086f, 0.134f, front), 0.013f)
        );
    }

    /// <summary>The jacket collar sinks onto the jacket at the front, where the lapels continue it.</summary>
    private static (Vector3, Vector3) JacketCollar(float around)
    {
        var (angle, front) = (around * 136, SmoothRamp.Between(0.3f, 1, MathF.Abs(around)));
        var fold = Vector3.Lerp(Around(angle, 0.092f, 1.440f), OnShoulders(angle, 0.106f, 0.009f), front);
        return (fold, OnShoulders(angle, float.Lerp(0.102f, 0.140f, SmoothRamp.Between(0, 0.8f, MathF.Abs(around))), 0.005f));
    }

    /// <summary>Lowers a point beside the neck until its height above the jacket equals the lift.</summary>
    private static Vector3 OnShoulders(float angle, float radius, float lift)
    {
        var point = Around(angle, radius, 1.5f);
        while (Cloth(point) > lift && point.Y > LapelBottom)
            point.Y -= 0.0005f;
        return point;
    }

    private static Vector3 Around(float angle, float radius, float height)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return NeckCenter + new Vector3(sin * radius, height, -cos * radius);
    }
}
