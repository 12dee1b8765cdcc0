namespace Talvo.Track;

/// <summary>Puts lane objects on the track.</summary>
public interface LaneObjectGenerator
{
    /// <summary>Lays out a scheme on a road.</summary>
    /// <param name="segmentGuid">The same for all roads that were drawn together.</param>
    /// <param name="distance">How far the runner will have run where the road begins.</param>
    /// <param name="cleanStartSection">The run begins on this road: nothing stands within <paramref name="cleanstartRange"/>.</param>
    void SpawnObjects(
        Road road,
        LaneObjectScheme? scheme,
        string segmentGuid,
        float distance,
        bool cleanStartSection,
        float cleanstartRange
    );
    void DeSpawnAllObjects();

    /// <summary>To be called after a revive: what drives towards the runner begins anew.</summary>
    void ReviveReset();
}
