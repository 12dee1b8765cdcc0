namespace Talvo.Track;

/// <summary>The track around the runner. It grows ahead of him and goes behind him.</summary>
public interface World
{
    /// <summary>To be called whenever the runner has come to another road.</summary>
    /// <param name="characterAt">The road.</param>
    /// <param name="distanceTakenToRoad">How far he had run where it begins.</param>
    void RefreshRoads(Road characterAt, float distanceTakenToRoad);

    /// <summary>The road with which the track began; null before there is a track.</summary>
    Road? GetFirstRoad();
}
