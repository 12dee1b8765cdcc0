/*
 * Lays out and paints one square texture, and hands out the UV areas that models use to address
 * it. Private pixel cells are the single source for both: AreaOf turns them into UV areas, and
 * Paint draws into the same cells, so a cell can be moved in one place. Facades fill two rows at
 * the top, and everything else sits in the strip below. Image passes Paint to ArtCache under the
 * atlas's key.
 */
using SkiaSharp;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Capital;

/// <summary>Texture atlas for everything in the capital except the ground: eight facades above a strip of surfaces and signs.</summary>
public static class CapitalAtlas
{
    public const int BannerCount = 3;

    private const int Size = 2048;
    /// <summary>
    /// Two facade rows of 832 pixels end at 1664, which leaves 384 of the 2048 pixels for the
    /// strip. No cell may reach further down than that.
    /// </summary>
    private const int StripTop = 2 * CapitalFacade.Height;

    /// <summary>
    /// Cells must stay declared above the areas made from them, because static fields are
    /// initialised in textual order and an area would otherwise be computed from an empty
    /// rectangle.
    /// </summary>
    private static readonly SKRect LeavesCell = Cell(x: 128, y: 0, width: 384, height: 384);
    private static readonly SKRect LawnCell = Cell(x: 512, y: 0, width: 256, height: 256);
    private static readonly SKRect TulipsCell = Cell(x: 512, y: 256, width: 256, height: 128);
    private static readonly SKRect MasonryCell = Cell(x: 768, y: 0, width: 384, height: 384);
    private static readonly SKRect CoffersCell = Cell(x: 1152, y: 0, width: 256, height: 256);
    private static readonly SKRect FriezeCell = Cell(x: 1152, y: 256, width: 256, height: 64);
    private static readonly SKRect PlankCell = Cell(x: 1152, y: 320, width: 256, height: 64);
    private static readonly SKRect FlagCell = Cell(x: 1408, y: 256, width: 128, height: 88);
    private static readonly SKRect MetroSignCell = Cell(x: 1536, y: 256, width: 128, height: 128);
    private static readonly SKRect CarSignCell = Cell(x: 1664, y: 256, width: 128, height: 128);
    private static readonly SKRect TrainCell = Cell(x: 1792, y: 0, width: 256, height: 192);
    private static readonly SKRect TilesCell = Cell(x: 1792, y: 192, width: 256, height: 192);

    /// <summary>Grey foliage that vertex colours tint.</summary>
    public static readonly UvArea Leaves = AreaOf(LeavesCell);
    /// <summary>
    /// Drops 4 percent at each edge, about 10 of 256 pixels, so the outermost pixels of the cell
    /// are not used.
    /// </summary>
    public static readonly UvArea Lawn = AreaOf(LawnCell).Part(0.04f, 0.04f, 0.96f, 0.96f);
    public static readonly UvArea Tulips = AreaOf(TulipsCell);
    public static readonly UvArea Masonry = AreaOf(MasonryCell);
    public static readonly UvArea Coffers = AreaOf(CoffersCell);
    public static readonly UvArea Frieze = AreaOf(FriezeCell);

    /// <summary>One plank with horizontal grain.</summary>
    public static readonly UvArea Plank = AreaOf(PlankCell);
    public static readonly UvArea Flag = AreaOf(FlagCell);
    public static readonly UvArea MetroSign = AreaOf(MetroSignCell);
    public static readonly UvArea CarSign = AreaOf(CarSignCell);
    public static readonly UvArea Train = AreaOf(TrainCell);
    public static readonly UvArea Tiles = AreaOf(TilesCell);

    /// <summary>The facade with this index in <see cref="CapitalColors.Facades"/>.</summary>
    public static UvArea Facade(int index) => AreaOf(FacadeCell(index));

    /// <summary>
    /// Indices from zero up wrap around, so callers can simply count on: 4 gives banner 1.
    /// </summary>
    public static UvArea Banner(int index) => AreaOf(BannerCell(index % BannerCount));

    public static byte[] Image() => ArtCache.Get("capital/atlas", Paint);

    private static SKRect Cell(float x, float y, float width, float height) => SKRect.Create(x, StripTop + y, width, height);

    /// <summary>
    /// Four facades of 512 pixels fill a row. Index 5 gives column 1 and row 1, so its corner is at
    /// 512, 832. Index 8 would already land in the strip, so the grid holds eight.
    /// </summary>
    private static SKRect FacadeCell(int index) =>
        SKRect.Create(index % 4 * CapitalFacade.Width, index / 4 * CapitalFacade.Height, CapitalFacade.Width, CapitalFacade.Height);

    /// <summary>
    /// Three banners take x 1408 to 1792, where the train cell begins, so a higher BannerCount
    /// needs a new layout.
    /// </summary>
    private static SKRect BannerCell(int index) => Cell(x: 1408 + index * 128, y: 0, width: 128, height: 256);

    private static UvArea AreaOf(SKRect cell) => UvArea.OfPixels(cell.Left, cell.Top, cell.Width, cell.Height, Size);

    private static byte[] Paint()
    {
        // The fixed seed makes the image repeatable. The painters below draw from this one
        // sequence in turn, so reordering them changes the later patterns. Facades are unaffected,
        // as each has its own generator.
        var random = new Random(7);
        using var painter = new Painter(Size, Size);
        painter.Canvas.Clear(SKColors.White);
        for (var index = 0; index < CapitalColors.Facades.Length; index++)
            new CapitalFacade(painter, FacadeCell(index).Left, FacadeCell(index).Top, index).Paint();
        painter.PaintLeaves(LeavesCell, random);
        painter.PaintLawn(LawnCell, random);
        painter.PaintTulips(TulipsCell, random);
        painter.PaintMasonry(
            MasonryCell.Left,
            MasonryCell.Top,
            MasonryCell.Width,
            light: CapitalColors.Stone,
            dark: Color.Hex("E2D2C8"),
            random
        );
        painter.PaintCoffers(CoffersCell);
        painter.PaintTiles(TilesCell, random);
        painter.PaintFrieze(FriezeCell);
        painter.PaintPlank(PlankCell.Left, PlankCell.Top, PlankCell.Width, PlankCell.Height, random);
        painter.PaintFlag(FlagCell);
        painter.PaintMetroSign(MetroSignCell);
        painter.PaintCarSign(CarSignCell);
        painter.PaintTrain(TrainCell);
        for (var index = 0; index < BannerCount; index++)
            painter.PaintBanner(BannerCell(index), index);
        return painter.ToPng();
    }
}
