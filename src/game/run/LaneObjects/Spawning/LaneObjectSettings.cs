using Talvo.Data;

namespace Talvo.Track;

/// <summary>Pool and spawn settings of one kind of lane object.</summary>
public class LaneObjectSettings
{
    public int PoolSize;
    public LaneObjectSpawnDistance SpawnDistance;
}
