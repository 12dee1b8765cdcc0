/*
 * Holds the colours that GUI painting shares, parsed from hex once when the class is first used;
 * ResultsDesk, for instance, takes its shadows, stitching and darkness from here.
 */
namespace Talvo.Art.Screen;

/// <summary>The GUI palette.</summary>
public static class ScreenColors
{
    /// <summary>
    /// The four ink shades get lighter as their number falls, from Ink9 to Ink6.
    /// </summary>
    public static readonly Color Ink9 = Color.Hex("0B1430");
    public static readonly Color Ink8 = Color.Hex("13204A");
    public static readonly Color Ink7 = Color.Hex("1C2E66");
    public static readonly Color Ink6 = Color.Hex("294187");
    public static readonly Color Line = Color.Hex("6C8BE8");
    public static readonly Color SecondText = Color.Hex("B7C7F5");
    public static readonly Color BodyText = Color.Hex("DCE5FF");
    public static readonly Color Gold = Color.Hex("FFCB3A");
    public static readonly Color Good = Color.Hex("7BEB72");

    /// <summary>For accents on paper.</summary>
    public static readonly Color StampRed = Color.Hex("C81E3C");

    /// <summary>The colour of drop shadows.</summary>
    public static readonly Color Shadow = Color.Hex("050A20");
}
