using Korvat.Core;

namespace Talvo.Ads;

/// <summary>Front end of all ad networks. No network is registered yet, so no ad is available.</summary>
public class AdService : IService
{
    public void Initialize() { }

    public bool IsAdAvailable(AdType type, string? placement) => false;

    /// <summary>Requests the reward for a fully watched ad.</summary>
    public Task<bool> GetAdvertisementReward(string placement, AdvertisementRewardType type, long transactionLogId) =>
        Task.FromResult(false);
}
