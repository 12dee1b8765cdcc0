/*
 * Keeps material colours in one place, each parsed from its hex string once, when the type is
 * initialised, so that later uses only read a static field.
 */
namespace Talvo.Art.Streets;

/// <summary>Colours of materials that all environments use.</summary>
public static class StreetColors
{
    public static readonly Color Iron = Color.Hex("2E4A5E");
    public static readonly Color PaleStone = Color.Hex("FFF4E6");
    public static readonly Color Gold = Color.Hex("FFC93F");
    public static readonly Color Lamplight = Color.Hex("FFE3B0");
    public static readonly Color Wood = Color.Hex("B9794E");
    public static readonly Color VehicleGlass = Color.Hex("35508E");
    public static readonly Color Tyre = Color.Hex("2A2350");
}
