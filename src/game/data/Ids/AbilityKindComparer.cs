namespace Talvo.Definitions;

/// <summary>Lets maps have ability kinds as keys.</summary>
public sealed class AbilityKindComparer : IEqualityComparer<AbilityKind>
{
    public bool Equals(AbilityKind x, AbilityKind y) => x == y;

    public int GetHashCode(AbilityKind kind) => (int)kind;
}
