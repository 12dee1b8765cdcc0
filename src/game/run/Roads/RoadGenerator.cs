using System.Numerics;

namespace Talvo.Track;

/// <summary>Lays pieces of road on the track and takes them away.</summary>
public interface RoadGenerator
{
    void AddFilter(RoadFilter filter);
    void ClearFilters();
    void RemoveFilter(RoadFilter filter);
    Road? Spawn(uint roadId, Vector3 position, Quaternion rotation);

    /// <summary>Lays roads at the end of one that lies there already: one, or at a junction one for each lane connection.</summary>
    Road[] Attach(uint roadId, uint roadParent);
    void RemoveRoads(IReadOnlyList<uint> roadInstanceIds);

    /// <summary>Null for a road that does not lie on the track.</summary>
    Road? GetRoad(uint instanceId);
    void Clear();
}
