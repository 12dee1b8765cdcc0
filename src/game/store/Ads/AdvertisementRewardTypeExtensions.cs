/*
 * Translates between reward types and the server endpoints they belong to, in both directions. The
 * two switches mirror each other for three types and must change together: CompleteLevel becomes
 * COMPLETE_LEVEL and back again.
 */
using Talvo.Definitions;

namespace Talvo.AdvertisementCallback;

public static class AdvertisementRewardTypeExtensions
{
    /// <summary>The endpoint whose transactions offer this type of reward.</summary>
    public static string ToEndpointName(this AdvertisementRewardType type) =>
        type switch
        {
            AdvertisementRewardType.CompleteLevel => ServerEndpoints.COMPLETE_LEVEL,
            AdvertisementRewardType.SendEndlessEventScore => ServerEndpoints.ENDLESS_EVENT_SEND_SCORE,
            AdvertisementRewardType.BuyFreeDailyDeal => ServerEndpoints.BUY_DAILY_DEAL,
            _ => "Unknown endpoint",
        };
}

public static class StringExtension
{
    /// <summary>
    /// Throws for null and for any other endpoint. VideoRevive and None can't make the round trip,
    /// as their name is "Unknown endpoint".
    /// </summary>
    public static AdvertisementRewardType AdvertisementRewardTypeFromEndpointName(this string? endpoint) =>
        endpoint switch
        {
            ServerEndpoints.COMPLETE_LEVEL => AdvertisementRewardType.CompleteLevel,
            ServerEndpoints.ENDLESS_EVENT_SEND_SCORE => AdvertisementRewardType.SendEndlessEventScore,
            ServerEndpoints.BUY_DAILY_DEAL => AdvertisementRewardType.BuyFreeDailyDeal,
            _ => throw new ArgumentException("Unknown endpoint."),
        };
}
