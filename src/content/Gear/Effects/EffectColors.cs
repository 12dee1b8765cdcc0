using Talvo.Art;

namespace Talvo.Content.Gear.Effects;

/// <summary>The colour palette of the effects.</summary>
internal static class EffectColors
{
    public static readonly Color Ice = Color.Hex("E6F6FF");
    public static readonly Color Frost = Color.Hex("8CCBFF");
    public static readonly Color Air = Color.Hex("A8F8FF");
    public static readonly Color Foam = Color.Hex("E9FFFA");
    public static readonly Color Gold = Color.Hex("FFD24A");
    public static readonly Color Dust = Color.Hex("FFF3E0");
    public static readonly Color Soot = Color.Hex("5A4C70");

    /// <summary>Gradient from the base of a flame to its smoke.</summary>
    public static readonly Color[] Fire =
    [
        Color.Hex("FFF6C8"),
        Color.Hex("FFB52E"),
        Color.Hex("FF5A1E").Fade(0.8f),
        Color.Hex("7A2E4A").Fade(0),
    ];
}
