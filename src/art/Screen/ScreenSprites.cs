/*
 * Loads the shared GUI sprites when constructed and looks them up by enum value, colour or size.
 * Parts and illustrations each come from a SpriteAtlas, whose layout cuts the sprites out of a
 * texture obtained through the art cache. Lookups build the name under which a recipe was
 * registered, so recipe names and lookup names must agree. Controls are painted in a few sizes
 * only, and requests are answered with the nearest.
 */
using Talvo.Art.Screen.Icons;
using Talvo.Art.Screen.Illustrations;
using Talvo.Art.Screen.Sprites;

namespace Talvo.Art.Screen;

/// <summary>The sprites shared by all views: nine-slice frames, icons and illustrations.</summary>
public sealed class ScreenSprites
{
    /// <summary>Width of a card's frame.</summary>
    public const float CardFrame = CardSprites.Frame;

    /// <summary>A ribbon of another height is scaled uniformly, including its tails.</summary>
    public const float RibbonHeight = FrameSprites.RibbonHeight;

    /// <summary>
    /// SpriteAtlas uses this factor both to paint and to create sprites, so the two stay in step.
    /// </summary>
    internal const float PixelsPerUnit = ScreenTexture.ScreenHeight / 2436f;
    private const int AtlasWidth = 2048;

    /// <summary>
    /// The atlas is laid out here for the regions and again inside the lambda for painting. Both
    /// must give the same layout, so the recipes have to be the same, in the same order, at each
    /// call.
    /// </summary>
    private readonly Dictionary<string, PaddedSprite> _parts = PartAtlas()
        .CreateSprites(Texture.FromFile("screen/parts", ArtCache.Get("screen/parts", () => PartAtlas().Paint()), hasMipMaps: false));
    private readonly Dictionary<string, PaddedSprite> _illustrations = IllustrationAtlas()
        .CreateSprites(ScreenTexture.Paint("screen/illustrations", () => IllustrationAtlas().Paint()));
    private readonly Dictionary<ScreenIcon, PaddedSprite> _icons;

    /// <summary>
    /// Icons is assigned by its initializer, which runs before this body. A field initializer could
    /// not refer to it.
    /// </summary>
    public ScreenSprites() => _icons = Enum.GetValues<ScreenIcon>().ToDictionary(icon => icon, icon => IconAtlas.CreateSprite(Icons, icon));

    /// <summary>The icon atlas in enum order, as text labels index it.</summary>
    public Texture Icons { get; } = IconAtlas.CreateTexture();

    public Texture WindowIcon { get; } = ScreenTexture.Paint("screen/window-icon", PaintWindowIcon);

    /// <summary>
    /// The enum member's name is the key. A member without a recipe of that name compiles, but
    /// throws a KeyNotFoundException here.
    /// </summary>
    public PaddedSprite this[ScreenSprite sprite] => _parts[$"{sprite}"];

    public PaddedSprite this[ScreenIllustration illustration] => _illustrations[$"{illustration}"];

    public PaddedSprite Icon(ScreenIcon icon) => _icons[icon];

    public PaddedSprite Card(CardRarity rarity) => _parts[CardSprites.Name(rarity)];

    /// <summary>
    /// The sprite may be painted for another height than the requested one, so the caller still has
    /// to size it.
    /// </summary>
    public PaddedSprite Button(ButtonColor color, float height, bool isPressed = false) =>
        _parts[ButtonSprites.WideName(color, Nearest(ButtonSprites.Heights, height), isPressed)];

    /// <summary>Only blue and red are available.</summary>
    public PaddedSprite RoundButton(ButtonColor color, bool isPressed = false) => _parts[ButtonSprites.RoundName(color, isPressed)];

    public PaddedSprite SquareButton(float size, bool isPressed = false) =>
        _parts[ButtonSprites.SquareName(Nearest(ButtonSprites.Sizes, size), isPressed)];

    public PaddedSprite Trough(float height) => _parts[BarSprites.TroughName(Nearest(BarSprites.Heights, height))];

    /// <summary>
    /// Picks from the same heights as Trough, so equal requests give a matching pair.
    /// </summary>
    public PaddedSprite Bar(BarColor color, float height) => _parts[BarSprites.FillName(color, Nearest(BarSprites.Heights, height))];

    /// <summary>
    /// Names must be unique across all these lists, as they end up as keys of one dictionary.
    /// </summary>
    private static SpriteAtlas PartAtlas() =>
        new(
            AtlasWidth,
            [
                .. PanelSprites.All,
                .. ButtonSprites.All,
                .. CardSprites.All,
                .. BarSprites.All,
                .. FrameSprites.All,
                .. RingSprites.All,
                .. HudSprites.All,
                .. PaperSprites.All,
                .. ControlSprites.All,
                .. AwardSprites.All,
            ]
        );

    private static SpriteAtlas IllustrationAtlas() => new(AtlasWidth, IllustrationRecipes.All);

    private static byte[] PaintWindowIcon()
    {
        const int size = 256;
        using var painter = new Painter(size, size);
        // The seal is drawn in a 100 by 100 box, which a factor of 2.56 stretches over the icon.
        painter.Canvas.Scale(size / 100f);
        AgencyIllustrations.Seal(painter);
        return painter.ToPng();
    }

    /// <summary>
    /// On a tie the size listed first wins: for 40 and 60, a wanted 50 gives 40. An empty array
    /// throws.
    /// </summary>
    private static int Nearest(int[] painted, float wanted) => painted.MinBy(size => MathF.Abs(size - wanted));
}
