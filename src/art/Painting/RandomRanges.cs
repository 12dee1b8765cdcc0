/*
 * Maps one random draw linearly onto a range, or onto an index of a span, which must not be empty.
 */
namespace Talvo.Art.Painting;

public static class RandomRanges
{
    public static float Between(this Random random, float low, float high) => low + (high - low) * random.NextSingle();

    public static T Pick<T>(this Random random, ReadOnlySpan<T> choices) => choices[random.Next(choices.Length)];
}
