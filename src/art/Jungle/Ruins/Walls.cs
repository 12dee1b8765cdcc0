using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Ruins;

/// <summary>Surfaces that repeat an atlas area.</summary>
public static class Walls
{
    /// <summary>Length that the masonry and the frieze cover, in metres.</summary>
    public const float TileLength = 5;

    /// <summary>Surfaces closer to the middle of the road than this get a finer mesh.</summary>
    private const float FineMeshDistance = 4.2f;

    /// <summary>The bottom courses of the masonry, for a wall of the given height.</summary>
    public static UvArea Courses(float height) => JungleAtlas.Masonry.Part(0, 0, 1, Math.Clamp(MathF.Round(height / 0.6f), 1, 8) / 8);

    /// <summary>A wall at z = 0 that stands on y = 0 and faces the runner.</summary>
    public static MeshBuilder BuildFront(float left, float right, float height, UvArea area, float tileLength = TileLength) =>
        new MeshBuilder().Add(BuildStrip(Vector2.Zero, new(0, height), left, right, area, Color.White, tileLength), Pose.Turned(yaw: 90));

    /// <summary>Adds a ledge that is overgrown with moss.</summary>
    public static void AddMossyLedge(this MeshBuilder ruin, Vector3 low, Vector3 high)
    {
        const float textureLength = 10;
        var share = MathF.Min(1, (high.X - low.X) / textureLength);
        ruin.AddBox(low, high, Color.White, JungleAtlas.MossyLedge.Part(0, 0, share, 1), hasTop: false);
        ruin.AddPanel(
            new(low.X, high.Y, low.Z),
            new(high.X, high.Y, low.Z),
            high,
            new(low.X, high.Y, high.Z),
            JungleColors.Moss.Lighter(0.15f),
            JungleAtlas.Foliage.Part(0, 0, share, share)
        );
    }

    /// <summary>
    /// A surface along z between two (x, y) edges, subdivided to follow the world curve. It faces +x if the second edge is above the first,
    /// and up if the second edge is to the left.
    /// </summary>
    public static MeshBuilder BuildStrip(
        Vector2 first,
        Vector2 second,
        float from,
        float to,
        UvArea area,
        Color color,
        float tileLength = TileLength,
        int? columnsPerTile = null
    )
    {
        var strip = new MeshBuilder();
        var tiles = Math.Max(1, (int)MathF.Round((to - from) / tileLength));
        var length = (to - from) / tiles;
        for (var tile = 0; tile < tiles; tile++)
        {
            var (near, far) = (from + tile * length, from + (tile + 1) * length);
            strip.AddPanel(
                new(first, near),
                new(first, far),
                new(second, far),
                new(second, near),
                color,
                area,
                columnsPerTile ?? (MathF.Abs(first.X) < FineMeshDistance ? 2 : 1)
            );
        }
        return strip;
    }
}
