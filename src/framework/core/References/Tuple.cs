namespace Korvat.Utils;

/// <summary>A pair with value equality.</summary>
public readonly struct Tuple<T, U>(T a, U b) : IEquatable<Tuple<T, U>>
{
    public T Item1 { get; } = a;

    public U Item2 { get; } = b;

    public bool Equals(Tuple<T, U> other) =>
        EqualityComparer<T>.Default.Equals(Item1, other.Item1) && EqualityComparer<U>.Default.Equals(Item2, other.Item2);

    public override bool Equals(object? other) => other is Tuple<T, U> tuple && Equals(tuple);

    public override int GetHashCode() => (Item1?.GetHashCode() ?? 0) ^ ((Item2?.GetHashCode() ?? 0) << 2);

    public static bool operator ==(Tuple<T, U> one, Tuple<T, U> other) => one.Equals(other);

    public static bool operator !=(Tuple<T, U> one, Tuple<T, U> other) => !one.Equals(other);
}
