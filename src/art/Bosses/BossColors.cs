/*
 * Names the colours that the boss's meshes share; Red and Steel come from LaneObjectColors, so a
 * change there recolours the boss's gear too.
 */
using Talvo.Art.LaneObjects;

namespace Talvo.Art.Bosses;

/// <summary>The palette of the boss's gear.</summary>
public static class BossColors
{
    public static readonly Color Red = LaneObjectColors.Avoid;
    public static readonly Color White = Color.Hex("DCDEF6");
    public static readonly Color Gold = Color.Hex("FFC02A");
    public static readonly Color Steel = LaneObjectColors.Steel;
    public static readonly Color Ink = Color.Hex("191A3C");
    public static readonly Color Ray = Color.Hex("FF3CC8");
}
