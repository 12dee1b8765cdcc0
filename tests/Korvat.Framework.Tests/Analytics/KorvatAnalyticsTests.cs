/*
 * Runs the analytics client against a local test server and checks what arrives, in which batches
 * and with which session. Some tests call SendData themselves for a single, predictable send;
 * others call Init and let simulated frames and focus changes drive the client. Events that cannot
 * be delivered must survive, either in the queue or in the file at DataPath. Dates in the events
 * come from simulated time, which starts at the Unix epoch.
 */
using Korvat.Analytics;
using Korvat.Analytics.Internal;
using Korvat.Json;
using Stage;

namespace Korvat.Tests;

public sealed class KorvatAnalyticsTests : ServiceTest
{
    private readonly TestServer _server = new();
    private readonly KorvatAnalytics _client;

    public KorvatAnalyticsTests() =>
        _client = new()
        {
            CollectionUri = new(_server.Address + "/"),
            AccessToken = "token",
            CustomUserId = "installation",
        };

    /// <summary>
    /// Flattens the batches of all requests so far, in the order of the requests. It is evaluated
    /// anew at each use.
    /// </summary>
    private IEnumerable<JObject> Arrived =>
        _server.Requests.SelectMany(request => JsonParser.ParseObject(request.Body)["Events"].AsArray()).Select(item => item.AsObject());

