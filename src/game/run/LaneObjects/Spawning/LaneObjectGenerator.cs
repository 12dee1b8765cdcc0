namespace Talvo.Track;

/// <summary>Spawns lane objects on the track.</summary>
public interface LaneObjectGenerator
{
    /// <summary>Schedules a scheme's lane objects on a road.</summary>
    /// <param name="segmentGuid">Shared by all roads of one segment.</param>
    /// <param name="distance">Run distance at the start of the road.</param>
    /// <param name="cleanStartSection">True for the run's first road, which is kept empty within <paramref
    /// name="cleanstartRange"/>.</param>
    void SpawnObjects(
        Road road,
        LaneObjectScheme? scheme,
        string segmentGuid,
        float distance,
        bool cleanStartSection,
        float cleanstartRange
    );
    void DeSpawnAllObjects();

    /// <summary>Resets the moving obstacles after a revive.</summary>
    void ReviveReset();
}
