using System.Numerics;

namespace Talvo.Track;

/// <summary>Spawns and removes road pieces.</summary>
public interface RoadGenerator
{
    void AddFilter(RoadFilter filter);
    void ClearFilters();
    void RemoveFilter(RoadFilter filter);
    Road? Spawn(uint roadId, Vector3 position, Quaternion rotation);

    /// <summary>Attaches a road to the end of an existing one, or at a junction one road per lane connection.</summary>
    Road[] Attach(uint roadId, uint roadParent);
    void RemoveRoads(IReadOnlyList<uint> roadInstanceIds);

    /// <summary>Returns null if the road is not on the track.</summary>
    Road? GetRoad(uint instanceId);
    void Clear();
}
