namespace Talvo.Definitions;

/// <summary>Equality comparer for dictionaries keyed by ability kind.</summary>
public sealed class AbilityKindComparer : IEqualityComparer<AbilityKind>
{
    public bool Equals(AbilityKind x, AbilityKind y) => x == y;

    public int GetHashCode(AbilityKind kind) => (int)kind;
}
