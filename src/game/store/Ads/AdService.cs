using Korvat.Core;

namespace Talvo.Ads;

/// <summary>Ads of all networks. There is no network yet, and so no ad.</summary>
public class AdService : IService
{
    public void Initialize() { }

    public bool IsAdAvailable(AdType type, string? placement) => false;

    /// <summary>Asks the server for the reward of an ad that was watched to its end.</summary>
    public Task<bool> GetAdvertisementReward(string placement, AdvertisementRewardType type, long transactionLogId) =>
        Task.FromResult(false);
}
