using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>A vaulted passage with white ribs and a lantern on each rib. It runs along z from the origin.</summary>
public static class Vault
{
    public const float HalfWidth = 3.3f;
    public const float Springing = 3.1f;
    public const float Rise = 2.7f;

    /// <summary>Distance between lanterns.</summary>
    public const float Spacing = 10;

    private const float SectionLength = 2.5f;
    private const int Steps = 8;
    private const float RibWidth = 0.5f;
    private const float RibDepth = 0.16f;

    private static readonly Color Plaster = Color.Hex("F0A486");

    public static MeshBuilder Build(float length)
    {
        var vault = new MeshBuilder();
        AddShell(vault, (int)MathF.Ceiling(length / SectionLength), length);
        var lantern = Lantern();
        for (var z = Spacing / 2; z < length; z += Spacing)
        {
            AddRib(vault, z);
            vault.Add(lantern, Pose.At(0, Springing + Rise - RibDepth, z));
        }
        return vault;
    }

    /// <summary>Returns a point on the arch, from its left end (0) to its right end (1), inset by <paramref name="depth"/>.</summary>
    public static Vector3 ArchAt(float t, float depth = 0)
    {
        var (sin, cos) = MathF.SinCos(t * MathF.PI);
        return new(-cos * (HalfWidth - depth), Springing + sin * (Rise - depth), 0);
    }

    private static void AddShell(MeshBuilder vault, int sections, float length)
    {
        for (var section = 0; section < sections; section++)
        {
            var (near, far) = (length * section / sections, length * (section + 1) / sections);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                AddWall(vault, side * HalfWidth, near, far);
            for (var step = 0; step < Steps; step++)
                AddSmooth(vault, ArchAt(step / (float)Steps), ArchAt((step + 1) / (float)Steps), near, far);
        }
    }

    /// <summary>Adds a wall section; halfway between two lanterns it shows a shop.</summary>
    private static void AddWall(MeshBuilder vault, float x, float near, float far)
    {
        var place = (int)(near / SectionLength) % 4;
        if (place is 0 or 3)
        {
            var half = place == 3 == x < 0 ? 0 : 0.5f;
            AddPanel(vault, x, near, far, 0, Springing, Color.White, LagoonAtlas.ArcadeShops.Part(half, 0, half + 0.5f, 0.8f));
            return;
        }
        AddPanel(vault, x, near, far, 0, 1.3f, Color.White, LagoonAtlas.Masonry.Part(0, 0, 0.8f, 0.6f));
        AddPanel(vault, x, near, far, 1.3f, Springing, Plaster, UvArea.Plain);
    }

    private static void AddPanel(MeshBuilder vault, float x, float near, float far, float foot, float top, Color color, UvArea area)
    {
        var inwards = new Vector3(-x, 0, 0);
        var (left, right) = x < 0 ? (near, far) : (far, near);
        vault.AddQuad(
            vault.AddVertex(new(x, foot, left), inwards, Lit(color, left), area.At(0, 0)),
            vault.AddVertex(new(x, foot, right), inwards, Lit(color, right), area.At(1, 0)),
            vault.AddVertex(new(x, top, right), inwards, Lit(color, right), area.At(1, 1)),
            vault.AddVertex(new(x, top, left), inwards, Lit(color, left), area.At(0, 1))
        );
    }

    private static void AddSmooth(MeshBuilder vault, Vector3 left, Vector3 right, float near, float far)
    {
        var middle = new Vector3(0, Springing, 0);
        vault.AddQuad(Corner(left, near), Corner(right, near), Corner(right, far), Corner(left, far));

        int Corner(Vector3 place, float z) => vault.AddVertex(place with { Z = z }, middle - place, Lit(Plaster, z));
    }

    private static void AddRib(MeshBuilder vault, float z)
    {
        var (near, far) = (new Vector3(0, 0, z - RibWidth / 2), new Vector3(0, 0, z + RibWidth / 2));
        var stone = Lit(LagoonColors.Trim, z);
        for (var step = 0; step < Steps; step++)
            AddPart(ArchAt(step / (float)Steps), ArchAt((step + 1) / (float)Steps), step / (float)Steps, (step + 1) / (float)Steps);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var (wall, face) = (side * HalfWidth, side * (HalfWidth - RibDepth));
            vault.AddBox(new(MathF.Min(wall, face), 0, near.Z), new(MathF.Max(wall, face), Springing, far.Z), stone, hasTop: false);
        }

        void AddPart(Vector3 left, Vector3 right, float from, float to)
        {
            var (innerLeft, innerRight) = (ArchAt(from, RibDepth), ArchAt(to, RibDepth));
            vault.AddPanel(innerLeft + near, innerRight + near, right + near, left + near, stone.Times(0.94f));
            vault.AddPanel(innerRight + near, innerLeft + near, innerLeft + far, innerRight + far, stone);
        }
    }

    private static MeshBuilder Lantern()
    {
        var lantern = new MeshBuilder();
        lantern.AddLathe([new(0.02f, -0.5f), new(0.02f, 0)], 4, StreetColors.Iron);
        lantern.AddLathe(
            [new(0.12f, -0.98f), new(0.25f, -0.58f), new(0.22f, -0.54f)],
            6,
            Color.Hex("FFE3B0").Emissive(0.85f),
            isFaceted: true
        );
        lantern.AddLathe([new(0.3f, -0.56f), new(0.05f, -0.4f)], 6, StreetColors.Iron, isFaceted: true);
        return lantern;
    }

    /// <summary>Makes the colour emissive, most strongly near a lantern.</summary>
    private static Color Lit(Color color, float z)
    {
        var away = MathF.Abs((z + Spacing * 10) % Spacing - Spacing / 2) / (Spacing / 2);
        return color.Emissive(0.42f - 0.30f * away);
    }
}
