using Stage;

namespace Talvo.GameLogic;

/// <summary>The intro of a run.</summary>
public class CinematicData
{
    public Director? IntroAsset;

    /// <summary>Whether the environment's name is announced, on the player's first visit.</summary>
    public bool IsCallout;

    public void CleanUpAssets() => IntroAsset = null;
}
