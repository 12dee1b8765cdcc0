using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A spawned lane object and its pool.</summary>
public readonly record struct LaneObjectWrapper(LaneObjectBase LaneObject, string Name, SharedPoolAccessor<LaneObjectBase> Pool)
{
    public void DeSpawn() => Pool.DeSpawn(LaneObject);
}
