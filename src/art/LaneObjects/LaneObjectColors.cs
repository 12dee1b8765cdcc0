namespace Talvo.Art.LaneObjects;

/// <summary>One colour per move, the same in all environments.</summary>
public static class LaneObjectColors
{
    public static readonly Color Jump = Color.Hex("FF8A1C");
    public static readonly Color JumpDark = Color.Hex("F2600C");
    public static readonly Color Slide = Color.Hex("8A4BFF");
    public static readonly Color SlideDark = Color.Hex("5E22DE");
    public static readonly Color Avoid = Color.Hex("F62E48");
    public static readonly Color Forward = Color.Hex("35E0F2");
    public static readonly Color ForwardDark = Color.Hex("1596E8");

    /// <summary>Colour of posts, feet and frames.</summary>
    public static readonly Color Steel = Color.Hex("3A4670");

    public static readonly Color PaleSteel = Color.Hex("8FA6DC");

    /// <summary>Frame colour of the orange signs, which gives them contrast with paving in warm colours.</summary>
    public static readonly Color SignBack = Color.Hex("1C2E66");
    public static readonly Color Shadow = Color.Hex("3A1850");
}
