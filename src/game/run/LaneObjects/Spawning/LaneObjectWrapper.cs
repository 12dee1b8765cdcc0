using Talvo.Pools;

namespace Talvo.Track;

/// <summary>A lane object on the track, and where it goes back to.</summary>
public readonly record struct LaneObjectWrapper(LaneObjectBase LaneObject, string Name, SharedPoolAccessor<LaneObjectBase> Pool)
{
    public void DeSpawn() => Pool.DeSpawn(LaneObject);
}
