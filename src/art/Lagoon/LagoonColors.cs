/*
 * Holds the fixed colours that the lagoon's painters and meshes share. The position of a style in
 * Houses is the house number from which LagoonAtlas derives texture cells, window shape and random
 * seed, so reordering changes the houses. The atlas has two rows of four cells for upper floors; a
 * ninth style would land on the shops.
 */
using Talvo.Art.Painting.Facades;

namespace Talvo.Art.Lagoon;

/// <summary>The lagoon city's palette.</summary>
public static class LagoonColors
{
    public static readonly Color Trim = Color.Hex("FFF3E2");
    public static readonly Color Clay = Color.Hex("D9774E");
    public static readonly Color PaintedWood = Color.Hex("2F8C9A");
    public static readonly Color Gilding = Color.Hex("F2BE55");
    public static readonly Color DarkGilding = Color.Hex("B9782F");

    /// <summary>One style per facade in the atlas.</summary>
    public static readonly FacadeStyle[] Houses =
    [
        new(Color.Hex("EE7F63"), Color.Hex("FFF0D8"), Color.Hex("2E8C86")),
        new(Color.Hex("F7B548"), Color.Hex("FFF3DE"), Color.Hex("3F8F5C")),
        new(Color.Hex("F9DDAE"), Color.Hex("FFFFFF"), Color.Hex("3C78BC")),
        new(Color.Hex("D8604A"), Color.Hex("FFEBD0"), Color.Hex("2F6F66")),
        new(Color.Hex("F3A190"), Color.Hex("FFFFFF"), Color.Hex("2F8C9A")),
        new(Color.Hex("FFCB6B"), Color.Hex("FFF6E6"), Color.Hex("B34A52")),
        new(Color.Hex("E9A0A8"), Color.Hex("FFF4E4"), Color.Hex("47679E")),
        new(Color.Hex("F4C99A"), Color.Hex("FFFFFF"), Color.Hex("3E8E7A")),
    ];
}
