/*
 * Wraps a float in an immutable object whose equality is tolerant but whose ordering is exact. The
 * implicit conversions let plain numbers be passed where a Float is expected, at the cost of a new
 * object each time.
 */
namespace Korvat.Utils;

/// <summary>A boxed float that compares equal within <see cref="MathUtils.Epsilon"/>.</summary>
public sealed class Float(float f) : IComparable<Float>, IEquatable<Float>
{
    public readonly float f = f;

    public Float(int value)
        : this((float)value) { }

    public static implicit operator Float(float value) => new(value);

    public static implicit operator Float(int value) => new(value);

    /// <summary>
    /// Any instance sorts after null.
    /// </summary>
    public int CompareTo(Float? other) => other is null ? 1 : f.CompareTo(other.f);

    /// <summary>
    /// The bound of 0.0004 is exclusive: 1 equals 1.0003 but not 1.0005.
    /// </summary>
    public bool Equals(Float? other) => other is not null && MathUtils.Approximately(f, other.f, MathUtils.Epsilon);

    public override bool Equals(object? other) => Equals(other as Float);

    public override int GetHashCode() => f.GetHashCode();
}
