using Talvo.Ads;

namespace Talvo.GUI;

/// <summary>Shows an ad and tells the player when there is none.</summary>
public class TalvoAdProvider
{
    /// <summary>Ends when the ad is over.</summary>
    /// <param name="placement">The place in the game that asks for it.</param>
    public Task<AdState> ShowAd(AdType type, string placement) => Task.FromResult(AdState.NoAdsAvailable);
}
