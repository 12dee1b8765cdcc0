namespace Talvo.Objectives;

/// <summary>Lets maps have objective keys as keys.</summary>
public sealed class ObjectiveKeysComparer : IEqualityComparer<ObjectiveKeys>
{
    public bool Equals(ObjectiveKeys x, ObjectiveKeys y) => x == y;

    public int GetHashCode(ObjectiveKeys key) => (int)key;
}
