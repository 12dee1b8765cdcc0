/*
 * Paints the screen kit into one sheet, cuts it into sprites and hands them out by name. The
 * constructor gathers the parts of all groups, gets the painted sheet through the cache and fills
 * a dictionary; the icons come from an atlas of their own. After that the members only look
 * sprites up. The names written here must match those the parts were painted under: a wrong one
 * throws when its property is first read, not when the object is built.
 */
using Talvo.Art.Screen.Icons;
using Talvo.Art.Screen.Parts;

namespace Talvo.Art.Screen;

/// <summary>The sprites shared by all views: nine-slice frames and icons.</summary>
public sealed class ScreenParts
{
    /// <summary>Width of a card's frame.</summary>
    public const float CardFrame = CardParts.Frame;

    /// <summary>A ribbon of another height is scaled uniformly, including its tails.</summary>
    public const float RibbonHeight = FrameParts.RibbonHeight;

    /// <summary>One texel per pixel in a window 1920 pixels high.</summary>
    private const float PixelsPerUnit = 1920 / 2436f;
    private const int SheetWidth = 2048;
    /// <summary>
    /// Raise this when a part is painted differently but keeps its name, size and overhang, since
    /// the text given to the cache holds nothing else about it.
    /// </summary>
    private const int Version = 6;

    private readonly Dictionary<string, PartSprite> _parts;
    private readonly Dictionary<ScreenIcon, PartSprite> _icons;

    public ScreenParts()
    {
        ScreenPart[] parts =
        [
            .. PanelParts.All,
            .. ButtonParts.All,
            .. CardParts.All,
            .. BarParts.All,
            .. FrameParts.All,
            .. RingParts.All,
        ];
        var sheet = new PartSheet(SheetWidth, PixelsPerUnit, parts);
        // One line for each part, such as "card light 200 200 0", so that adding, resizing or
        // reordering parts asks the cache for another sheet.
        var places = string.Join('\n', parts.Select(part => $"{part.Name} {part.Width} {part.Height} {part.Overhang}"));
        var painted = ArtCache.Get("screen/parts", Version, places, sheet.Paint);
        _parts = sheet.Cut(Texture.FromFile("screen/parts", painted, hasMipMaps: false));

        Icons = IconSheet.Picture();
        // Goes through the enum itself, so a new icon gets its entry without a change here.
        _icons = Enum.GetValues<ScreenIcon>().ToDictionary(icon => icon, icon => IconSheet.Cut(Icons, icon));
    }

    /// <summary>The icon atlas in enum order, as text labels index it.</summary>
    public Texture Icons { get; }

    public PartSprite Panel => _parts["panel"];
    public PartSprite PanelGleam => _parts["gleam"];
    public PartSprite Well => _parts["well"];
    public PartSprite Ribbon => _parts["ribbon"];
    public PartSprite Shield => _parts["shield"];
    public PartSprite TabBar => _parts["tab bar"];
    public PartSprite OpenTab => _parts["open tab"];

    /// <summary>This sprite and the next four are white, for tinting.</summary>
    public PartSprite White => _parts["white"];
    public PartSprite Plate => _parts["plate"];
    public PartSprite Fade => _parts["fade"];
    public PartSprite Glow => _parts["glow"];
    public PartSprite Rays => _parts["rays"];

    public PartSprite CardLight => _parts["card light"];
    public PartSprite CardFoot => _parts["card foot"];
    public PartSprite CardVeil => _parts["card veil"];

    public PartSprite Pill => _parts["pill"];
    public PartSprite Plus => _parts["plus"];
    public PartSprite Badge => _parts["badge"];
    public PartSprite Dot => _parts["dot"];
    public PartSprite BrightDot => _parts["bright dot"];

    public PartSprite Multiplier => _parts["multiplier"];
    public PartSprite Gadget => _parts["gadget"];
    public PartSprite GadgetCharge => _parts["gadget charge"];
    public PartSprite Clock => _parts["clock"];
    public PartSprite ClockCharge => _parts["clock charge"];

    public PartSprite Icon(ScreenIcon icon) => _icons[icon];

    /// <summary>
    /// The name comes from the same method that named the part for painting, so the two cannot
    /// drift apart.
    /// </summary>
    public PartSprite Card(CardRarity rarity) => _parts[CardParts.Name(rarity)];

    /// <summary>
    /// Accepts heights that were not painted and returns the sprite of the closest one, which the
    /// caller may have to scale.
    /// </summary>
    public PartSprite Button(ButtonColor color, float height, bool isPressed = false) =>
        _parts[ButtonParts.WideName(color, Nearest(ButtonParts.Heights, height), isPressed)];

    /// <summary>Only blue and red are available.</summary>
    public PartSprite RoundButton(ButtonColor color, bool isPressed = false) => _parts[ButtonParts.RoundName(color, isPressed)];

    public PartSprite SquareButton(float size, bool isPressed = false) =>
        _parts[ButtonParts.SquareName(Nearest(ButtonParts.Sizes, size), isPressed)];

    /// <summary>
    /// Chooses from the same heights as Bar, so a trough and a bar asked for with one height belong
    /// together.
    /// </summary>
    public PartSprite Trough(float height) => _parts[BarParts.TroughName(Nearest(BarParts.Heights, height))];

    public PartSprite Bar(BarColor color, float height) => _parts[BarParts.FillName(color, Nearest(BarParts.Heights, height))];

    /// <summary>
    /// On a tie the size listed first wins: for 90 between 80 and 100, in that order, it is 80. An
    /// empty list throws.
    /// </summary>
    private static int Nearest(int[] painted, float wanted) => painted.MinBy(size => MathF.Abs(size - wanted));
}
