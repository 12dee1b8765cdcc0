using Talvo.Art.Screen.Icons;
using Talvo.Art.Screen.Sprites;

namespace Talvo.Art.Screen;

/// <summary>The sprites shared by all views: nine-slice frames and icons.</summary>
public sealed class ScreenSprites
{
    /// <summary>Width of a card's frame.</summary>
    public const float CardFrame = CardSprites.Frame;

    /// <summary>A ribbon of another height is scaled uniformly, including its tails.</summary>
    public const float RibbonHeight = FrameSprites.RibbonHeight;

    /// <summary>One texel per pixel in a window 1920 pixels high.</summary>
    private const float PixelsPerUnit = 1920 / 2436f;
    private const int AtlasWidth = 2048;

    private readonly Dictionary<string, PaddedSprite> _parts;
    private readonly Dictionary<ScreenIcon, PaddedSprite> _icons;

    public ScreenSprites()
    {
        var painted = ArtCache.Get("screen/sprites", () => LayOutAtlas().Paint());
        _parts = LayOutAtlas().CreateSprites(Texture.FromFile("screen/parts", painted, hasMipMaps: false));

        Icons = IconAtlas.CreateTexture();
        _icons = Enum.GetValues<ScreenIcon>().ToDictionary(icon => icon, icon => IconAtlas.CreateSprite(Icons, icon));
    }

    /// <summary>The icon atlas in enum order, as text labels index it.</summary>
    public Texture Icons { get; }

    public PaddedSprite Panel => _parts["panel"];
    public PaddedSprite PanelGleam => _parts["gleam"];
    public PaddedSprite Well => _parts["well"];
    public PaddedSprite Ribbon => _parts["ribbon"];
    public PaddedSprite Shield => _parts["shield"];
    public PaddedSprite TabBar => _parts["tab bar"];
    public PaddedSprite OpenTab => _parts["open tab"];

    /// <summary>This sprite and the next four are white, for tinting.</summary>
    public PaddedSprite White => _parts["white"];
    public PaddedSprite Plate => _parts["plate"];
    public PaddedSprite Fade => _parts["fade"];
    public PaddedSprite Glow => _parts["glow"];
    public PaddedSprite Rays => _parts["rays"];

    public PaddedSprite CardLight => _parts["card light"];
    public PaddedSprite CardFoot => _parts["card foot"];
    public PaddedSprite CardVeil => _parts["card veil"];

    public PaddedSprite Pill => _parts["pill"];
    public PaddedSprite Plus => _parts["plus"];
    public PaddedSprite Badge => _parts["badge"];
    public PaddedSprite Dot => _parts["dot"];
    public PaddedSprite BrightDot => _parts["bright dot"];

    public PaddedSprite Multiplier => _parts["multiplier"];
    public PaddedSprite Gadget => _parts["gadget"];
    public PaddedSprite GadgetCharge => _parts["gadget charge"];
    public PaddedSprite Clock => _parts["clock"];
    public PaddedSprite ClockCharge => _parts["clock charge"];

    public PaddedSprite Icon(ScreenIcon icon) => _icons[icon];

    public PaddedSprite Card(CardRarity rarity) => _parts[CardSprites.Name(rarity)];

    public PaddedSprite Button(ButtonColor color, float height, bool isPressed = false) =>
        _parts[ButtonSprites.WideName(color, Nearest(ButtonSprites.Heights, height), isPressed)];

    /// <summary>Only blue and red are available.</summary>
    public PaddedSprite RoundButton(ButtonColor color, bool isPressed = false) => _parts[ButtonSprites.RoundName(color, isPressed)];

    public PaddedSprite SquareButton(float size, bool isPressed = false) =>
        _parts[ButtonSprites.SquareName(Nearest(ButtonSprites.Sizes, size), isPressed)];

    public PaddedSprite Trough(float height) => _parts[BarSprites.TroughName(Nearest(BarSprites.Heights, height))];

    public PaddedSprite Bar(BarColor color, float height) => _parts[BarSprites.FillName(color, Nearest(BarSprites.Heights, height))];

    private static SpriteAtlas LayOutAtlas() =>
        new(
            AtlasWidth,
            PixelsPerUnit,
            [.. PanelSprites.All, .. ButtonSprites.All, .. CardSprites.All, .. BarSprites.All, .. FrameSprites.All, .. RingSprites.All]
        );

    private static int Nearest(int[] painted, float wanted) => painted.MinBy(size => MathF.Abs(size - wanted));
}
