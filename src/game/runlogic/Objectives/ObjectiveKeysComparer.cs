/*
 * Compares keys by enum value and hashes them by their integer value.
 */
namespace Talvo.Objectives;

public sealed class ObjectiveKeysComparer : IEqualityComparer<ObjectiveKeys>
{
    public bool Equals(ObjectiveKeys x, ObjectiveKeys y) => x == y;

    public int GetHashCode(ObjectiveKeys key) => (int)key;
}
