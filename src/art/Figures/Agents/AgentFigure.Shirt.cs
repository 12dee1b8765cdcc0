using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Vector3 NeckCenter = new(0, 0, -0.012f);

    private void AddShirt()
    {
        AddSolid(Solids.Ellipsoid(new(0, 1.345f, 0.020f), new(0.105f, 0.062f, 0.098f)), Pick(60, 260), _look.Shirt, OnChest);
        AddCollar(Pick(10, 32), 165, _look.Shirt, ShirtCollar);
        AddCollar(Pick(10, 28), 128, _look.Suit.Lighter(0.06f), JacketCollar);
        for (var side = -1; side <= 1; side += 2)
        {
            var x = side;
            AddOnJacket(1, (1, 3), (1, 3), along => Inner(x, along), along => Outer(x, along), 0.016f, _look.Shirt, 0.002f);
        }

        // The collar points beside the tie.
        static Vector2 Inner(int side, float along) => new(side * float.Lerp(0.010f, 0.044f, along), float.Lerp(1.410f, 1.330f, along));
        static Vector2 Outer(int side, float along) => new(side * float.Lerp(0.076f, 0.056f, along), float.Lerp(1.405f, 1.334f, along));
    }

    private static SkinWeights OnChest(Vector3 point) => AgentSkin.Of(AgentJoint.Chest);

    /// <summary>A folded band around the neck (outside, edge, inside), open at the front.</summary>
    /// <param name="reach">Its extent to either side, in degrees from the back.</param>
    private void AddCollar(int columns, float reach, Color color, Func<float, float, Vector3> place)
    {
        var collar = ThinSurface.Of(
            columns,
            2,
            (across, along) =>
            {
                var angle = (across * 2 - 1) * reach;
                var outward = Outward(angle) + Vector3.UnitY * (along < 0.25f ? 0.3f : 1.5f);
                return (place(angle, along), outward, color);
            }
        );
        _mesh.Add(collar, OnChest);
    }

    private static Vector3 ShirtCollar(float angle, float along)
    {
        var front = SmoothRamp.Between(80, 160, MathF.Abs(angle));
        return along switch
        {
            < 0.25f => Around(angle, float.Lerp(0.100f, 0.108f, front), float.Lerp(1.395f, 1.385f, front)),
            < 0.75f => Around(angle, float.Lerp(0.086f, 0.092f, front), float.Lerp(1.455f, 1.415f, front)),
            _ => Around(angle, 0.070f, float.Lerp(1.440f, 1.395f, front)),
        };
    }

    /// <summary>Rests on the jacket and merges into the lapels.</summary>
    private static Vector3 JacketCollar(float angle, float along)
    {
        var front = SmoothRamp.Between(50, 128, MathF.Abs(angle));
        if (along > 0.25f)
            return along < 0.75f
                ? Around(angle, 0.112f, float.Lerp(1.425f, 1.392f, front))
                : Around(angle, 0.092f, float.Lerp(1.400f, 1.370f, front));
        var foot = Around(angle, 0.142f, float.Lerp(1.362f, 1.372f, front));
        return foot - Jacket.NormalAt(foot, 0.004f) * (Jacket(foot) - 0.005f);
    }

    /// <param name="angle">Degrees from the back.</param>
    private static Vector3 Around(float angle, float radius, float height) =>
        NeckCenter + Outward(angle) * radius + new Vector3(0, height, 0);

    private static Vector3 Outward(float angle)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new(sin, 0, -cos);
    }
}
