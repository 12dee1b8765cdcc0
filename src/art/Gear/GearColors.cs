/*
 * Holds the metal, grip and gold colours in one place, so that a change recolours the gadgets
 * together.
 */
namespace Talvo.Art.Gear;

/// <summary>Colours shared by all gadgets.</summary>
internal static class GearColors
{
    public static readonly Color Steel = Color.Hex("C9D8FA");
    public static readonly Color DarkSteel = Color.Hex("6F8ACD");
    public static readonly Color Grip = Color.Hex("3A4470");
    public static readonly Color Gold = Color.Hex("FFC93A");
}
