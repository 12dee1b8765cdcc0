using Talvo.Data;

namespace Talvo.Track;

/// <summary>How a run keeps one kind of lane object.</summary>
public class LaneObjectSettings
{
    public int PoolSize;
    public LaneObjectSpawnDistance SpawnDistance;
}
