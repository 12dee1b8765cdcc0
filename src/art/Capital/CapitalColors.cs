/*
 * Holds the colours that the capital's models share, and the facade styles, whose position in the
 * array is the number by which a building asks for its facade.
 */
using Talvo.Art.Painting.Facades;

namespace Talvo.Art.Capital;

/// <summary>The capital's palette.</summary>
public static class CapitalColors
{
    public static readonly Color Stone = Color.Hex("FFF3E4");
    public static readonly Color Slate = Color.Hex("6E7FB6");
    public static readonly Color Banner = Color.Hex("3556C8");
    public static readonly Color Brick = Color.Hex("E07A5E");
    public static readonly Color Lawn = Color.Hex("7CB84E");
    public static readonly Color Hedge = Color.Hex("6DB356");
    public static readonly Color Bark = Color.Hex("7A4A48");
    public static readonly Color PoolFloor = Color.Hex("4F86D0");
    public static readonly Color Lamplight = Color.Hex("FFD490");
    /// <summary>
    /// The order matters: CapitalStreet.PutSailBoats picks entries 0 and 1 for its boats.
    /// </summary>
    public static readonly Color[] Tulips = [Color.Hex("FF5A6E"), Color.Hex("FFD14A"), Color.Hex("FF9CC4")];

    /// <summary>One style per facade in the atlas: four government buildings, then four townhouses.</summary>
    public static readonly FacadeStyle[] Facades =
    [
        Style(wall: "F6E8D8", accent: "7A2E3A"),
        Style(wall: "C9604C", accent: "3C4E86"),
        Style(wall: "EBCFA6", accent: "3C4E86"),
        Style(wall: "E2DCE8", accent: "7A2E3A"),
        Style(wall: "C9604C", accent: "2E4A5E"),
        Style(wall: "8FB4E0", accent: "2C3D78"),
        Style(wall: "F7D27E", accent: "2F7A66"),
        Style(wall: "9CD0B8", accent: "B34A52"),
    ];

    /// <summary>
    /// Only the wall and the accent, which becomes the shutter colour, differ between facades.
    /// Changing the trim or the glass here changes all eight styles.
    /// </summary>
    private static FacadeStyle Style(string wall, string accent) =>
        new(Color.Hex(wall), Trim: Color.Hex("FFFAF2"), Shutter: Color.Hex(accent)) { Glass = Color.Hex("4A5E9A") };
}
