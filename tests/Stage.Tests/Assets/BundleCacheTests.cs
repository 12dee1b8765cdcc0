/*
 * Checks the cache that downloads bundles and keeps them by name and version. The constructor
 * writes a real bundle to the data folder and lets a local test server send its bytes for any
 * request. Fetch then asks for a version and waits for the result, and the number of requests the
 * server saw tells whether the cache or the network answered.
 */
namespace Stage.Tests.Assets;

public sealed class BundleCacheTests : StageTest
{
    /// <summary>
    /// Static because the call to the base constructor needs it, and instance members cannot be
    /// used there.
    /// </summary>
    private static readonly string Folder = Path.Combine(Path.GetTempPath(), $"stage-{Guid.NewGuid()}");
    private static readonly Hash128 Version = Hash128.Of("1");
    private readonly TestServer _server = new();
    private readonly TestResponse _download;

    public BundleCacheTests()
        : base(new() { DataFolder = Folder, TestClock = DateTime.UnixEpoch })
    {
        var writer = new BundleWriter("notes");
        writer.Add("notes", new SampleAsset { Text = "fetched" });
        var file = Path.Combine(Folder, "notes.bundle");
        writer.Write(file, new Dictionary<StageObject, string>());
        _download = new("200 OK", null, File.ReadAllBytes(file));
        _server.AlwaysSend(_download);
    }

    public override void Dispose()
    {
        // The timeout is static and would otherwise carry over into later tests. The folder goes
        // last, after the base class has finished with it as its data folder.
        BundleCache.StallTimeout = TimeSpan.FromSeconds(30);
        _server.Dispose();
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    [Fact]
    public void A_bundle_is_fetched_once_for_each_version()
    {
        var first = Fetch(Version);
        Assert.Equal("fetched", first.Bundle!.Load<SampleAsset>("notes")!.Text);
        Assert.Equal((200, (ulong)_download.Body.Length), (first.ResponseCode, first.ReceivedBytes));
        // The same version again is answered from the cache, so the server still has a single
        // request.
        Assert.NotNull(Fetch(Version).Bundle);
        Assert.Single(_server.Requests);

        Assert.NotNull(Fetch(Hash128.Of("2")).Bundle);
        // Removes version 2 only. The fetch after it finds the first version in the cache, and the
        // count stays at 2.
        BundleCache.Clear("notes", except: Version);
        Fetch(Version);
        Assert.Equal(2, _server.Requests.Count);
        // Without an exception all versions go, so the next fetch needs a third request.
        BundleCache.Clear("notes");
        Fetch(Version);
        Assert.Equal(3, _server.Requests.Count);
    }

    /// <summary>
    /// The 404 case sends the complete, valid bundle, so only the status can make it fail. The
    /// other two report success but stop after 100 bytes or none.
    /// </summary>
    [Theory]
    [InlineData("404 Not Found", null, true, false)]
    [InlineData("200 OK", 100, false, true)]
    [InlineData("200 OK", 0, false, true)]
    public void A_failed_download_completes_and_caches_nothing(string status, int? stallsAfter, bool isHttpError, bool isNetworkError)
    {
        // A short timeout ends the stalled downloads quickly. The 404 case keeps the long one, so
        // that it cannot fail by stalling.
        BundleCache.StallTimeout = TimeSpan.FromSeconds(isNetworkError ? 0.2 : 30);
        var sent = _download.Body[..(stallsAfter ?? _download.Body.Length)];
        // The response states how many bytes it holds back, so the client keeps waiting for the
        // rest.
        _server.AlwaysSend(new(status, null, sent, Withheld: _download.Body.Length - sent.Length));

        var request = Fetch(Version);

        Assert.Null(request.Bundle);
        Assert.Equal((isHttpError, isNetworkError), (request.IsHttpError, request.IsNetworkError));
        Assert.Contains(_server.Address, Assert.Single(TakeErrors()));
        BundleCache.StallTimeout = TimeSpan.FromSeconds(30);
        _server.AlwaysSend(_download);
        // The same version now loads, which shows that the failure left neither a broken entry nor
        // a lasting refusal behind.
        Assert.NotNull(Fetch(Version).Bundle);
    }

    [Theory]
    [InlineData("file:///etc/hostname")]
    [InlineData("/etc/hostname")]
    public void Only_web_addresses_are_fetched(string address)
    {
        // The request does not throw for such an address; it completes as a network error and logs
        // one message.
        var request = BundleCache.Request(address, "notes", Version);
        Run();

        Assert.True(request.IsDone && request.IsNetworkError);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Returns only completed requests, successful or not, so callers can read the result right
    /// away.
    /// </summary>
    private BundleRequest Fetch(Hash128 version)
    {
        var request = BundleCache.Request(_server.Address, "notes", version);
        Run();
        Assert.True(request.IsDone);
        return request;
    }
}
