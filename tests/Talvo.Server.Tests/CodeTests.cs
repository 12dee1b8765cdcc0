/*
 * Sends gift codes and invite links to "dl/view" and checks what they pay and how they are
 * refused. Both kinds travel in the same "url" field, which Code fills. A gift code comes from the
 * news, an invite link from "dl/refcode", and a successful view shows up as a gain of Diamonds.
 */
using System.Text.RegularExpressions;

namespace Talvo.Server.Tests;

public class CodeTests : ServerTest
{
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;

    [Fact]
    public async Task The_gift_code_from_the_news_pays_once_until_it_expires()
    {
        Assert.Contains((await Progress())["n"].AsArray(), article => article["b"].AsString().Contains("PIGEON"));
        var today = Clock.Now;

        // Spaces around the word and its case must not matter.
        var response = await Player.Send("dl/view", Code(" pigeon "));

        Assert.True(response.Gained(InventoryChangeType.DeeplinkAttachment, Diamonds) > 0);
        Assert.Equal((int)DeeplinkCategory.Reward, (int)response["dl"]["c"]);
        await AssertRefused(TalvoServerErrorCode.DeeplinkAlreadyViewed, "dl/view", Code("talvo://deeplink?code=Pigeon&from=mail"));
        await AssertRefused(TalvoServerErrorCode.InvalidDeeplink, "dl/view", Code("sparrow"));
        // The player has already used this code, so the answer also shows that expiry takes
        // precedence over an earlier view.
        Clock.Now = today.AddYears(80);
        await AssertRefused(TalvoServerErrorCode.DeeplinkExpired, "dl/view", Code("pigeon"));
    }

    [Fact]
    public async Task The_news_publish_a_valid_code_for_the_same_gift_in_every_language()
    {
        // With the gift already taken, DeeplinkAlreadyViewed proves that a translated word leads
        // to the same gift. An unknown word such as "sparrow" gives InvalidDeeplink instead.
        await Player.Send("dl/view", Code("PIGEON"));
        foreach (var language in (await Player.Send("get_client_configuration"))["localizationinfo"].AsArray())
        {
            var news = await Player.Send("n/get", new() { ["l"] = language["name"].AsString().ToLowerInvariant() });
            // The code is the first run of at least four capitals in the last article. \p{Lu} also
            // matches capitals outside the Latin alphabet.
            var word = Regex.Match(news["n"].AsArray()[^1]["b"].AsString(), @"\p{Lu}{4,}").Value;
            await AssertRefused(TalvoServerErrorCode.DeeplinkAlreadyViewed, "dl/view", Code(word.ToLowerInvariant()));
        }
    }

    [Fact]
    public async Task An_invite_rewards_both_players_up_to_the_limit()
    {
        var limit = (await Player.LoadBalance(await Player.Login())).General[General.DeepLinkInviteLimit].IntValue;
        var link = Code((await Player.Send("dl/refcode"))["dyna_link"].AsString());
        await AssertRefused(TalvoServerErrorCode.DeeplinkNotAuthorized, "dl/view", link);
        await AssertRefused(TalvoServerErrorCode.InvalidDeeplink, "dl/view", Code("5"));

        using TestClient friend = new(Address);
        for (var i = 0; i < limit; i++)
        {
            // Registering again gives the same client a new account, so each round is a different
            // friend.
            await friend.Register();
            Assert.True((await friend.Send("dl/view", link)).Gained(InventoryChangeType.DeeplinkAttachment, Diamonds) > 0);
        }
        // The last friend has used the link and hears that first, although the limit is reached
        // too. Only a fresh account gets DeeplinkLimitReached.
        Assert.Equal(TalvoServerErrorCode.DeeplinkAlreadyViewed, await friend.SendRefused("dl/view", link));
        await friend.Register();
        Assert.Equal(TalvoServerErrorCode.DeeplinkLimitReached, await friend.SendRefused("dl/view", link));

        var messages = (await Player.Send("messages/get"))["messages"].AsArray().Skip(1).ToList();
        Assert.Equal(limit, messages.Count(message => message["title"].AsString() != "" && message["message"].AsString() != ""));
        var claim = await Player.Send("messages/claim_attachments", new() { ["messageID"] = messages[0]["id"] });
        Assert.True(claim.Gained(InventoryChangeType.MessageAttachment, Diamonds) > 0);
    }

    private static JObject Code(string code) => new() { ["url"] = code };
}
