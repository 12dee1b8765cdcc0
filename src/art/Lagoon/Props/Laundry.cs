using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Props;

/// <summary>Washing on a line: sheets, shirts and trousers.</summary>
public static class Laundry
{
    private const int Pieces = 9;

    private static readonly Color[] Cloths =
    [
        Color.White,
        Color.Hex("FFE9C8"),
        Color.Hex("8FD0E0"),
        Color.Hex("FF8C7A"),
        Color.Hex("FFD45E"),
        Color.Hex("7E9BE0"),
    ];

    public static MeshBuilder Build(Rope rope, Random random)
    {
        var laundry = rope.Build(12);
        for (var piece = 0; piece < Pieces; piece++)
        {
            var middle = rope.PointAt((piece + 0.7f) / (Pieces + 0.4f));
            var cloth = random.Pick<Color>(Cloths);
            Action<MeshBuilder, Color> hang = random.Next(3) switch
            {
                0 => HangSheet,
                1 => HangShirt,
                _ => HangTrousers,
            };
            var hung = new MeshBuilder();
            hang(hung, cloth);
            hung.Sway(position => new(position.Y * -0.14f, 0, 0));
            laundry.Add(hung, Pose.At(middle.X, middle.Y, middle.Z, pitch: random.Between(-8, 4)));
        }
        return laundry;
    }

    private static void HangSheet(MeshBuilder mesh, Color cloth) => AddCloth(mesh, -0.42f, 0.42f, -0.42f, 0.42f, 0, -1.05f, cloth);

    private static void HangShirt(MeshBuilder mesh, Color cloth)
    {
        AddCloth(mesh, -0.24f, 0.24f, -0.26f, 0.26f, 0, -0.72f, cloth);
        AddCloth(mesh, -0.24f, -0.14f, -0.52f, -0.34f, 0, -0.42f, cloth.Times(0.93f));
        AddCloth(mesh, 0.14f, 0.24f, 0.34f, 0.52f, 0, -0.42f, cloth.Times(0.93f));
    }

    private static void HangTrousers(MeshBuilder mesh, Color cloth)
    {
        AddCloth(mesh, -0.20f, 0, -0.24f, -0.05f, 0, -0.85f, cloth);
        AddCloth(mesh, 0, 0.20f, 0.05f, 0.24f, 0, -0.85f, cloth.Times(0.95f));
    }

    /// <summary>Adds a double-sided quad of cloth whose bottom edge may be wider or shifted.</summary>
    private static void AddCloth(
        MeshBuilder mesh,
        float topLeft,
        float topRight,
        float footLeft,
        float footRight,
        float top,
        float foot,
        Color cloth
    )
    {
        foreach (var towards in (ReadOnlySpan<float>)[-1, 1])
            mesh.AddQuad(
                mesh.AddVertex(new(topLeft, top, 0), new(0, 0.2f, towards), cloth),
                mesh.AddVertex(new(topRight, top, 0), new(0, 0.2f, towards), cloth),
                mesh.AddVertex(new(footRight, foot, 0), new(0.2f, 0, towards), cloth.Times(0.92f)),
                mesh.AddVertex(new(footLeft, foot, 0), new(-0.2f, 0, towards), cloth.Times(0.92f))
            );
    }
}
