/*
 * Hangs nine random pieces of washing on a rope and returns them in one mesh with the rope. For
 * each piece, Build draws a colour, a kind and a tilt, in that order, so another order of draws
 * would change the result for a given seed. The Hang methods model a piece around x = 0 with its
 * top at y = 0, from flat rectangles by AddCloth and, for shirts, sleeves by AddSleeve. Build then
 * moves the piece to its point on the rope.
 */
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
            // Keeps equal margins at both ends: piece 0 hangs at 0.7 / 9.4 = 0.07 of the rope and
            // piece 8 at 8.7 / 9.4 = 0.93.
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
            // Must come before the piece is placed, while y is still measured from the line. The
            // movement is then zero at the line and grows downwards, to about 0.15 at the foot of
            // a sheet.
            hung.Sway(position => new(position.Y * -0.14f, 0, 0));
            laundry.Add(hung, Pose.At(middle.X, middle.Y, middle.Z, pitch: random.Between(-8, 4)));
        }
        return laundry;
    }

    private static void HangSheet(MeshBuilder mesh, Color cloth)
    {
        // White cloth gets a blue stripe, since a white one would not show.
        var stripe = cloth == Color.White ? Color.Hex("8FB4E0") : Color.White;
        foreach (var (top, foot, color) in ((float, float, Color)[])[(0, -0.7f, cloth), (-0.7f, -0.88f, stripe), (-0.88f, -1.05f, cloth)])
            AddCloth(mesh, -0.42f, 0.42f, top, foot, color, folds: 4);
    }

    private static void HangShirt(MeshBuilder mesh, Color cloth)
    {
        AddCloth(mesh, -0.25f, 0.25f, 0, -0.66f, cloth, folds: 3);
        AddCloth(mesh, -0.25f, 0.25f, -0.66f, -0.72f, cloth.Darker(0.18f), folds: 3);
        AddSleeve(mesh, side: -1, cloth);
        AddSleeve(mesh, side: 1, cloth);
    }

    private static void HangTrousers(MeshBuilder mesh, Color cloth)
    {
        AddCloth(mesh, -0.20f, 0.20f, 0, -0.07f, cloth.Darker(0.18f), folds: 2);
        AddCloth(mesh, -0.22f, -0.02f, -0.07f, -0.85f, cloth, folds: 2);
        AddCloth(mesh, 0.02f, 0.22f, -0.07f, -0.85f, cloth, folds: 2);
    }

    /// <summary>Adds cloth that faces the runner and hangs in folds, which are lit on one side and shaded on the other.</summary>
    private static void AddCloth(MeshBuilder mesh, float left, float right, float top, float foot, Color cloth, int folds)
    {
        for (var fold = 0; fold < folds; fold++)
        {
            // Each fold is split into two halves. A sheet 0.84 wide with 4 folds gets folds of
            // 0.21, so faces of 0.105. The cloth stays flat at z = 0, and the folds come from
            // normals and colour alone.
            var (from, to) = (float.Lerp(left, right, fold / (float)folds), float.Lerp(left, right, (fold + 1f) / folds));
            var middle = (from + to) / 2;
            AddFace(from, middle, towards: 0.5f, cloth);
            AddFace(middle, to, towards: -0.5f, cloth.Darker(0.1f));
        }

        void AddFace(float from, float to, float towards, Color color) =>
            mesh.AddQuad(
                mesh.AddVertex(new(from, top, 0), new(towards, 0.2f, -1), color),
                mesh.AddVertex(new(to, top, 0), new(towards, 0.2f, -1), color),
                mesh.AddVertex(new(to, foot, 0), new(towards, 0, -1), color.Times(0.94f)),
                mesh.AddVertex(new(from, foot, 0), new(towards, 0, -1), color.Times(0.94f))
            );
    }

    private static void AddSleeve(MeshBuilder mesh, int side, Color cloth)
    {
        var color = cloth.Darker(side > 0 ? 0.12f : 0.04f);
        // Distances are measured from the shirt's middle and mirrored by side. The sleeve starts
        // at 0.20, inside the body's edge at 0.25, so no gap shows at the shoulder.
        mesh.AddQuad(AddCorner(0.20f, 0), AddCorner(0.25f, -0.22f), AddCorner(0.44f, -0.46f), AddCorner(0.54f, -0.36f));

        int AddCorner(float x, float y) => mesh.AddVertex(new(side * x, y, 0), new(0, 0.2f, -1), color);
    }
}
