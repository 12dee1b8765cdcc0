/*
 * Sends the server requests that it has to refuse and checks the error code of each. Single bad
 * values go through AssertRefused, which takes the expected code, the endpoint and the body.
 * Requests that depend on earlier ones first use up energy, register a second player or make the
 * database fail. What a proper HTTP client would not send is written to a TCP socket by SendRaw,
 * which gives back just the status line. Address contains the secret path of the server, so tests
 * about strangers replace or leave out that part.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Stage;

namespace Talvo.Server.Tests;

/// <summary>A refused request leaves the player's state unchanged.</summary>
public class RefusalTests : ServerTest
{
    /// <summary>
    /// Expected where a value has the wrong type or form or is not allowed at that place.
    /// </summary>
    private const TalvoServerErrorCode Wrong = TalvoServerErrorCode.ParameterError;
    /// <summary>
    /// Expected where a number can be read but no run could have produced it, such as a negative
    /// distance.
    /// </summary>
    private const TalvoServerErrorCode Impossible = TalvoServerErrorCode.InvalidPlayerStats;

    /// <summary>
    /// Each row spoils one field of an otherwise complete run; the value is JSON text, so "\"NaN\""
    /// is a string and not a number. The two codes differ by row: 99999999999 does not fit into 32
    /// bits and is a wrong parameter, while -1 can be read as a number and is an impossible result.
    /// </summary>
    [Theory]
    [InlineData("level", null, Wrong)]
    [InlineData("level", "50528513", Wrong)]
    [InlineData("episode", "1", Wrong)]
    [InlineData("difficulty", "3", Wrong)]
    [InlineData("characterID", "0", Wrong)]
    [InlineData("cc", "99999999999", Wrong)]
    [InlineData("cc", "-1", Impossible)]
    [InlineData("xpscore", "true", Wrong)]
    [InlineData("obj_score", "\"NaN\"", Wrong)]
    [InlineData("obj_score", "1E+300", Impossible)]
    [InlineData("box_indexes", "[-1]", Wrong)]
    [InlineData("player_stats", "[]", Wrong)]
    [InlineData("player_stats.distance", "-0.5", Impossible)]
    [InlineData("player_stats.runLength", "1E+300", Impossible)]
    [InlineData("player_stats.pigeon_times", "{\"Bob\": 1}", Wrong)]
    public async Task An_impossible_run_is_refused(string field, string? value, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, "episode/complete_level", RequestBodies.CompleteLevel().With(field, value));

    /// <summary>
    /// The same setting can fail in two ways: 1 is refused as a parameter, while 50397441 gets past
    /// that check and fails because the item is not found.
    /// </summary>
    [Theory]
    [InlineData(AccountSettingsType.SelectedCharacter, "1", Wrong)]
    [InlineData(AccountSettingsType.SelectedCharacter, "50397441", TalvoServerErrorCode.ItemNotFound)]
    [InlineData(AccountSettingsType.SelectedIcon, "201392386", Wrong)]
    [InlineData(AccountSettingsType.ControlType, "3", Wrong)]
    [InlineData(AccountSettingsType.Rated, "1", Wrong)]
    [InlineData(AccountSettingsType.FinishedAbilityTutorials, "{", Wrong)]
    [InlineData((AccountSettingsType)10, "1", Wrong)]
    public async Task An_invalid_setting_is_refused(AccountSettingsType type, string value, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, "account/update_settings", RequestBodies.Set(type, value));

    /// <summary>
    /// The rows for account/level_up show the order of the checks. With an empty body the request
    /// gets as far as the level and fails there; with a foreign tkn or guid in the body it already
    /// fails at the token.
    /// </summary>
    [Theory]
    [InlineData("account/register", "{\"age\": -1}", Wrong)]
    [InlineData("account/register", "{\"name\": \"A name that is longer than any label of the game could ever show it\"}", Wrong)]
    [InlineData("account/login", "{\"guid\": \"somebody\"}", Wrong)]
    [InlineData("account/guess", "{}", TalvoServerErrorCode.WrongEndpoint)]
    [InlineData("account/level_up", "{}", TalvoServerErrorCode.InvalidXPLevel)]
    [InlineData("account/level_up", "{\"tkn\": \"0123456789abcdef0123456789abcdef\"}", TalvoServerErrorCode.InvalidUserAccessToken)]
    [InlineData("account/level_up", "{\"guid\": \"81a130d2-502f-4cf1-a376-63edeb000e9f\"}", TalvoServerErrorCode.InvalidUserAccessToken)]
    public async Task Other_invalid_requests_are_refused(string endpoint, string body, TalvoServerErrorCode reason) =>
        await AssertRefused(reason, endpoint, JsonParser.ParseObject(body));

    [Fact]
    public async Task Energy_that_the_player_does_not_have_cannot_be_used()
    {
        // The maximum comes from the balance that belongs to this login, so the test holds for any
        // value there.
        var balance = await Player.LoadBalance(await Player.Login());
        // Counts on a new player starting with full energy and on one request using one unit. With
        // a maximum of 5, five requests succeed and the sixth, after the loop, is refused.
        for (var left = balance.Episodes.Get(balance.GetEpisodeCampaignID).MaxEnergyValue; left > 0; left--)
            await Player.Send("energy/use_ep", RequestBodies.UseEnergy());

        await AssertRefused(TalvoServerErrorCode.NotEnoughAmount, "energy/use_ep", RequestBodies.UseEnergy());
    }

    [Fact]
    public async Task The_token_of_another_player_is_refused()
    {
        using var other = new TestClient(Address);
        await other.Register();
        // The token of the second client stays genuine, but now comes with the guid of the first
        // player. This shows that a token counts only together with its own account.
        other.Identity["guid"] = Player.Identity["guid"];

        Assert.Equal(TalvoServerErrorCode.InvalidUserAccessToken, await other.SendRefused("account/get_user_progress"));
    }

    /// <summary>
    /// The first row has a valid body, so only its content type can be the reason. The others have
    /// the right type and fail in the body: a key that occurs twice, an escape without hexadecimal
    /// digits, and an array where an object is needed.
    /// </summary>
    [Theory]
    [InlineData("text/plain", "{}", TalvoServerErrorCode.WrongContentType)]
    [InlineData("application/json", "{\"age\": 18, \"age\": 18}", Wrong)]
    [InlineData("application/json", "{\"age\": \"\\uwxyz\"}", Wrong)]
    [InlineData("application/json", "[1]", Wrong)]
    public async Task A_malformed_request_is_refused(string type, string body, TalvoServerErrorCode reason)
    {
        // Built by hand because a JObject could express neither a repeated key nor a broken
        // escape.
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{Address}/account/register");
        request.Content = new StringContent(body, Encoding.UTF8, type);

        var (status, response) = await Player.SendRaw(request);

        Assert.Equal(HttpStatusCode.BadRequest, status);
        Assert.Equal((int)reason, (int)response["errorcode"]);
    }

    /// <summary>
    /// The key is a number here, unlike the name "Bob" above, so it is the unknown pigeon and not
    /// the form of the key that is refused.
    /// </summary>
    [Fact]
    public async Task A_run_with_an_unknown_pigeon_is_refused() =>
        await AssertRefused(
            Wrong,
            "episode/complete_level",
            RequestBodies.CompleteLevel().With("player_stats.pigeon_times", """{"7": 1}""")
        );

    [Fact]
    public async Task One_video_pays_for_only_one_item()
    {
        var balance = await Player.LoadBalance(await Player.Login());
        // First throws if the balance has no bundle with a video as its first price, so the test
        // cannot pass without such a bundle.
        var bundle = balance.Bundles.SortedData.First(row => row.Price1Types[0] == (uint)CurrencyType.VideoCurrency).ID;

        await AssertRefused(Wrong, "inventory/buy_item", RequestBodies.Buy(bundle, amount: 2));
        // The same bundle can be bought once the amount of 2 is gone, which proves that the amount
        // was the reason for the refusal.
        await Player.Send("inventory/buy_item", RequestBodies.Buy(bundle));
    }

    /// <summary>
    /// The first row announces 40,000,000 bytes and sends none, so the server has to answer from
    /// the header alone. In the second, "zz" stands where the hexadecimal size of a chunk belongs.
    /// </summary>
    [Theory]
    [InlineData("Content-Length: 40000000\r\n\r\n")]
    [InlineData("Transfer-Encoding: chunked\r\n\r\nzz\r\n")]
    public async Task A_body_that_breaks_the_protocol_is_refused(string rest) =>
        Assert.Equal("HTTP/1.1 400 Bad Request", await SendRaw("{0}/health_check", "127.0.0.1", rest));

    /// <summary>
    /// The rows are a path without the secret, one with a wrong secret, the secret path without an
    /// endpoint, and the right path under another host name.
    /// </summary>
    [Theory]
    [InlineData("/stranger", "127.0.0.1")]
    [InlineData("/0123456789abcdef0123456789abcdef/stranger", "127.0.0.1")]
    [InlineData("{0}", "127.0.0.1")]
    [InlineData("{0}/stranger", "localhost")]
    public async Task A_request_from_a_stranger_is_refused_before_its_body_arrives_and_not_logged(string path, string host)
    {
        // Log entries can come from the threads of the server, hence a concurrent collection.
        var logged = new ConcurrentQueue<string>();
        EngineLog.Written += Record;

        // Nine bytes are announced but never sent. A server that waited for them would not answer,
        // and the test would not get its status line.
        var response = await SendRaw(path, host, "Content-Length: 9\r\n\r\n");

        // The server stops before the handler is removed, so that entries written while it shuts
        // down are still recorded. The event is static and would otherwise keep calling Record
        // after this test.
        Server.Dispose();
        EngineLog.Written -= Record;
        Assert.Equal("HTTP/1.1 404 Not Found", response);
        Assert.Empty(logged);

        void Record(EngineLogEntry entry)
        {
            if (entry.Text.Contains("stranger"))
                logged.Enqueue(entry.Text);
        }
    }

    [Fact]
    public async Task A_stranger_does_not_keep_its_connection()
    {
        using var client = new HttpClient();
        // The leading slash replaces the whole path of Address, so the secret is not part of this
        // request.
        using var response = await client.GetAsync(new Uri(new Uri(Address), "/stranger"));

        // ConnectionClose is null without the header, and Assert.True fails on null too.
        Assert.True(response.Headers.ConnectionClose);
    }

    /// <summary>
    /// The value alone has 2,097,152 characters, so the whole body is a little larger than two
    /// megabytes.
    /// </summary>
    [Fact]
    public async Task A_body_of_two_megabytes_is_refused() =>
        await AssertRefused(
            Wrong,
            "account/update_settings",
            RequestBodies.Set(AccountSettingsType.Rated, new string('x', 2 * 1024 * 1024))
        );

    [Fact]
    public async Task A_failed_write_is_reported_as_a_failure()
    {
        var before = (await Progress()).ToJson();
        // The trigger aborts updates of the player table but not reads, so the progress can still
        // be fetched and compared afterwards.
        Execute("CREATE TRIGGER full BEFORE UPDATE ON player BEGIN SELECT RAISE(ABORT, 'The disk is full.'); END");

        // Post gives back the status together with the response, which is needed here because the
        // request is meant to fail.
        var (status, response) = await Player.Post("episode/complete_level", RequestBodies.CompleteLevel());

        Assert.Equal(HttpStatusCode.InternalServerError, status);
        Assert.Equal((int)TalvoServerErrorCode.UnknownError, (int)response["errorcode"]);
        Assert.Equal(before, (await Progress()).ToJson());
    }

    /// <summary>Sends a request without a complete body and returns the status line of the response.</summary>
    /// <param name="path">{0} stands for the secret path of the server.</param>
    /// <param name="rest">The last headers and the beginning of the body.</param>
    private async Task<string?> SendRaw(string path, string host, string rest)
    {
        var address = new Uri(Address);
        using var client = new TcpClient(address.Host, address.Port);
        // Ends after a complete header line but without the blank line, so rest can add headers
        // and has to end them itself. The host only changes the Host header; the connection goes
        // to the real address in any case.
        var head =
            $"POST {string.Format(path, address.AbsolutePath)} HTTP/1.1\r\nHost: {host}:{address.Port}\r\nContent-Type: application/json\r\n";
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head + rest));
        // Gives null if the server closes the connection without an answer, which then fails the
        // comparison with the expected status line.
        return await new StreamReader(client.GetStream()).ReadLineAsync();
    }
}
