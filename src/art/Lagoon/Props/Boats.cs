/*
 * Each variant gives the colours of hull, inside and seats in that order, while the shape is the
 * same for all.
 */
namespace Talvo.Art.Lagoon.Props;

/// <summary>Colour variants of <see cref="Boat"/>.</summary>
public static class Boats
{
    public static readonly Boat Blue = new(Color.Hex("23305E"), Color.Hex("B5523F"), Color.Hex("FF6B57"));
    public static readonly Boat Teal = new(Color.Hex("1E8F92"), Color.Hex("D08A4E"), Color.Hex("FFE0A8"));
    public static readonly Boat White = new(Color.Hex("F4F1EA"), Color.Hex("C77A4A"), Color.Hex("3C78BC"));
}
