/*
 * Turns a button's colour into the four colours it is drawn with, given as hex strings that the
 * private constructor parses.
 */
namespace Talvo.Art.Screen;

/// <summary>A button's palette. The lip is the side visible below its face.</summary>
public readonly record struct ButtonPalette(Color Top, Color Bottom, Color Lip, Color Text)
{
    /// <summary>
    /// The last arm serves Disabled, but also catches any value without an arm, so a new
    /// ButtonColor looks disabled until it gets its own.
    /// </summary>
    public static ButtonPalette Of(ButtonColor color) =>
        color switch
        {
            ButtonColor.Gold => new("FFE45C", "FFAE1C", "C46A00", "3A1E00"),
            ButtonColor.Green => new("7BEB72", "22B558", "0D7A3C", "FFFFFF"),
            ButtonColor.Blue => new("6BB2FF", "2C6DF2", "1742A8", "FFFFFF"),
            ButtonColor.Violet => new("C592FF", "7A3CF0", "4A1CAE", "FFFFFF"),
            ButtonColor.Red => new("FF8078", "E5324A", "9E1230", "FFFFFF"),
            _ => new("8F9CC4", "66749F", "47537C", "D3DBF2"),
        };

    private ButtonPalette(string top, string bottom, string lip, string text)
        : this(Color.Hex(top), Color.Hex(bottom), Color.Hex(lip), Color.Hex(text)) { }
}
