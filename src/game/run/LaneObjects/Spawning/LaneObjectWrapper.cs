using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A spawned lane object and its pool.</summary>
/// <param name="IsBehindFork">True if there was a fork between the runner and the object when the object was spawned.</param>
public readonly record struct LaneObjectWrapper(
    LaneObjectBase LaneObject,
    string Name,
    SharedPoolAccessor<LaneObjectBase> Pool,
    bool IsBehindFork
)
{
    public void DeSpawn() => Pool.DeSpawn(LaneObject);
}
