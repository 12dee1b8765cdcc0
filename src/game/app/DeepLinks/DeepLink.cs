/*
 * Copies the fields of the server's JSON record into typed properties at construction; only the
 * link text comes from the caller.
 */
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo;

/// <summary>The server's record of a resolved link or code.</summary>
public class DeepLink(string url, JObject json)
{
    /// <summary>
    /// These are constants because DeepLinkService matches Category against them in switch
    /// patterns, which accept only compile-time values.
    /// </summary>
    public const int CATEGORY_NAVIGATION = (int)DeeplinkCategory.Navigation;
    public const int CATEGORY_REWARD = (int)DeeplinkCategory.Reward;
    public const int CATEGORY_REFERRAL = (int)DeeplinkCategory.Referral;

    /// <summary>The link or code as it was sent.</summary>
    public string URL { get; set; } = url;
    public int ID { get; set; } = json[ServerFields.ID];
    public int Category { get; set; } = json[ServerFields.DEEPLINK_CATEGORY];
    public int Usage { get; set; } = json["u"];
    public string Title { get; set; } = json[ServerFields.TITLE].AsString();
    public string ShortMessage { get; set; } = json[ServerFields.DEEPLINK_MESSAGE].AsString();
    public long Ep1 { get; set; } = json["epl"];
    public string Eps { get; set; } = json["eps"].AsString();
    public string DynamicLink { get; set; } = json[ServerFields.DYNAMIC_LINK].AsString();
    public string Code { get; set; } = json[ServerFields.CODE].AsString();
    /// <summary>
    /// A record without a readable date gets the latest possible date, so it compares as later than
    /// any real one.
    /// </summary>
    public DateTime ShowDate { get; set; } = json["date"].AsDate() ?? DateTime.MaxValue;
}
