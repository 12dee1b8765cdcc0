using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A spawned lane object and its pool.</summary>
/// <param name="Height">The world height at which the object was spawned.</param>
/// <param name="IsBehindFork">True if there was a fork between the runner and the object when the object was spawned.</param>
public readonly record struct LaneObjectWrapper(
    LaneObjectBase LaneObject,
    string Name,
    SharedPoolAccessor<LaneObjectBase> Pool,
    float Height,
    bool IsBehindFork
)
{
    public void DeSpawn() => Pool.DeSpawn(LaneObject);
}
