/*
 * Lookup table of four opaque colours, so a valid index lies between 0 and 3.
 */
using Stage;

namespace Talvo.GUI;

public static class RarityColors
{
    /// <summary>Indexed by rarity.</summary>
    public static readonly Color[] colors =
    [
        new(0, 0, 0, 1),
        new(1, 1, 1, 1),
        new(0, 212 / 255f, 93 / 255f, 1),
        new(197 / 255f, 27 / 255f, 156 / 255f, 1),
    ];
}
