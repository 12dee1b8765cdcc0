/*
 * Checks a response against what the client expects, whichever endpoint it comes from. Check looks
 * at the status, the server time and the error code, then looks up each key in Reserved, which
 * names the endpoints that may send it. The smaller lists group endpoints with the same rights and
 * are merged into Reserved. They have to stay above it, because static fields are initialized in
 * the order of the text and a list further down would still be null.
 */
using System.Net;

namespace Talvo.Server.Tests;

/// <summary>The rules that the client relies on in every response.</summary>
internal static class ResponseContract
{
    /// <summary>
    /// Endpoints that share the right to send the player's progress, from items to levels.
    /// </summary>
    private static readonly string[] Progress = ["account/get_user_progress", "account/refresh_crit_data"];

    /// <summary>
    /// Endpoints that may report gains under "irewards". They may also send "i" and "pre", so an
    /// endpoint added here gets all three.
    /// </summary>
    private static readonly string[] Gains =
    [
        "account/level_up",
        "advertisement/advertisement_reward",
        "dl/view",
        "dlr/get",
        "endless_event/get_reward",
        "endless_event/send_score",
        "episode/ar",
        "episode/claim_reward",
        "episode/complete_level",
        "inventory/buy_daily_deal",
        "inventory/buy_item",
        "inventory/buy_special_offer",
        "messages/claim_attachments",
        "obj/claim_achievement",
        "obj/claim_daily_task_reward",
        "purchase/update",
    ];

    /// <summary>Endpoints that can advance an objective outside runs.</summary>
    private static readonly string[] Counted =
    [
        "advertisement/advertisement_reward",
        "episode/ar",
        "inventory/buy_and_use_item",
        "inventory/buy_daily_deal",
        "inventory/buy_item",
        "inventory/buy_special_offer",
    ];

    /// <summary>
    /// These are in Gains as well; this list adds the right to "trlogid", "dt" and "ach".
    /// </summary>
    private static readonly string[] Runs = ["episode/complete_level", "endless_event/send_score"];
    private static readonly string[] Deals = ["account/get_user_progress", "inventory/get_daily_deals"];
    /// <summary>
    /// These may send items and the levels of characters, but not "irewards", because they are not
    /// in Gains.
    /// </summary>
    private static readonly string[] Agents = ["inventory/buy_character", "inventory/upgrade_item"];

    /// <summary>
    /// Keys that the client reads from any response, with the endpoints allowed to send them. Elsewhere they would change the player's data
    /// unexpectedly.
    /// </summary>
    private static readonly Dictionary<string, string[]> Reserved = new()
    {
        ["guid"] = ["account/register", "account/login"],
        ["tkn"] = ["account/register", "account/login"],
        ["uid"] = ["account/register", "account/login"],
        ["filePath"] = ["account/login"],
        ["s"] = ["account/login"],
        ["balanceId"] = ["account/login"],
        ["a"] = ["account/login"],
        ["jd"] = ["account/login"],
        ["buildnumber"] = ["get_client_configuration"],
        ["i"] = [.. Progress, .. Gains, .. Agents, "energy/use_ep", "inventory/buy_and_use_item"],
        ["irewards"] = Gains,
        ["trlogid"] = [.. Runs, "inventory/buy_daily_deal"],
        ["p"] = [.. Progress, "episode/complete_level"],
        ["set"] = ["account/get_user_progress"],
        ["character_levels"] = [.. Progress, .. Agents],
        ["character_ablities"] = [.. Progress, .. Agents],
        ["n"] = ["account/get_user_progress", "n/get"],
        ["name"] = ["account/login", "account/get_user_progress", "n/get"],
        ["age"] = ["account/login", "account/get_user_progress"],
        ["xpLevel"] = [.. Progress, "account/level_up"],
        ["pre"] = [.. Progress, .. Gains],
        ["deals"] = Deals,
        ["purchased_deals"] = Deals,
        ["dt"] = [.. Progress, .. Runs, .. Agents, .. Counted],
        ["ach"] = [.. Progress, .. Runs, .. Agents, .. Counted],
        ["autorun"] = ["episode/ar"],
        ["iss"] = ["account/social_logout"],
        ["f"] = ["pn/r"],
        ["cdt"] = [],
        ["ca"] = [],
        ["isAbTest"] = [],
        ["playTimeMinutes"] = [],
        ["ouid"] = [],
        ["oguid"] = [],
    };

    /// <summary>
    /// Looks only at the keys of the outermost object. A key that is not in Reserved is allowed
    /// everywhere, and one with an empty list nowhere: "xpLevel" from energy/use_ep fails, "i" from
    /// there passes, and "cdt" fails from any endpoint.
    /// </summary>
    public static void Check(string endpoint, HttpStatusCode status, JObject response)
    {
        Assert.Contains(
            status,
            new[] { HttpStatusCode.OK, HttpStatusCode.BadRequest, HttpStatusCode.InternalServerError, HttpStatusCode.ServiceUnavailable }
        );
        // Applies to refusals and failures too, not just to successful responses.
        Assert.Equal(JValueType.String, response["servertime"].ValueType);
        // Works in both directions: a success must not contain an error code, and any other status
        // must have one.
        Assert.Equal(status == HttpStatusCode.OK, !response.ContainsKey("errorcode"));
        foreach (var key in response.Keys)
            Assert.True(
                !Reserved.TryGetValue(key, out var endpoints) || endpoints.Contains(endpoint),
                $"The response of {endpoint} must not contain \"{key}\"."
            );
    }
}
