using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A spawned lane object and its pool.</summary>
/// <param name="IsBehindFork">True if the object's road follows a fork that was still on the track when the road was added.</param>
public readonly record struct LaneObjectWrapper(
    LaneObjectBase LaneObject,
    string Name,
    SharedPoolAccessor<LaneObjectBase> Pool,
    bool IsBehindFork
)
{
    public void DeSpawn() => Pool.DeSpawn(LaneObject);
}
