/*
 * Gives the jungle's scenery one shared set of colours. Single colours are read by name, while the
 * arrays offer variants to pick from.
 */
namespace Talvo.Art.Jungle;

/// <summary>The jungle's palette.</summary>
public static class JungleColors
{
    public static readonly Color Stone = Color.Hex("E9DDBE");
    public static readonly Color DarkStone = Color.Hex("C4B088");
    public static readonly Color Coping = Color.Hex("EFE2C0");
    public static readonly Color Moss = Color.Hex("7FB04A");
    public static readonly Color Jade = Color.Hex("3FB7A8");
    public static readonly Color DarkJade = Color.Hex("1F7A7C");
    public static readonly Color Gold = Color.Hex("FFD36A");
    public static readonly Color Terracotta = Color.Hex("D8623E");
    public static readonly Color Fire = Color.Hex("FFB03A");
    public static readonly Color Bark = Color.Hex("A9805A");
    public static readonly Color Hemp = Color.Hex("E0BC7C");
    public static readonly Color Undergrowth = Color.Hex("468C42");

    public static readonly Color PinkCrown = Color.Hex("FF7CB8");
    public static readonly Color YellowCrown = Color.Hex("F4E04A");

    /// <summary>
    /// The order matters: the far set's crowns and the forest backdrop read index 2 directly,
    /// whereas PutCrown picks at random. Adding or removing an entry also changes which colours
    /// those picks yield.
    /// </summary>
    public static readonly Color[] Leaves = [Color.Hex("8CCB44"), Color.Hex("4FB050"), Color.Hex("2F9A62"), Color.Hex("6CBE3E")];
    public static readonly Color[] Blossoms = [Color.Hex("FF5E8A"), Color.Hex("FFB83A"), Color.Hex("FF7048")];
}
