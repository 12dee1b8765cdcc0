using Talvo.Art.Modelling;

namespace Talvo.Art.Jungle.Textures;

/// <summary>
/// Texture atlas for everything in the jungle except the ground. Foliage and leaves are pale and take their hue from the vertices.
/// </summary>
public static class JungleAtlas
{
    public const int FriezeTiles = 4;

    private const int Size = 2048;

    private static readonly Cell MasonryCell = new(0, 0, 512, 512, Carvings.PaintMossyMasonry);
    private static readonly Cell FriezeCell = new(512, 0, 192 * FriezeTiles, 192, Carvings.PaintFrieze);
    private static readonly Cell MuralCell = new(512, 192, 768, 320, Carvings.PaintMural);
    private static readonly Cell MaskCell = new(1280, 0, 512, 512, Carvings.PaintMask);
    private static readonly Cell GlyphCell = new(1792, 0, 192, 576, Carvings.PaintGlyphs);
    private static readonly Cell StairCell = new(1792, 640, 256, 512, Carvings.PaintStairs);
    private static readonly Cell FoliageCell = new(0, 512, 768, 768, NaturalSurfaces.PaintFoliage);
    private static readonly Cell LeafCell = new(768, 512, 256, 384, NaturalSurfaces.PaintLeaf);
    private static readonly Cell BarkCell = new(768, 896, 256, 512, NaturalSurfaces.PaintBark);
    private static readonly Cell RockCell = new(1024, 576, 768, 768, NaturalSurfaces.PaintRock);
    private static readonly Cell WaterfallCell = new(1792, 1216, 256, 512, NaturalSurfaces.PaintWaterfall);
    private static readonly Cell ThatchCell = new(1024, 1408, 384, 384, NaturalSurfaces.PaintThatch);
    private static readonly Cell PlankCell = new(1408, 1408, 256, 256, NaturalSurfaces.PaintPlanks);

    /// <summary>Eight courses of blocks.</summary>
    public static UvArea Masonry => MasonryCell.Area;
    public static UvArea Frieze => FriezeCell.Area;
    public static UvArea Mural => MuralCell.Area;
    public static UvArea Mask => MaskCell.Area;

    /// <summary>A column of three glyphs.</summary>
    public static UvArea Glyphs => GlyphCell.Area;
    public static UvArea Stairs => StairCell.Area;
    public static UvArea Foliage => FoliageCell.Area;
    public static UvArea Leaf => LeafCell.Area;
    public static UvArea Bark => BarkCell.Area;
    public static UvArea Rock => RockCell.Area;
    public static UvArea Waterfall => WaterfallCell.Area;
    public static UvArea Thatch => ThatchCell.Area;
    public static UvArea Planks => PlankCell.Area;

    public static byte[] Image() => ArtCache.Get("jungle/atlas", Paint);

    private static byte[] Paint()
    {
        Cell[] cells =
        [
            MasonryCell,
            FriezeCell,
            MuralCell,
            MaskCell,
            GlyphCell,
            StairCell,
            FoliageCell,
            LeafCell,
            BarkCell,
            RockCell,
            WaterfallCell,
            ThatchCell,
            PlankCell,
        ];
        using var painter = new Painter(Size, Size);
        painter.Canvas.Clear(SkiaSharp.SKColors.White);
        foreach (var cell in cells)
        {
            using var _ = painter.Clip(cell.X, cell.Y, cell.Width, cell.Height);
            painter.Canvas.Translate(cell.X, cell.Y);
            cell.Paint(painter, new(cell.Width, cell.Height), new Random(cell.X + cell.Y));
        }
        return painter.ToPng();
    }

    /// <summary>A pixel rectangle of the atlas. Its paint function draws from the origin and receives the rectangle's size.</summary>
    private sealed record Cell(int X, int Y, int Width, int Height, Action<Painter, Vector2, Random> Paint)
    {
        /// <summary>Margin against bleeding from neighbouring cells in the mipmaps.</summary>
        private const int Margin = 4;

        public UvArea Area => UvArea.OfPixels(X + Margin, Y + Margin, Width - 2 * Margin, Height - 2 * Margin, Size);
    }
}
