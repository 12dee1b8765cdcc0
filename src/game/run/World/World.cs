using System.Numerics;

namespace Talvo.Track;

/// <summary>The track around the runner. It grows ahead of him and goes behind him.</summary>
public interface World
{
    int RoadsBehindOfCharacter { get; set; }
    int RoadsInFrontOfCharacter { get; set; }

    /// <summary>To be called whenever the runner has come to another road.</summary>
    /// <param name="characterAt">The road.</param>
    /// <param name="distanceTakenToRoad">How far he had run where it begins.</param>
    void RefreshRoads(Road characterAt, float distanceTakenToRoad);

    /// <summary>Null until the runner has left the first road.</summary>
    Road? GetCurrentRoad();

    /// <summary>The road with which the track began; null before there is a track.</summary>
    Road? GetFirstRoad();

    /// <summary>Where that road lay, also when it is gone.</summary>
    SimpleTransform GetFirstRoadTransform();

    /// <summary>Goes on with another kind of track from the next road on.</summary>
    void ChangeEnvironment(WorldPartType gameMode);
    void Clear();

    /// <summary>Lays the track anew and goes on where the present kind of track ends.</summary>
    Road EndSubEnvironment();

    /// <summary>Lays the track anew and gives its first road.</summary>
    /// <param name="gameMode">Another kind of track, or null to go on.</param>
    /// <param name="cleanLaneObjectsAtRange">So near to the start nothing stands on the first road.</param>
    Road SpawnStart(Vector3 position, Quaternion rotation, WorldPartType? gameMode, float cleanLaneObjectsAtRange);
}
