/*
 * Paints the store's cards, shelf, vault door, wall and lights into one texture and offers each as
 * a sprite. Atlas describes both the layout and the pixels, and its recipe names are the keys by
 * which the properties find their sprites. Card and CardLight share one outline and size so that
 * they line up when stacked, yet stay separate so that each can take its own tint.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;
using Talvo.Art.Screen.Illustrations;

namespace Talvo.Art.Screen.Store;

/// <summary>The sprites of the store's cards and rooms.</summary>
public sealed class StoreSprites
{
    public const float CardWidth = 336;
    public const float CardHeight = 504;

    /// <summary>The wall and the spotlight are soft, so they are painted small and stretched.</summary>
    private const float WallWidth = 480;
    private const float WallHeight = 854;
    /// <summary>
    /// Spotlight and flare are both squares of this size.
    /// </summary>
    private const float LightSize = 256;

    private readonly Dictionary<string, PaddedSprite> _sprites = Atlas()
        .CreateSprites(ScreenTexture.Paint("screen/store", () => Atlas().Paint()));

    /// <summary>The card's background; grey, for tinting.</summary>
    public PaddedSprite Card => _sprites[nameof(Card)];

    /// <summary>The rim of <see cref="Card"/> and the rays on it; white, for tinting.</summary>
    public PaddedSprite CardLight => _sprites[nameof(CardLight)];

    /// <summary>A glass shelf across the column; white, for tinting.</summary>
    public PaddedSprite Shelf => _sprites[nameof(Shelf)];

    /// <summary>
    /// Painted by the same code as the vault in Heaps, but without goods.
    /// </summary>
    public PaddedSprite Door => _sprites[nameof(Door)];

    /// <summary>Steel panels, lit from above.</summary>
    public PaddedSprite Wall => _sprites[nameof(Wall)];

    /// <summary>A cone of light that widens and fades downwards; white, for tinting.</summary>
    public PaddedSprite Spotlight => _sprites[nameof(Spotlight)];

    /// <summary>A round glow; white, for tinting.</summary>
    public PaddedSprite Flare => _sprites[nameof(Flare)];

    /// <summary>
    /// The overhang holds what is painted outside the nominal size: the shadow and outline of the
    /// card, or the shelf's shadow. Wall and lights have none, so the lights must fade out before
    /// their edges. The shelf's border of 60 takes in its slanted ends, which are 24 wide.
    /// </summary>
    private static SpriteAtlas Atlas() =>
        new(
            width: 1280,
            [
                new(nameof(Card), CardWidth, CardHeight, Overhang: 30, BorderX: 0, BorderY: 0, PaintCard),
                new(nameof(CardLight), CardWidth, CardHeight, Overhang: 4, BorderX: 0, BorderY: 0, PaintCardLight),
                new(nameof(Shelf), 200, 40, Overhang: 24, BorderX: 60, BorderY: 0, PaintShelf),
                IllustrationRecipes.Recipe(nameof(Door), VaultDoor.Paint, height: 900),
                new(nameof(Wall), WallWidth, WallHeight, Overhang: 0, BorderX: 0, BorderY: 0, PaintWall),
                new(nameof(Spotlight), LightSize, LightSize, Overhang: 0, BorderX: 0, BorderY: 0, PaintSpotlight),
                new(nameof(Flare), LightSize, LightSize, Overhang: 0, BorderX: 0, BorderY: 0, PaintFlare),
            ]
        );

    /// <summary>
    /// Moves every side inwards and shrinks the corners to match: an inset of 4 gives 328 by 496
    /// with a radius of 26 and a cut of 44. An inset above 30 would make the radius negative. Each
    /// call returns a new path.
    /// </summary>
    private static SKPath CardOutline(float inset) =>
        CutCorner.Outline(inset, inset, CardWidth - 2 * inset, CardHeight - 2 * inset, 30 - inset, 46 - inset / 2);

    private static void PaintCard(Painter painter)
    {
        using var outline = CardOutline(inset: 0);
        painter.Blur(outline, ScreenColors.Shadow.Fade(0.5f), softness: 9, down: 8);
        // The fill comes last and covers the inner half of this line, so only the outer half
        // remains as a dark border.
        painter.Outline(outline, ScreenColors.Ink9, 12);
        painter.Fill(outline, Brush.Vertical(Color.Hex("9C94B8"), Color.White, Color.White, Color.Hex("8078A8")));
    }

    private static void PaintCardLight(Painter painter)
    {
        const float x = CardWidth / 2;
        const float y = CardHeight * 0.46f;
        // An outline of 8 along a path 4 inside the edge fills exactly the outermost 8 units of
        // the card.
        using var rim = CardOutline(inset: 4);
        // The clip stays until the method ends. It is needed because the glow reaches 190 and the
        // rays 220 from the centre, while the card's side is only 168 away.
        using var _ = painter.Clip(CardOutline(inset: 0));
        painter.Outline(rim, Color.White.Fade(0.9f), 8);
        painter.Circle(x, y, 190, Brush.Radial(Color.White, Color.White.Fade(0.55f), Color.White.Fade(0)));
        var rayBrush = Brush.Vertical(Color.White.Fade(0), Color.White.Fade(0.8f));
        painter.Rays(x, y, count: 10, length: 220, halfWidth: 32, rayBrush, turn: 90);
    }

    private static void PaintShelf(Painter painter)
    {
        // The front edge ends at 38, so only the lowest part of this shadow, from 38 to 48, shows
        // below it.
        painter.Blur(Paths.Box(12, 30, 176, 18), ScreenColors.Shadow.Fade(0.6f), softness: 6);
        // The narrower far edge, 152 against 200, makes this the top of the shelf seen from above.
        painter.Fill(Paths.Polygon(24, 0, 176, 0, 200, 24, 0, 24), Brush.Vertical(Color.Hex("606080"), Color.Hex("C8C8D8")));
        painter.Box(0, 24, 200, 14, Color.White, cornerRadius: 4);
    }

    private static void PaintWall(Painter painter)
    {
        const float panelWidth = WallWidth / 4;
        const float panelHeight = WallHeight / 10;
        // The dark ground shows as seams between the panels, and reaches 2 past the edges so that
        // they are fully covered.
        painter.Box(-2, -2, WallWidth + 4, WallHeight + 4, ScreenColors.Ink9);
        for (var row = 0; row < 10; row++)
        for (var x = -(row % 2) * panelWidth / 2; x < WallWidth; x += panelWidth)
        {
            var y = row * panelHeight;
            // One unit less on each side leaves a seam of 2 between neighbours.
            painter.Box(
                x + 1,
                y + 1,
                panelWidth - 2,
                panelHeight - 2,
                Brush.Vertical(Color.Hex("24397C"), ScreenColors.Ink7),
                cornerRadius: 4
            );
            // One rivet sits in each corner, 9 from both sides.
            foreach (
                var (across, down) in (ReadOnlySpan<(float, float)>)
                    [(9, 9), (panelWidth - 9, 9), (9, panelHeight - 9), (panelWidth - 9, panelHeight - 9)]
            )
                painter.Circle(x + across, y + down, 2, ScreenColors.Line.Fade(0.35f));
        }
        painter.Circle(
            WallWidth / 2,
            WallHeight * 0.4f,
            WallHeight / 2,
            Brush.Radial(ScreenColors.Line.Fade(0.3f), ScreenColors.Line.Fade(0))
        );
        // The two shades come last to darken panels, rivets and glow together. They add up in the
        // corners: at the bottom 1 - 0.3 * 0.15 = 0.955 of the wall is covered.
        var shade = ScreenColors.Ink9;
        painter.Box(
            -2,
            -2,
            WallWidth + 4,
            WallHeight + 4,
            Brush.Horizontal(shade.Fade(0.7f), shade.Fade(0.1f), shade.Fade(0.1f), shade.Fade(0.7f))
        );
        painter.Box(
            -2,
            -2,
            WallWidth + 4,
            WallHeight + 4,
            Brush.Vertical(shade.Fade(0.6f), shade.Fade(0), shade.Fade(0.2f), shade.Fade(0.85f))
        );
    }

    private static void PaintSpotlight(Painter painter)
    {
        const int layers = 12;
        const float center = LightSize / 2;
        for (var layer = 1; layer <= layers; layer++)
        {
            // Spread grows from 0.54 to 1. All twelve cones overlap in the middle but only the
            // widest reaches the sides, which makes the sides soft without a blur. At the foot the
            // widest reaches 124 from the centre, within the 128 of the sprite.
            var spread = 0.5f + 0.5f * layer / layers;
            var cone = Paths.Polygon(
                center - 40 * spread,
                0,
                center + 40 * spread,
                0,
                center + 124 * spread,
                LightSize,
                center - 124 * spread,
                LightSize
            );
            // Each layer is faint, but twelve of them at 0.12 cover 1 - 0.88^12 = 0.78. The zeros
            // at both ends avoid hard edges at the top and bottom.
            painter.Fill(
                cone,
                Brush.Vertical([.. ((float[])[0, 0.12f, 0.1f, 0.08f, 0.06f, 0.04f, 0.025f, 0]).Select(alpha => Color.White.Fade(alpha))])
            );
        }
    }

    /// <summary>
    /// The alpha reaches 0 at the radius of 128, exactly at the sprite's sides, so no border shows.
    /// </summary>
    private static void PaintFlare(Painter painter) =>
        painter.Circle(
            LightSize / 2,
            LightSize / 2,
            LightSize / 2,
            Brush.Radial(Color.White, Color.White.Fade(0.55f), Color.White.Fade(0.16f), Color.White.Fade(0))
        );
}
