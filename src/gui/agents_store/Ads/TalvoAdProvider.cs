using Talvo.Ads;

namespace Talvo.GUI;

/// <summary>Shows an ad, or a message if none is available.</summary>
public class TalvoAdProvider
{
    /// <summary>Completes when the ad has ended.</summary>
    /// <param name="placement">The ad placement id.</param>
    public Task<AdState> ShowAd(AdType type, string placement) => Task.FromResult(AdState.NoAdsAvailable);
}
