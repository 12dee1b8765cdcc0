namespace Talvo.AdvertisementCallback;

/// <summary>The reward for watching an ad.</summary>
public enum AdvertisementRewardType
{
    None = -1,
    CompleteLevel = 1,
    SendEndlessEventScore = 2,
    BuyFreeDailyDeal = 3,
    VideoRevive = 4,
}
