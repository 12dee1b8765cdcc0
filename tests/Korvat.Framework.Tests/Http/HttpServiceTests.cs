/*
 * Drives HttpService with real requests to a local TestServer and checks what is sent, returned,
 * raised as events and logged. The constructor obtains the service from the ServiceLocator, points
 * it at the server and attaches listeners that write each event to a shared list. SetResponse
 * prepares the server for a named scenario such as "refused" or "late", and the theories run these
 * scenarios through posts and gets. RecordingPresenter replaces the network where just the URL
 * matters.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Network;
using Korvat.Utils;

namespace Korvat.Tests;

public sealed class HttpServiceTests : ServiceTest
{
    private readonly TestServer _server = new();
    private readonly HttpService _http;
    private readonly List<string> _events = [];

    public HttpServiceTests()
    {
        // Both bindings must exist before Find, which then creates the service on demand and
        // returns it by its interface.
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        _http = ServiceLocator.Find<IHttpService>() as HttpService ?? throw new InvalidOperationException();
        _http.HostName = _server.Address;
        // The events are told apart by their text; the last number is the count of RetParams,
        // which shows whether the caller's extra arguments came along.
        _http.NoResponseArrived.AddListener(request => RecordEvent($"no response to {request.Endpoint}"));
        _http.OnError.AddListener(response => RecordEvent($"error {(int)response.StatusCode} {response.RetParams.Length}"));
        _http.OnResponseArrived.AddListener(response => RecordEvent($"response {(int)response.StatusCode} {response.RetParams.Length}"));
    }

    public override void Dispose()
    {
        // The timeout is static and some scenarios shorten it, so it is set back here, or later
        // tests would run with 100 ms.
        WebRequestPresenter.TimeOut = TimeSpan.FromSeconds(10);
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_post_carries_its_own_members_and_then_the_defaults_however_often_it_is_sent()
    {
        var body = JsonParser.ParseObject("""{"id":7,"name":"Agent \"K\""}""");
        var request = new PostRequest("inventory/buy_item", body, HttpContentType.Json);
        request.Headers.Add("x-try", "1");
        request.Headers.Add("Content-Encoding", "identity");
        _http.AddDefaultParam("platform", 2);
        _http.AddDefaultParam("guid", "old");
        _http.AddDefaultParam("tkn", "t");
        // Adding a key again replaces its value but keeps its place: "guid" is still sent between
        // "platform" and "tkn".
        _http.AddDefaultParam("guid", "new");
        _http.DefaultHostHeader = "dev";

        Finish(_http.PostAsync(request, true, true, false, HttpContentType.None));
        // Sends the same request object again. If the first call had written the defaults into it,
        // the keys would now collide and the post would throw.
        Finish(_http.PostAsync(request, true, true, false, HttpContentType.None));
        // A header set on the request wins over DefaultHostHeader.
        request.TargetGroupHeader = "own";
        Finish(_http.PostAsync(request, false, true, false, HttpContentType.None));

        var sent = _server.Requests.ToArray();
        Assert.All(sent, received => Assert.Equal("POST /inventory/buy_item", received.Line));
        Assert.All(sent, received => Assert.Equal(("1", "identity"), (received.Headers["x-try"], received.Headers["content-encoding"])));
        Assert.Equal("""{"id":7,"name":"Agent \"K\"","platform":2,"guid":"new","tkn":"t"}""", sent[0].Body);
        Assert.Equal(sent[0].Body, sent[1].Body);
        // Sent without defaults, the body equals the original, which also proves that the earlier
        // posts did not change it.
        Assert.Equal(body.ToJson(), sent[2].Body);
        Assert.Equal(["dev", "dev", "own"], sent.Select(received => received.Headers["targetgroup"]));
        Assert.Equal(("application/json", "application/json"), (sent[0].Headers["accept"], sent[0].Headers["content-type"]));
    }

    /// <summary>
    /// A server error raises the error event first, without the caller's arguments, and then the
    /// response event with them. An answer whose body cannot be read is turned into status 504 with
    /// an empty object. With no answer at all the status is 0, and the no-response event comes
    /// alone. An empty body counts as success and is read as JSON null.
    /// </summary>
    [Theory]
    [InlineData("good", 200, """{"a":1}""", "response 200 1")]
    [InlineData("packed", 200, """{"a":1}""", "response 200 1")]
    [InlineData("empty", 200, "null", "response 200 1")]
    [InlineData("refused", 400, """{"errorcode":3}""", "error 400 0, response 400 1")]
    [InlineData("unreadable", 504, "{}", "error 504 0, response 504 1")]
    [InlineData("packed in capitals", 504, "{}", "error 504 0, response 504 1")]
    [InlineData("stalled", 504, "{}", "error 504 0, response 504 1")]
    [InlineData("lost", 0, null, "no response to x")]
    [InlineData("late", 0, null, "no response to x")]
    public void The_outcome_of_a_post_is_reported_by_its_response_and_events(string scenario, int status, string? data, string events)
    {
        SetResponse(scenario);

        var response = Finish(
            _http.PostAsync(new("x", new JObject(), HttpContentType.Json), false, false, false, HttpContentType.None, "mine")
        );

        Assert.Equal((status, data), ((int)response.StatusCode, response.Content?.Data.ToJson()));
        Assert.Equal(events, string.Join(", ", _events));
        // An error is logged for each outcome other than 200, and none for 200.
        Assert.Equal(status == 200, !TakeLog().Any(entry => entry.StartsWith("Error")));
        Assert.Equal(status == 0 ? "Null response returned" : null, response.StatusDescription);
    }

    /// <summary>
    /// Unlike a post, a get reports an unreadable body as status 0, not 504.
    /// </summary>
    [Theory]
    [InlineData("good", 200)]
    [InlineData("refused", 400)]
    [InlineData("unreadable", 0)]
    [InlineData("lost", 0)]
    [InlineData("late", 0)]
    public void A_get_raises_no_event(string scenario, int status)
    {
        SetResponse(scenario);

        var response = Finish(_http.GetAsync(new("x"), false, false, false, HttpContentType.Json, "mine"));

        // The caller's argument comes back even if there was no usable response, so a caller can
        // still match the result to its request.
        Assert.Equal((status, "mine"), ((int)response.StatusCode, Assert.Single(response.RetParams)));
        Assert.Empty(_events);
    }

    /// <summary>
    /// A get with an unreadable body does not throw even when exceptions are requested, hence the
    /// null in that row.
    /// </summary>
    [Theory]
    [InlineData("refused", typeof(HttpRequestException), typeof(HttpRequestException))]
    [InlineData("unreadable", typeof(JsonParseException), null)]
    [InlineData("lost", typeof(HttpRequestException), typeof(HttpRequestException))]
    [InlineData("late", typeof(TimeoutException), typeof(TimeoutException))]
    public void Failures_throw_when_requested(string scenario, Type inPost, Type? inGet)
    {
        SetResponse(scenario);

        var post = _http.PostAsync(new("x", new JObject(), HttpContentType.Json), false, false, throwException: true, HttpContentType.None);
        var get = _http.GetAsync(new("x"), false, false, throwException: true, HttpContentType.None);

        Assert.IsType(inPost, Record.Exception(() => Finish(post)));
        // Record.Exception returns null if nothing is thrown, which is compared with the null of
        // the "unreadable" row.
        Assert.Equal(inGet, Record.Exception(() => Finish(get))?.GetType());
        // A failure that is thrown is not reported by events as well.
        Assert.Empty(_events);
    }

    [Fact]
    public void A_timeout_is_logged()
    {
        SetResponse("late");

        Finish(_http.PostAsync(new("x", new JObject(), HttpContentType.Json), false, false, false, HttpContentType.None));

        // The 100ms in the message is the timeout that SetResponse has set for "late".
        Assert.Contains(TakeLog(), entry => entry.StartsWith("Error: System.TimeoutException: Post request took longer than 100ms"));
    }

    [Fact]
    public void Credentials_stay_out_of_logs_and_urls()
    {
        _http.AddDefaultParam("platform", 2);
        _http.AddDefaultParam("guid", "secret 1");
        _http.AddDefaultParam("tkn", "secret 2");
        // The sample holds the forms a mask has to cope with: a string with an escaped quote, a
        // number after a space, and a key nested in a list. A mask that stopped at the escaped
        // quote would leave a part of the secret behind.
        _server.AlwaysSend(TestResponse.Json("""{"guid":"secret \"3","list":[{"tkn": 9876543},{"oguid":"secret 5","name":"Agent"}]}"""));

        Finish(_http.GetAsync(new("x"), sendDefaultParams: true, false, false, HttpContentType.None));
        Finish(_http.PostAsync(new("x", new JObject(), HttpContentType.Json), true, false, false, HttpContentType.RawText));
        Finish(_http.PostAsync(new("x", new JObject(), HttpContentType.Json), true, false, false, HttpContentType.None));

        // A get sends its defaults in the query string, where "guid" and "tkn" are left out and
        // "platform" stays.
        Assert.Equal("GET /x?platform=2", _server.Requests.First().Line);
        var log = TakeLog();
        // One entry for each of the three requests, with the value masked and the harmless name
        // beside it intact.
        Assert.Equal(3, log.Count(entry => entry.Contains("""{"oguid":"***","name":"Agent"}""")));
        Assert.DoesNotContain(log, entry => entry.Contains("secret") || entry.Contains("9876543"));
    }

    /// <summary>
    /// The host of the request wins unless it is null, so an empty one still replaces the service's
    /// host and gives "/a". The slash is inserted without looking at the endpoint, which turns "/a"
    /// into "own//a".
    /// </summary>
    [Theory]
    [InlineData(null, "host", "a/b", "host/a/b")]
    [InlineData("own", "host", "/a", "own//a")]
    [InlineData("", "host", "a", "/a")]
    [InlineData(null, null, null, "/")]
    public void The_url_is_the_host_a_slash_and_the_endpoint(string? own, string? host, string? endpoint, string url)
    {
        var entry = new RecordingPresenter();
        var service = new HttpService(host, entry);

        Finish(service.GetAsync(new(own, endpoint), false, false, false, HttpContentType.None));

        Assert.Equal(url, entry.Url);
    }

    /// <summary>
    /// A default may not overwrite a member of the body. The collision is thrown to the caller
    /// although throwException is false, and it happens before anything is sent or raised.
    /// </summary>
    [Fact]
    public void A_body_that_has_the_key_of_a_default_is_not_sent()
    {
        _http.AddDefaultParam("guid", "new");

        var post = _http.PostAsync(
            new("x", new JObject { ["guid"] = "own" }, HttpContentType.Json),
            true,
            false,
            false,
            HttpContentType.None
        );

        Assert.Throws<ArgumentException>(() => Finish(post));
        Assert.Empty(_server.Requests);
        Assert.Empty(_events);
    }

    [Fact]
    public void Callbacks_receive_the_response()
    {
        _server.AlwaysSend(TestResponse.Json("""{"a":1}"""));
        var got = new List<string>();

        _http.Post(new("x", new JObject(), HttpContentType.Json), false, false, false, HttpContentType.None, Take, 1);
        _http.Get(new("x"), false, false, false, HttpContentType.None, Take, 2);
        // The callback is optional; without one the response is dropped.
        _http.Get(new("x"), false, false, false, HttpContentType.None, callback: null);
        Run(frames: 5);

        Assert.Equal(["""1 {"a":1}""", """2 {"a":1}"""], got);

        // The number passed after the callback comes back as the first of the RetParams and shows
        // which call was answered.
        void Take(KorvatWebResponse response) => got.Add($"{response.RetParams[0]} {response.Content!.Data.ToJson()}");
    }

    /// <summary>
    /// Prepares the server's answer for a scenario. "lost" and "late" have no case of their own in
    /// the switch and begin with null; "late" then gets a response that takes a minute, far beyond
    /// its timeout of 100 ms.
    /// </summary>
    private void SetResponse(string kind)
    {
        var good = TestResponse.Json("""{"a":1}""");
        // The body really is compressed, so "packed in capitals" differs from "packed" by nothing
        // but the spelling of its encoding, which is not recognized.
        var packed = good with { Body = CompressionUtils.CompressBytes(good.Body), Encoding = "gzip" };
        _server.AlwaysSend(
            kind switch
            {
                "good" => good with { Type = "application/json; charset=utf-8" },
                "packed" => packed,
                "packed in capitals" => packed with { Encoding = "GZIP" },
                "empty" => good with { Body = [] },
                "refused" => TestResponse.Json("""{"errorcode":3}""", "400 Bad Request"),
                "unreadable" => TestResponse.Json("<html>"),
                "stalled" => good with { Withheld = 1 },
                _ => null,
            }
        );
        if (kind == "late")
            // A task that nothing can complete would be collected, and the connection closed with it.
            _server.Respond = _ => Task.Delay(TimeSpan.FromMinutes(1)).ContinueWith(_ => (TestResponse?)null);
        // The headers of a stalled response must arrive in time, even on a busy machine.
        if (kind is "late" or "stalled")
            WebRequestPresenter.TimeOut = TimeSpan.FromMilliseconds(kind == "late" ? 100 : 1000);
    }

    /// <summary>
    /// The events expect listeners that return a task; a completed one lets the service go on at
    /// once.
    /// </summary>
    private Task RecordEvent(string text)
    {
        _events.Add(text);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Stands in for the network and keeps the URL of the last get. It does not support posts.
    /// </summary>
    private sealed class RecordingPresenter : IHttpPresenter
    {
        public string? Url { get; private set; }

        public void Initialize() { }

        public Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType accept) =>
            throw new NotSupportedException();

        public Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType accept)
        {
            Url = url;
            // Null stands for no response, which the service turns into a result of its own, so
            // the call still completes.
            return Task.FromResult<KorvatWebResponse?>(null);
        }
    }
}
