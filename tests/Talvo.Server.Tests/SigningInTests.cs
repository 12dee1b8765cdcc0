/*
 * Checks how the server registers, recognises and names players, and how long their tokens last.
 * Each test starts with the player that ServerTest has registered, who gets number 1001, and adds
 * further clients at the same address where it needs them. Time passes only when a test moves
 * Clock, so ages and expiry are exact.
 */
namespace Talvo.Server.Tests;

public class SigningInTests : ServerTest
{
    [Fact]
    public async Task Social_sign_in_is_rejected_and_a_push_token_is_accepted()
    {
        JObject identity = new() { ["ftkn"] = "token" };
        using TestClient stranger = new(Address);

        Assert.False((await stranger.Send("account/registration_check", identity)).ContainsKey("oguid"));
        await AssertRefused(TalvoServerErrorCode.InvalidFirebaseToken, "account/social_login", identity);
        Assert.False((await Player.Send("account/social_logout"))["iss"].AsBool(true));
        Assert.Equal(int.MaxValue, (int)(await Player.Send("pn/r", new() { ["t"] = "token" }))["f"]);
    }

    [Fact]
    public async Task A_player_whose_data_are_lost_begins_anew_under_the_same_GUID()
    {
        // The new database does not know this GUID. The login must create an account for it rather
        // than refuse, and as the registered player holds 1001, the new one becomes 1002.
        using var elsewhere = new TestClient(Address) { Identity = new() { ["guid"] = "81a130d2-502f-4cf1-a376-63edeb000e9f" } };

        var login = await elsewhere.Login();

        Assert.Equal("81a130d2-502f-4cf1-a376-63edeb000e9f", login["guid"]);
        Assert.Equal(1002, (int)login["uid"]);
        Assert.Equal("Agent 1002", login["name"]);
        Assert.Equal(18, (int)login["age"]);
        Assert.NotEmpty((await elsewhere.Send("account/get_user_progress"))["i"].AsArray());
    }

    /// <summary>
    /// The same unnamed player is asked for in each case, so the name must follow the language of
    /// the request. The last case repeats this on a second endpoint.
    /// </summary>
    [Theory]
    [InlineData("account/get_user_progress", "english", "Agent 1001")]
    [InlineData("account/get_user_progress", "русский", "Агент 1001")]
    [InlineData("n/get", "русский", "Агент 1001")]
    public async Task A_player_without_a_name_is_an_agent_in_their_language(string endpoint, string language, string name) =>
        Assert.Equal(name, (await Player.Send(endpoint, new() { ["l"] = language }))["name"]);

    [Fact]
    public async Task A_player_who_has_lost_the_GUID_continues_with_the_most_experienced_account()
    {
        // Only the first player gains experience. The other registers a day later and plays
        // nothing, so the expected order of accounts is first player, then other.
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        Clock.Now += TimeSpan.FromDays(1);
        using var other = new TestClient(Address);
        await other.Register();

        // Restart drops the token but keeps the GUID, so Player.Identity can still be compared
        // below.
        Restart();

        Assert.Equal([Player.Identity["guid"], other.Identity["guid"]], Server.ClientConfig["accounts"].AsArray());
    }

    [Fact]
    public async Task Two_programs_of_a_player_stay_signed_in_until_a_token_is_a_month_old()
    {
        using var other = new TestClient(Address) { Identity = new() { ["guid"] = Player.Identity["guid"] } };
        // On day 20 the other program logs in under the same GUID. The call after it shows that
        // this leaves the first program's token valid.
        Clock.Now += TimeSpan.FromDays(20);
        await other.Login();
        await Player.Send("account/refresh_crit_data");

        // Now it is day 40. The first program's token is 40 days old and is refused for the same
        // call that worked on day 20. The login reports 40 days since registration, and the join
        // date is still the clock's starting time.
        Clock.Now += TimeSpan.FromDays(20);
        var login = await other.Login();

        Assert.Equal(40, (int)login["a"]);
        Assert.Equal("2025-01-01T01:25:00Z", login["jd"]);
        Assert.Equal(TalvoServerErrorCode.InvalidUserAccessToken, await Player.SendRefused("account/refresh_crit_data"));
    }
}
