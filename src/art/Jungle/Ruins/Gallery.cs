using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Ruins;

/// <summary>A torch-lit passage with murals and a corbelled ceiling. It runs along z from the origin.</summary>
public static class Gallery
{
    public const float HalfWidth = 3.4f;
    public const float Height = 6.4f;

    /// <summary>Distance between the ribs, each of which carries two torches.</summary>
    public const float BayLength = 10;
    public const float TorchHeight = 2.5f;

    private const float Dado = 1.1f;
    private const float Springing = 3.7f;
    private const float CeilingHalfWidth = 1.5f;

    public static MeshBuilder Build(float length)
    {
        var half = new MeshBuilder();
        AddSurface(new(-HalfWidth, 0), new(-HalfWidth, Dado), Walls.Courses(Dado));
        AddSurface(new(-HalfWidth, Dado), new(-HalfWidth, Springing), JungleAtlas.Mural);
        AddSurface(new(-HalfWidth, Springing), new(-CeilingHalfWidth, Height), Walls.Courses(Height - Springing));
        AddSurface(new(-CeilingHalfWidth, Height), new(0, Height), JungleAtlas.Frieze);
        for (var z = BayLength / 2; z < length; z += BayLength)
            half.Add(BuildHalfRib(), Pose.At(0, 0, z));
        AddTorchlight(half);
        return new MeshBuilder().Add(half).Add(half, Pose.Mirrored);

        void AddSurface(Vector2 first, Vector2 second, UvArea area) =>
            half.Add(Walls.BuildStrip(first, second, 0, length, area, Color.White));
    }

    /// <summary>The left half of a stepped arch that reaches out to the given x and up to the given height.</summary>
    public static MeshBuilder BuildHalfArch(float left, float top)
    {
        const int corbels = 3;
        const float jamb = -HalfWidth + 0.5f;
        const float rise = (Height - 0.4f - Springing) / corbels;
        var arch = new MeshBuilder();
        arch.AddBox(new(left, 0, -0.3f), new(jamb, Springing, 0.3f), Color.White, JungleAtlas.Glyphs, hasTop: false);
        for (var corbel = 0; corbel < corbels; corbel++)
        {
            var (foot, reach) = (Springing + corbel * rise, jamb + (corbel + 1) * 0.42f);
            var tiles = Math.Clamp((int)MathF.Round((reach - left) / rise), 1, JungleAtlas.FriezeTiles - 1);
            var lastTile = JungleAtlas.FriezeTiles - 1 + corbel % 2;
            AddBeam(
                arch,
                new(left, foot),
                new(reach, foot + rise),
                FriezeTiles(lastTile - tiles, lastTile),
                FriezeTiles(lastTile - 1, lastTile)
            );
        }
        var lintel = Springing + corbels * rise;
        AddBeam(arch, new(left, lintel), new(0, top), Walls.Courses(top - lintel), UvArea.Plain);
        return arch;
    }

    /// <summary>Tints a mesh in the passage warm and makes it emissive, most strongly near the torches.</summary>
    public static void AddTorchlight(MeshBuilder mesh)
    {
        for (var i = 0; i < mesh.Vertices.Count; i++)
        {
            var (position, _, _, color, _) = mesh.Vertices[i];
            var nearness = (1 - MathF.Abs(position.Z % BayLength / BayLength * 2 - 1)) * (1 - MathF.Abs(position.Y - TorchHeight) / Height);
            var warm = color with { G = color.G * 0.9f, B = color.B * (0.92f - 0.25f * nearness) };
            mesh.Vertices[i] = mesh.Vertices[i] with { Color = color.A < 1 ? color : warm.Emissive(0.08f + 0.42f * nearness) };
        }
    }

    /// <summary>Adds a beam across the passage. Its top and its far side are never seen.</summary>
    private static void AddBeam(MeshBuilder arch, Vector2 low, Vector2 high, UvArea front, UvArea end)
    {
        const float halfDepth = 0.35f;
        arch.AddFront(low.X, high.X, low.Y, high.Y, -halfDepth, Color.White, front);
        arch.AddSide(-halfDepth, halfDepth, low.Y, high.Y, high.X, Color.White, end);
        arch.AddPanel(
            new(low, halfDepth),
            new(high.X, low.Y, halfDepth),
            new(high.X, low.Y, -halfDepth),
            new(low, -halfDepth),
            Color.White.Darker(0.25f),
            front
        );
    }

    private static UvArea FriezeTiles(float from, float to) =>
        JungleAtlas.Frieze.Part(from / JungleAtlas.FriezeTiles, 0, to / JungleAtlas.FriezeTiles, 1);

    private static MeshBuilder BuildHalfRib() =>
        BuildHalfArch(left: -HalfWidth - 0.2f, top: Height)
            .Add(Monuments.BuildFireBowl(), Pose.At(-HalfWidth + 0.45f, TorchHeight - 0.4f, -0.55f));
}
