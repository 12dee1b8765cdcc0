/*
 * Follows the welcome message of a new player from its arrival through reading, claiming and
 * deleting, and checks which language messages and news come in. The order of the requests matters
 * in both tests, since the server remembers what was claimed and which language was asked for.
 */
namespace Talvo.Server.Tests;

public class InboxTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    [Fact]
    public async Task Every_player_finds_a_gift_and_takes_it_once()
    {
        // Single also fails if the player has no message or a second one.
        var welcome = (await Player.Send("messages/get", new() { ["lastID"] = 7 }))["messages"].AsArray().Single();
        Assert.NotEqual("", welcome["title"].AsString());
        var message = new JObject { ["messageID"] = welcome["id"] };

        // A message with unclaimed attachments cannot be deleted.
        Assert.Equal(1, (int)(await Player.Send("messages/delete", message))["status"]);
        await Player.Send("messages/read", message);
        Assert.Equal(200, (await Player.Send("messages/claim_attachments", message)).Gained(InventoryChangeType.MessageAttachment, Coins));
        await AssertRefused(TalvoServerErrorCode.MessageRewardAlreadyRedeemed, "messages/claim_attachments", message);
        // With its attachments claimed, the message can go. Another claim is then refused for its
        // unknown ID, no longer as already redeemed.
        Assert.Equal(4, (int)(await Player.Send("messages/delete", message))["status"]);

        Assert.Empty((await Player.Send("messages/get"))["messages"].AsArray());
        await AssertRefused(TalvoServerErrorCode.MessageIDInvalid, "messages/claim_attachments", message);
    }

    [Fact]
    public async Task Messages_and_news_are_in_the_language_of_the_game()
    {
        var english = await Read("english");
        var french = await Read("français");

        // The three texts are compared in pairs, so one that stays untranslated is enough to fail.
        Assert.All(english.Zip(french), texts => Assert.NotEqual(texts.First, texts.Second));
        // A language that the server does not know gets the English texts.
        Assert.Equal(english, await Read("klingon"));

        async Task<string[]> Read(string language)
        {
            // Only the request for news names the language. The messages follow it because the
            // server keeps it, so the news must be requested first.
            var news = (await Player.Send("n/get", new() { ["l"] = language }))["n"][0]["b"].AsString();
            var message = (await Player.Send("messages/get"))["messages"][0];
            return [news, message["title"].AsString(), message["message"].AsString()];
        }
    }
}
