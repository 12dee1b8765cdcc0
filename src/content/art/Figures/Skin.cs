/*
 * Holds joints with shares that add up to 1. A skin starts as a plain joint number, converted to
 * that joint with share 1, and Blend mixes two of them; a default value has no array and can't be
 * used.
 */
namespace Talvo.Art.Figures;

/// <summary>The bone weights of one vertex, for at most four joints.</summary>
public readonly struct Skin
{
    private const int Most = 4;
    private readonly (int Joint, float Share)[] _shares;

    private Skin((int, float)[] shares) => _shares = shares;

    public IReadOnlyList<(int Joint, float Share)> Shares => _shares;

    public static implicit operator Skin(int joint) => new([(joint, 1)]);

    /// <summary>Interpolates the weights and keeps the four largest.</summary>
    public static Skin Blend(Skin from, Skin to, float share)
    {
        if (share <= 0)
            return from;
        if (share >= 1)
            return to;
        var mixed = from
            ._shares.Select(part => (part.Joint, Share: part.Share * (1 - share)))
            .Concat(to._shares.Select(part => (part.Joint, Share: part.Share * share)))
            .GroupBy(part => part.Joint, (joint, parts) => (Joint: joint, Share: parts.Sum(part => part.Share)))
            .OrderByDescending(part => part.Share)
            .Take(Most)
            .ToArray();
        // Dropping joints loses weight, so the rest is scaled back to 1: of 0.4, 0.3, 0.15, 0.1
        // and 0.05 the last goes, and 0.4 becomes 0.4 / 0.95, about 0.42.
        var sum = mixed.Sum(part => part.Share);
        return new([.. mixed.Select(part => (part.Joint, part.Share / sum))]);
    }

    /// <summary>0 for identical weights, 1 for no joint in common.</summary>
    public float DifferenceFrom(Skin other)
    {
        // Adds up the smaller share of each common joint: 0.75 and 0.25 on joints 1 and 2 against
        // 1 on joint 2 share 0.25, so the difference is 0.75.
        var common = 0f;
        foreach (var (joint, share) in _shares)
        foreach (var (otherJoint, otherShare) in other._shares)
            if (joint == otherJoint)
                common += MathF.Min(share, otherShare);
        return 1 - common;
    }
}
