using System.Numerics;

namespace Talvo.Track;

/// <summary>The track around the runner. Roads are added ahead and removed behind.</summary>
public interface World
{
    int RoadsBehindOfCharacter { get; set; }
    int RoadsInFrontOfCharacter { get; set; }

    /// <summary>Call when the runner enters a road.</summary>
    /// <param name="characterAt">The road entered.</param>
    /// <param name="distanceTakenToRoad">Run distance at the start of that road.</param>
    void RefreshRoads(Road characterAt, float distanceTakenToRoad);

    /// <summary>Null until the runner has left the first road.</summary>
    Road? GetCurrentRoad();

    /// <summary>The track's first road; null before the track is built.</summary>
    Road? GetFirstRoad();

    /// <summary>The first road's pose, still valid after that road is removed.</summary>
    SimpleTransform GetFirstRoadTransform();

    /// <summary>Switches to another world part, starting with the next road spawned.</summary>
    void ChangeEnvironment(WorldPartType gameMode);
    void Clear();

    /// <summary>Rebuilds the track, continuing with the end of the current world part.</summary>
    Road EndSubEnvironment();

    /// <summary>Rebuilds the track and returns its first road.</summary>
    /// <param name="gameMode">The world part type to switch to, or null to continue.</param>
    /// <param name="cleanLaneObjectsAtRange">Radius around the start that is kept free of lane objects.</param>
    Road SpawnStart(Vector3 position, Quaternion rotation, WorldPartType? gameMode, float cleanLaneObjectsAtRange);
}
