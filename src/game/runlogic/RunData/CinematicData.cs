using Stage;

namespace Talvo.GameLogic;

/// <summary>How a run begins.</summary>
public class CinematicData
{
    public Director? IntroAsset;

    /// <summary>The player sees the place for the first time and is told where he is.</summary>
    public bool IsCallout;

    public void CleanUpAssets() => IntroAsset = null;
}
