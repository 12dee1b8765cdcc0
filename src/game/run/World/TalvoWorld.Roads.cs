using Korvat.Logging;

namespace Talvo.Track;

/// <content>Spawns roads ahead of the runner and removes those behind.</content>
public partial class TalvoWorld
{
    private void RemoveRoadsBehind(Road characterOn)
    {
        var ancestors = _worldHierarchy.GetParents(characterOn.InstanceId);
        if (ancestors.Count == 0)
            return;
        var behind = Math.Min(RoadsBehindOfCharacter, ancestors.Count);
        if (RoadsBehindOfCharacter < ancestors.Count)
            _roadGenerator.RemoveRoads(
                _worldHierarchy.RemoveSubTree(RoadsBehindOfCharacter == 0 ? characterOn.InstanceId : ancestors[RoadsBehindOfCharacter - 1])
            );

        // Removes the junction branches that the runner did not take.
        for (var i = 0; i < behind; i++)
            _roadGenerator.RemoveRoads(_worldHierarchy.RemoveSiblings(i == 0 ? characterOn.InstanceId : ancestors[i - 1]));
    }

    /// <summary>Spawns roads until the given number lie ahead of the runner. All branches get the same segments.</summary>
    private void UpdateFrontRoads(int RoadsFront, float distanceOfRoadCharacterOn)
    {
        var leaves = _worldHierarchy.GetLeaves();
        if (!TryMeasure(leaves, out var depth, out var reach))
        {
            Log.Error("WorldGenerator junction generation error.");
            return;
        }
        var distance = distanceOfRoadCharacterOn + reach;
        for (; depth < RoadsFront; depth++)
        {
            distance += AttachSegment(leaves, distance);
            leaves = _worldHierarchy.GetLeaves();
        }
    }

    /// <summary>
    /// Measures the number of roads ahead of the runner's road, and the track length from the start of that road. Returns false if the
    /// branches differ in depth.
    /// </summary>
    private bool TryMeasure(uint[] leaves, out int depth, out float reach)
    {
        (depth, reach) = (-1, 0);
        foreach (var leaf in leaves)
        {
            var roads = _roadOnCharacter is { } road
                ? _worldHierarchy.GetRoadsBetween(leaf, road.InstanceId)
                : _worldHierarchy.GetRoadsBetweenRootAnd(leaf);
            if (roads == null || (depth >= 0 && depth != roads.Count))
                return false;
            depth = roads.Count;
            reach = Math.Max(reach, roads.Sum(LengthOf) + LengthOf(leaf));
        }
        return depth >= 0;
    }

    /// <summary>Returns the length added to the track.</summary>
    private float AttachSegment(uint[] leaves, float distance)
    {
        var segment = GetSegment();
        var position = _navigator.GetCurrentMainPosition();
        var segmentGuid = Guid.NewGuid().ToString();
        var length = 0f;
        foreach (var leaf in leaves)
        {
            var roads = _roadGenerator.Attach(segment.RoadId, leaf);
            _worldHierarchy.AddNodes(roads.Select(road => road.InstanceId), leaf, position);
            foreach (var road in roads)
                SpawnObjects(road, segment, segmentGuid, distance);
            if (roads.Length > 0)
                length = roads[0].RoadLogicInstance.RoadLength;
        }
        Advance(segment, position);
        return length;
    }

    private float LengthOf(uint instanceId) => _roadGenerator.GetRoad(instanceId)?.RoadLogicInstance.RoadLength ?? 0;
}
