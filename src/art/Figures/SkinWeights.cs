/*
 * Holds the joints that move a vertex as shares that add up to 1. A value starts as one joint
 * through the implicit conversion, and Blend mixes two values into a new one; DifferenceFrom
 * relies on that sum.
 */
namespace Talvo.Art.Figures;

/// <summary>The bone weights of one vertex, for at most four joints.</summary>
public readonly struct SkinWeights
{
    private const int MaxJoints = 4;
    private readonly (int Joint, float Weight)[] _weights;

    private SkinWeights((int, float)[] weights) => _weights = weights;

    public IReadOnlyList<(int Joint, float Weight)> Weights => _weights;

    public static implicit operator SkinWeights(int joint) => new([(joint, 1)]);

    /// <summary>Interpolates the weights and keeps the four largest.</summary>
    public static SkinWeights Blend(SkinWeights from, SkinWeights to, float weight)
    {
        if (weight <= 0)
            return from;
        if (weight >= 1)
            return to;
        // Shares of the same joint are merged before the cut to four, so no joint appears twice.
        var mixed = from
            ._weights.Select(part => (part.Joint, Weight: part.Weight * (1 - weight)))
            .Concat(to._weights.Select(part => (part.Joint, Weight: part.Weight * weight)))
            .GroupBy(part => part.Joint, (joint, parts) => (Joint: joint, Weight: parts.Sum(part => part.Weight)))
            .OrderByDescending(part => part.Weight)
            .Take(MaxJoints)
            .ToArray();
        // Dropping a fifth joint loses weight, so the rest is scaled back to a sum of 1.
        var sum = mixed.Sum(part => part.Weight);
        return new([.. mixed.Select(part => (part.Joint, part.Weight / sum))]);
    }

    /// <summary>0 for identical weights, 1 for no joint in common.</summary>
    public float DifferenceFrom(SkinWeights other)
    {
        // Shares of 0.75 and 0.25 against a full share of the first joint have 0.75 in common, so
        // they differ by 0.25.
        var common = 0f;
        foreach (var (joint, weight) in _weights)
        foreach (var (otherJoint, otherWeight) in other._weights)
            if (joint == otherJoint)
                common += MathF.Min(weight, otherWeight);
        return 1 - common;
    }
}