    public override void Dispose()
    {
        base.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Events_arrive_in_batches_with_the_common_properties()
    {
        _client.SetProperty("Common", "yes");
        _client.SetProperty("Own", "no");
        for (var i = 0; i < 25; i++)
            _client.TrackEvent("Event", new() { ["Own"] = i, ["Date"] = "never" });

        // Repeats until the last batch is there: 25 events go out as 11, 11 and 3. Each call must
        // report success.
        while (!_server.Requests.Any(request => JsonParser.ParseObject(request.Body)["Events"].AsArray().Count == 3))
            Assert.True(_client.SendData(CancellationToken.None));

        Assert.Equal([11, 11, 3], _server.Requests.Select(request => JsonParser.ParseObject(request.Body)["Events"].AsArray().Count));
        var first = _server.Requests.First();
        Assert.Equal(("POST /analytics/track", "Bearer token"), (first.Line, first.Headers["authorization"]));
        // The event's own value wins over the common property of the same name, but its Date is
        // replaced by the client's time.
        Assert.Equal(
            """{"EventName":"Event","Parameters":{"Own":0,"Date":"1970-01-01T00:00:00","Common":"yes","CustomUserId":"installation"}}""",
            Arrived.First().ToJson()
        );
    }

    [Fact]
    public void Events_that_do_not_arrive_are_sent_again_behind_the_newer_ones()
    {
        _client.TrackEvent("old", null);
        _server.AlwaysSend(TestResponse.Json("", "500 Internal Server Error"));
        Assert.False(_client.SendData(CancellationToken.None));
        Assert.Contains("Exception sending data", Assert.Single(TakeErrors()));
        _client.TrackEvent("new", null);

        // Forgets the failed request, or "old" would be counted twice below.
        _server.Requests.Clear();
        _server.AlwaysSend(TestResponse.Json(""));
        Assert.True(_client.SendData(CancellationToken.None));

        // The failed event was waiting again before "new" was tracked, so it arrives first.
        Assert.Equal(["old", "new"], Arrived.Select(item => item["EventName"].AsString()));
    }

    [Fact]
    public void A_restart_during_a_purchase_does_not_disable_new_sessions()
    {
        // Init must undo this. Otherwise even a long pause would resume the old session, as the
        // last case of the next test shows.
        _client.RequiresNewSession = false;

        _client.Init();

        Assert.True(_client.RequiresNewSession);
    }

    [Theory]
    [InlineData(300, true, "AppOpen 0 0, OpenSession 0 1, ResumeSession 310 1, AppClose 320 1")]
    [InlineData(361, true, "AppOpen 0 0, OpenSession 0 1, CloseSession 10 1, OpenSession 371 2, AppClose 381 2")]
    [InlineData(361, false, "AppOpen 0 0, OpenSession 0 1, ResumeSession 371 1, AppClose 381 1")]
    public void Only_a_long_stay_in_the_background_begins_a_new_session(int seconds, bool requiresNewSession, string expected)
    {
        _client.Init();
        // Set after Init, which turns the flag on.
        _client.RequiresNewSession = requiresNewSession;
        Run(frames: 3, seconds: 0.1f);

        Run(seconds: 10);
        // Focus goes at 10.3 s, and dates carry whole seconds, so a session that is closed ends at
        // 10. With 361 s away the return is at 371 and the end at 381. CloseSession is dated when
        // focus was lost, not when it came back.
        ScriptWorld.ChangeFocus(hasFocus: false);
        Run(seconds: seconds);
        ScriptWorld.ChangeFocus(hasFocus: true);
        Run(seconds: 10);
        FrameLoop.Stop();

        // A canceled request may still have arrived.
        var events = Arrived.DistinctBy(item => item.ToJson()).OrderBy(When).ThenBy(item => item["EventName"].AsString()).ToList();
        // Numbers the sessions in order of appearance. AppOpen has an empty id, which is not in
        // the list, so IndexOf gives -1 and it shows as 0.
        var sessions = events.Select(Session).Where(id => id != "").Distinct().ToList();
        Assert.Equal(
            expected,
            string.Join(", ", events.Select(item => $"{item["EventName"]} {When(item)} {sessions.IndexOf(Session(item)) + 1}"))
        );

        static double When(JObject item) => (DateTime.Parse(item["Parameters"]["Date"].AsString()) - DateTime.UnixEpoch).TotalSeconds;
        static string Session(JObject item) => item["Parameters"]["SessionId"].AsString();
    }

    [Fact]
    public void An_unresponsive_collector_does_not_block_or_lose_events()
    {
        // This task never completes, so the request stays open.
        _server.Respond = _ => new TaskCompletionSource<TestResponse?>().Task;
        _client.TrackEvent("Event", null);
        _client.Init();
        Run(frames: 3);
        // Waits in real time, as the request reaches the server outside the simulated frames.
        Assert.True(SpinWait.SpinUntil(() => !_server.Requests.IsEmpty, TimeSpan.FromSeconds(20)));

        ScriptWorld.ChangeFocus(hasFocus: false);

        // Losing focus must write the event to the file although its request is still open.
        Assert.Contains("Event", File.ReadAllText(KorvatAnalytics.DataPath));
        _server.Respond = _ => Task.FromResult<TestResponse?>(TestResponse.Json(""));
    }

    [Fact]
    public void Without_a_token_no_event_is_stored_or_sent()
    {
        _client.AccessToken = null;
        _client.Init();
        _client.TrackEvent("Event", null);
        Run(frames: 3);
        ScriptWorld.ChangeFocus(hasFocus: false);

        // Having nothing to send counts as success, even without a token.
        Assert.True(_client.SendData(CancellationToken.None));
        Assert.Empty(_server.Requests);
        Assert.False(File.Exists(KorvatAnalytics.DataPath));
    }

    [Fact]
    public void A_truncated_file_yields_the_events_before_the_damage()
    {
        var path = KorvatAnalytics.DataPath;
        var queue = new AnalyticsEventQueue();
        queue.Enqueue(new("A", new()));
        queue.Enqueue(new("B", new() { ["text"] = "ä" }));
        queue.WriteDataFile(path);
        // Each text is preceded by its length in bytes, not characters: the last one has 12
        // characters but 13 bytes, because ä takes two. Writing also empties the queue.
        Assert.Equal((byte[])[1, .. "A"u8, 2, .. "{}"u8, 1, .. "B"u8, 13, .. """{"text":"ä"}"""u8], File.ReadAllBytes(path));
        Assert.Equal(0, queue.Count);

        // B's parameters now announce 13 bytes with only 12 left, so B is dropped whole while A,
        // read before it, stays.
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..^1]);
        queue.ReadDataFile(path);

        Assert.True(queue.TryDequeue(out var first));
        Assert.Equal(new AnalyticsEvent("A", new()), first);
        Assert.Equal(0, queue.Count);
        // The file is removed even when reading it failed part way, so the damage is not met
        // again.
        Assert.False(File.Exists(path));
        Assert.Contains(TakeLog(), line => line.StartsWith("Error: Error reading event data file, possible loss of data: "));
    }
}
