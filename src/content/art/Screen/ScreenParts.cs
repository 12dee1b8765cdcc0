using Talvo.Art.Screen.Icons;
using Talvo.Art.Screen.Parts;

namespace Talvo.Art.Screen;

/// <summary>The painted parts of all screens: frames that may be stretched, and icons.</summary>
public sealed class ScreenParts
{
    /// <summary>One pixel a unit in a window 1920 high, and just half of one at 960.</summary>
    private const float PixelsPerUnit = 1920 / 2436f;
    private const int SheetWidth = 2048;
    private const int Version = 1;

    private readonly Dictionary<string, PartSprite> _parts;
    private readonly Dictionary<ScreenIcon, PartSprite> _icons;

    public ScreenParts()
    {
        ScreenPart[] parts = [.. PanelParts.All, .. ButtonParts.All, .. CardParts.All, .. BarParts.All, .. FrameParts.All, .. RingParts.All];
        var sheet = new PartSheet(SheetWidth, PixelsPerUnit, parts);
        var places = string.Join('\n', parts.Select(part => $"{part.Name} {part.Width} {part.Height} {part.Overhang}"));
        var painted = ArtCache.Get("screen/parts", Version, places, sheet.Paint);
        _parts = sheet.Cut(new(painted, SheetWidth, sheet.Height) { Name = "screen/parts" });

        Icons = IconSheet.Picture();
        _icons = Enum.GetValues<ScreenIcon>().ToDictionary(icon => icon, icon => IconSheet.Cut(Icons, icon));
    }

    /// <summary>All icons in the order of their names, as texts take them.</summary>
    public Texture Icons { get; }

    public PartSprite Panel => _parts["panel"];
    public PartSprite PanelGleam => _parts["gleam"];
    public PartSprite Well => _parts["well"];

    public PartSprite Icon(ScreenIcon icon) => _icons[icon];
}
