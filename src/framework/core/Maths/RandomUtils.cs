namespace Korvat.Utils;

/// <summary>Random numbers from a generator that the caller owns and seeds. Integer ranges exclude the upper bound.</summary>
public static class RandomUtils
{
    public static float NextFloat(Random rand) => (float)rand.NextDouble();

    public static float Range(Random rand, float min, float max) => (float)((max - min) * rand.NextDouble() + min);

    public static int Range(Random rand, int min, int max) => rand.Next(min, max);

    /// <summary>Returns a number from 1 to <paramref name="sides"/>.</summary>
    public static int DieRoll(Random rand, int sides) => Range(rand, 0, sides) + 1;

    /// <summary>Never returns <paramref name="without"/>, unless it is the only value in the range.</summary>
    public static int Range(Random rand, int min, int max, int without)
    {
        if (without < min || without >= max || max - min == 1)
            return Range(rand, min, max);
        var drawn = Range(rand, min, max - 1);
        return drawn < without ? drawn : drawn + 1;
    }
}
