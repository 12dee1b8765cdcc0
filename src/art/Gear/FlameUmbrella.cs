using Talvo.Art.Modelling;

namespace Talvo.Art.Gear;

/// <summary>The umbrella model: the handle is at the origin and the canopy opens along +z. Closed, it fits into a sleeve.</summary>
public static class FlameUmbrella
{
    private const int Panels = 8;
    private const int Rows = 3;

    /// <summary>The flame's emission point.</summary>
    public static readonly Vector3 Tip = new(0, 0, 0.62f);

    private static readonly Color Flame = Color.Hex("FFB13D");
    private static readonly Color Cloth = Color.Hex("FFF3DC");

    /// <summary>The mesh has one blend shape: the closed umbrella.</summary>
    public static Mesh Build()
    {
        var umbrella = Build(isOpen: true).ToMesh("Umbrella");
        umbrella.BlendShapes = [Build(isOpen: false).ToMesh("Closed umbrella")];
        return umbrella;
    }

    /// <summary>The umbrella as a walking stick: the handle is at the origin and the tip points down.</summary>
    public static MeshBuilder BuildFurled()
    {
        const float length = 0.76f;
        var umbrella = new MeshBuilder();
        var crook = Enumerable
            .Range(0, 9)
            .Select(i => MathF.SinCos(i * MathF.PI / 7))
            .Select(angle => new Vector3(0, 0.045f * angle.Sin - 0.03f, 0.045f - 0.045f * angle.Cos));
        umbrella.AddTube([new(0, -0.16f, 0), .. crook], _ => 0.016f, 10, GearColors.Gold);
        umbrella.AddLathe([new(0.004f, -length), new(0.012f, 0.09f - length)], 8, GearColors.Gold);
        foreach (var (index, color) in new[] { Flame, Cloth }.Index())
        {
            // Two square spindles, turned against each other, make eight folds.
            ReadOnlySpan<Vector2> profile = [new(0.012f, 0.08f - length), new(0.044f, -0.42f), new(0.066f, -0.22f), new(0.010f, -0.15f)];
            umbrella.AddLathe(profile, 4, color, firstAngle: index * 45);
        }

        return umbrella;
    }

    /// <summary>Both shapes have the same topology.</summary>
    private static MeshBuilder Build(bool isOpen)
    {
        var umbrella = new MeshBuilder();
        var tip = isOpen ? Tip : Tip with { Z = 0.30f };
        umbrella.AddTube(
            [new(0, -0.05f, -0.13f), new(0, -0.085f, -0.10f), new(0, -0.06f, -0.06f), new(0, 0, -0.05f), Vector3.Zero, tip],
            _ => 0.015f,
            6,
            GearColors.Gold
        );
        umbrella.AddBall(tip, new(0.026f, 0.026f, 0.05f), Flame.Emissive(1), 6, 4);
        for (var panel = 0; panel < Panels; panel++)
        {
            var color = panel % 2 == 0 ? Flame : Cloth;
            AddPanel(umbrella, panel, tip.Z, isOpen, 1, color);
            AddPanel(umbrella, panel, tip.Z, isOpen, -1, color.Darker(0.12f));
        }
        return umbrella;
    }

    /// <param name="side">1 for the outside, -1 for the inside.</param>
    private static void AddPanel(MeshBuilder umbrella, int panel, float tip, bool isOpen, int side, Color color)
    {
        var first = umbrella.Vertices.Count;
        for (var row = 0; row <= Rows; row++)
        for (var column = 0; column <= 2; column++)
        {
            var (way, isFold) = (row / (float)Rows, column == 1);
            var (sin, cos) = MathF.SinCos((panel + column / 2f) * MathF.Tau / Panels);
            var radius = isOpen
                ? 0.62f * MathF.Sin(way * 1.35f) / MathF.Sin(1.35f) * (isFold ? 1 - 0.13f * way : 1)
                : (0.02f + 0.035f * way) * (isFold ? 0.6f : 1);
            var back = isOpen ? 0.27f * way * way - (isFold ? 0.03f * way : 0) : 0.25f * way;
            var place = new Vector3(radius * cos, radius * sin, tip - 0.02f - back + side * 0.002f);
            var outward = new Vector3(cos * (0.25f + way), sin * (0.25f + way), isOpen ? 1 : 0.2f);
            umbrella.AddVertex(place, outward * side, row == Rows ? color.Darker(0.1f) : color);
        }
        umbrella.AddGrid(first, 2, Rows);
    }
}
