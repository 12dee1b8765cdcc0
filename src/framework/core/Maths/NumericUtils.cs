/*
 * Packs two signed integers into one of twice the width by zigzagging both to non-negative
 * numbers, pairing those, and folding the result back into the signed range.
 */
using System.Numerics;

namespace Korvat.Utils;

/// <summary>Pairing functions that map two integers to one unique integer.</summary>
public static class NumericUtils
{
    public static long HashInts(int a, int b)
    {
        // Unsigned arithmetic is needed: two int.MinValue inputs zigzag to 2^32 - 1 and pair to
        // exactly 2^64 - 1. The shift then makes the result fit a long.
        var paired = (long)(Pair((ulong)ZigZag(a), (ulong)ZigZag(b)) >> 1);
        // The sign replaces the bit lost in the shift. For (1, 2), Pair(2, 4) = 18 gives 9; for
        // (-1, 2), Pair(1, 4) = 17 gives 8, and the differing signs turn it into -9.
        return a < 0 == b < 0 ? paired : ~paired;
    }

    public static int HashShorts(short a, short b)
    {
        var paired = (int)(Pair((uint)ZigZag(a), (uint)ZigZag(b)) >> 1);
        return a < 0 == b < 0 ? paired : ~paired;
    }

    /// <summary>
    /// Order matters: Pair(2, 1) is 7 and Pair(1, 2) is 5.
    /// </summary>
    private static T Pair<T>(T one, T other)
        where T : IBinaryInteger<T> => one >= other ? one * one + one + other : one + other * other;

    /// <summary>Maps 0, -1, 1, -2, 2 to 0, 1, 2, 3, 4.</summary>
    private static long ZigZag(long number) => number >= 0 ? 2 * number : -2 * number - 1;
}
