using Stage;

namespace Talvo.GameLogic;

/// <summary>The intro of a run.</summary>
public class CinematicData
{
    public Director? IntroAsset;

    /// <summary>Whether the intro introduces the environment: on the first visit, and until the tutorial run is completed.</summary>
    public bool IsCallout;

    public void CleanUpAssets() => IntroAsset = null;
}
