using SkiaSharp;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

/// <summary>
/// Texture atlas for everything in the lagoon city except the ground: the upper floors of eight facades, their shops, and surface textures.
/// </summary>
public static class LagoonAtlas
{
    private const int Width = 2048;
    private const int Height = 2976;

    /// <summary>Scale of what stands at the runner's eye level and passes close to the camera.</summary>
    private const float CloseUp = 1.5f;

    private const float ShopsTop = 2 * LagoonFacade.UpperHeight;
    private const float SurfacesTop = ShopsTop + 4 * CloseUp * LagoonFacade.ShopHeight;

    /// <summary>
    /// Width in pixels of a margin around the brick texture, which continues the pattern because coarse mipmaps blend adjacent cells.
    /// </summary>
    private const float BricksMargin = 8;

    private static readonly SKRect NicheCell = Cell(x: 0, y: 0, width: 128, height: 256);
    private static readonly SKRect RoofTilesCell = Cell(x: 128, y: 0, width: 384, height: 384);
    private static readonly SKRect PlankCell = Cell(x: 512, y: 64, width: 256, height: 64);
    private static readonly SKRect LeavesCell = Cell(x: 512, y: 128, width: 256, height: 256);
    private static readonly SKRect CofferCell = Cell(x: 768, y: 128, width: 128, height: 128);
    private static readonly SKRect BricksCell = Cell(x: 768, y: 256, width: 128, height: 128);
    private static readonly SKRect MasonryCell = Cell(x: 896, y: 0, width: 384, height: 384);
    private static readonly SKRect FrescoCell = Cell(x: 1280, y: 0, width: 576, height: 192);

    // These two fill the column beside the shops.
    private static readonly SKRect ArcadeShopsCell = SKRect.Create(1536, ShopsTop, 510, 340);
    private static readonly SKRect ChurchCell = SKRect.Create(1536, ShopsTop + 384, 512, 512);

    public static readonly UvArea RoofTiles = AreaOf(RoofTilesCell);
    public static readonly UvArea Masonry = AreaOf(MasonryCell);

    /// <summary>One plank with horizontal grain.</summary>
    public static readonly UvArea Plank = AreaOf(PlankCell);

    /// <summary>Grey foliage, to be tinted by vertex colours.</summary>
    public static readonly UvArea Leaves = AreaOf(LeavesCell);

    public static readonly UvArea Church = AreaOf(ChurchCell);

    /// <summary>The shops behind an arcade, covering 6 by 4 m.</summary>
    public static readonly UvArea ArcadeShops = AreaOf(ArcadeShopsCell);

    /// <summary>A square panel of a vaulted ceiling.</summary>
    public static readonly UvArea Coffer = AreaOf(CofferCell);

    /// <summary>Brickwork that tiles in both directions, covering 1.5 by 1.5 m.</summary>
    public static readonly UvArea Bricks = AreaOf(SKRect.Inflate(BricksCell, 1 - BricksMargin, 1 - BricksMargin));

    /// <summary>A framed picture, three times as wide as high.</summary>
    public static readonly UvArea Fresco = AreaOf(FrescoCell);

    /// <summary>A stone frame with a vase, twice as high as wide.</summary>
    public static readonly UvArea Niche = AreaOf(NicheCell);

    public const int AwningStripes = 8;

    private static readonly (Color Stripe, Color Between)[] Awnings =
    [
        (Color.Hex("FF5A4E"), Color.White),
        (Color.Hex("2F9E97"), Color.White),
        (Color.Hex("FFB83D"), Color.Hex("FFF6E2")),
    ];

    /// <summary>The floors above the shops, for the house style with this index in <see cref="LagoonColors.Houses"/>.</summary>
    public static UvArea UpperFloors(int house) => AreaOf(UpperFloorsCell(house));

    /// <summary>The ground floor of the same house.</summary>
    public static UvArea Shops(int house) => AreaOf(ShopsCell(house));

    public static UvArea Awning(int kind) => AreaOf(AwningCell(kind % Awnings.Length));

    public static byte[] Image() => ArtCache.Get("lagoon/atlas", Paint);

    private static SKRect Cell(float x, float y, float width, float height) => SKRect.Create(x, SurfacesTop + y, width, height);

