using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A white arch across the road with a gable and three golden balls, at z = 0 and centred on x = 0.</summary>
public static class Gateway
{
    private const float HalfOpening = 2.55f;
    private const float HalfWidth = 3.1f;
    private const float Springing = 3.6f;
    private const float Rise = 1.5f;
    private const float Top = 5.9f;
    private const float Depth = 1.1f;
    private const int Steps = 8;

    public static MeshBuilder Build()
    {
        var gateway = new MeshBuilder();
        var stone = LagoonColors.Trim;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var (inner, outer) = (side * HalfOpening, side * HalfWidth);
            gateway.AddBox(new(MathF.Min(inner, outer), 0, 0), new(MathF.Max(inner, outer), Springing, Depth), stone, hasTop: false);
            gateway.AddBox(
                new(MathF.Min(inner, outer) - 0.08f, Springing, -0.08f),
                new(MathF.Max(inner, outer) + 0.08f, Springing + 0.16f, Depth),
                Color.White
            );
        }
        for (var step = 0; step < Steps; step++)
            AddArch(gateway, PointAt(step), PointAt(step + 1));
        gateway.AddBox(new(-HalfWidth - 0.2f, Top, -0.15f), new(HalfWidth + 0.2f, Top + 0.25f, Depth + 0.15f), Color.White);
        var gable = new MeshBuilder();
        gable.AddExtrusion([new(-2.2f, 0), new(2.2f, 0), new(0, 1.2f)], 0, Depth, stone, stone.Times(0.94f));
        gateway.Add(gable, Pose.At(0, Top + 0.25f, 0));
        foreach (var (x, y) in ((float, float)[])[(-HalfWidth, Top + 0.5f), (0, Top + 1.7f), (HalfWidth, Top + 0.5f)])
            gateway.AddBall(new(x, y, Depth / 2), new(0.26f), StreetColors.Gold, 7, 5);
        return gateway;
    }

    private static Vector3 PointAt(int step)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.PI / Steps);
        return new(-cos * HalfOpening, Springing + sin * Rise, 0);
    }

    private static void AddArch(MeshBuilder gateway, Vector3 left, Vector3 right)
    {
        var depth = new Vector3(0, 0, Depth);
        var (leftTop, rightTop) = (left with { Y = Top }, right with { Y = Top });
        if (left.X == -HalfOpening)
            leftTop.X = -HalfWidth;
        gateway.AddPanel(left, right, rightTop, leftTop, LagoonColors.Trim);
        gateway.AddPanel(left + depth, right + depth, right, left, LagoonColors.Trim.Times(0.85f));
    }
}
