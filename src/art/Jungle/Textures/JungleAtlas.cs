using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Jungle.Textures;

/// <summary>
/// Texture atlas for everything in the jungle except the ground. Foliage and leaves are pale and take their hue from the vertices.
/// </summary>
public static class JungleAtlas
{
    public const int FriezeTiles = 4;

    private static readonly TextureAtlas Atlas = new(size: 2048, margin: 4);

    /// <summary>Eight courses of blocks.</summary>
    public static readonly UvArea Masonry = Add(0, 0, 512, 512, Carvings.PaintMossyMasonry);
    public static readonly UvArea Frieze = Add(512, 0, 192 * FriezeTiles, 192, Carvings.PaintFrieze);
    public static readonly UvArea Mural = Add(512, 192, 768, 320, Carvings.PaintMural);
    public static readonly UvArea Mask = Add(1280, 0, 512, 512, Carvings.PaintMask);

    /// <summary>A column of three glyphs.</summary>
    public static readonly UvArea Glyphs = Add(1792, 0, 192, 576, Carvings.PaintGlyphs);
    public static readonly UvArea Stairs = Add(1792, 640, 256, 512, Carvings.PaintStairs);
    public static readonly UvArea Foliage = Add(0, 512, 768, 768, NaturalSurfaces.PaintFoliage);
    public static readonly UvArea Leaf = Add(768, 512, 256, 384, NaturalSurfaces.PaintLeaf);
    public static readonly UvArea PalmBark = Add(768, 896, 256, 512, NaturalSurfaces.PaintPalmBark);
    public static readonly UvArea Bark = Add(0, 1280, 512, 512, NaturalSurfaces.PaintBark);
    public static readonly UvArea Rock = Add(1024, 576, 768, 768, NaturalSurfaces.PaintRock);
    public static readonly UvArea Waterfall = Add(1792, 1216, 256, 512, NaturalSurfaces.PaintWaterfall);
    public static readonly UvArea Thatch = Add(1024, 1408, 384, 384, NaturalSurfaces.PaintThatch);

    /// <summary>A ledge of 10 m from which moss hangs.</summary>
    public static readonly UvArea MossyLedge = Add(0, 1792, 1024, 56, NaturalSurfaces.PaintMossyLedge);
    public static readonly UvArea Planks = Add(1408, 1408, 256, 256, NaturalSurfaces.PaintPlanks);

    public static byte[] Image() => ArtCache.Get("jungle/atlas", () => Atlas.Paint());

    private static UvArea Add(int x, int y, int width, int height, Action<Painter, Vector2, Random> paint) =>
        Atlas.Add(x, y, width, height, (painter, size) => paint(painter, size, new Random(x + y)));
}