    private static SKRect UpperFloorsCell(int house) =>
        SKRect.Create(house % 4 * LagoonFacade.Width, house / 4 * LagoonFacade.UpperHeight, LagoonFacade.Width, LagoonFacade.UpperHeight);

    private static SKRect ShopsCell(int house)
    {
        const float width = CloseUp * LagoonFacade.Width;
        const float height = CloseUp * LagoonFacade.ShopHeight;
        return SKRect.Create(house % 2 * width, ShopsTop + house / 2 * height, width, height);
    }

    private static SKRect AwningCell(int kind) => Cell(x: 512 + kind * 128, y: 0, width: 128, height: 64);

    private static UvArea AreaOf(SKRect cell) => UvArea.OfPixels(cell.Left, cell.Top, cell.Width, cell.Height, new Vector2(Width, Height));

    private static byte[] Paint()
    {
        using var painter = new Painter(Width, Height);
        painter.Canvas.Clear(SKColors.White);
        for (var house = 0; house < LagoonColors.Houses.Length; house++)
        {
            PaintFacade(painter, house, UpperFloorsCell(house), facadeTop: 0, scale: 1);
            PaintFacade(painter, house, ShopsCell(house), facadeTop: -LagoonFacade.UpperHeight, CloseUp);
        }
        painter.PaintRoofTiles(
            RoofTilesCell.Left,
            RoofTilesCell.Top,
            RoofTilesCell.Width,
            light: Color.Hex("F08A52"),
            dark: Color.Hex("CF5C38"),
            new Random(5)
        );
        painter.PaintMasonry(
            MasonryCell.Left,
            MasonryCell.Top,
            MasonryCell.Width,
            light: Color.Hex("EADCCB"),
            dark: Color.Hex("C9B3A4"),
            new Random(8)
        );
        for (var kind = 0; kind < Awnings.Length; kind++)
            PaintAwning(painter, AwningCell(kind), Awnings[kind].Stripe, Awnings[kind].Between);
        painter.PaintPlank(PlankCell.Left, PlankCell.Top, PlankCell.Width, PlankCell.Height, new Random(4));
        painter.PaintLeaves(LeavesCell, new Random(6));
        painter.PaintCoffer(CofferCell);
        painter.PaintBricks(BricksCell, BricksMargin, new Random(9));
        painter.PaintNiche(NicheCell);
        using (painter.Scaled(FrescoCell.Left, FrescoCell.Top, CloseUp))
            new HarbourFresco(painter, SKRect.Create(FrescoCell.Width / CloseUp, FrescoCell.Height / CloseUp), new Random(10)).Paint();
        using (painter.Scaled(ChurchCell.Left, ChurchCell.Top, ChurchCell.Width / ChurchFront.Size))
            new ChurchFront(painter).Paint();
        using (painter.Scaled(ArcadeShopsCell.Left, ArcadeShopsCell.Top, ArcadeShopsCell.Width / Lagoon.ArcadeShops.Width))
            new ArcadeShops(painter, new Random(3)).Paint();
        return painter.ToPng();
    }

    /// <summary>Paints the part of a facade that falls into the cell.</summary>
    private static void PaintFacade(Painter painter, int house, SKRect cell, float facadeTop, float scale)
    {
        var mainFloorWindows = (house % 3) switch
        {
            0 => OpeningKind.Ogee,
            1 => OpeningKind.Round,
            _ => OpeningKind.Straight,
        };
        using var clip = painter.Clip(cell.Left, cell.Top, cell.Width, cell.Height);
        using var origin = painter.Scaled(cell.Left, cell.Top + scale * facadeTop, scale);
        new LagoonFacade(painter, LagoonColors.Houses[house], mainFloorWindows, new Random(100 + house * 7)).Paint();
    }

    private static void PaintAwning(Painter painter, SKRect cell, Color stripe, Color between)
    {
        var width = cell.Width / AwningStripes;
        for (var i = 0; i < AwningStripes; i++)
            painter.Box(cell.Left + i * width, cell.Top, width, cell.Height, i % 2 == 0 ? stripe : between);
        var shade = Color.Hex("4A1F46");
        painter.Box(
            cell.Left,
            cell.Top,
            cell.Width,
            cell.Height,
            Brush.Vertical(Color.White.Fade(0.12f), shade.Fade(0), shade.Fade(0.18f))
        );
    }
}
