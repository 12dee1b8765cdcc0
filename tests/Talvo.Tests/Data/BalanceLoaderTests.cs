/*
 * Runs BalanceLoaderService against an in-memory HTTP presenter that hands out one encrypted
 * document. Serve sets that document, and Load creates a fresh loader and returns the document's
 * `version`, so the number tells whether a balance came from the cache or from the server. The
 * cache lives in Preferences, under keys that start with the environment's name. The tests damage
 * it, bypass it or make the download fail.
 */
using System.Net;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Model;
using Korvat.Network;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Definitions;

namespace Talvo.Tests.Data;

public sealed class BalanceLoaderTests : StageTest
{
    private readonly AssetServer _server = new();

    /// <summary>
    /// Each test gets its own temporary data folder, so no cached balance carries over from another
    /// one.
    /// </summary>
    public BalanceLoaderTests()
        : base(new() { DataFolder = Directory.CreateTempSubdirectory().FullName, TestClock = DateTime.UnixEpoch })
    {
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
        ServiceLocator.Bind(_server);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        ServiceLocator.Bind<ClientInfoService>(info => info.SetEnvironmentType(EnvironmentType.PRODUCTION));
        // Needs the CryptoService bound above, because Serve encrypts the document with it.
        Serve("""{"version": 1}""");
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        // Read before the base class shuts down; the folder itself is deleted after that, when the
        // base no longer needs it.
        var folder = Folders.Data;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_balance_is_downloaded_once_for_each_file_that_the_server_names()
    {
        Assert.Equal(1, Load("balance_1"));
        Serve("""{"version": 2}""");
        // The server already offers version 2, but the file name is unchanged, so the cached
        // version 1 is returned. A new name triggers the second download.
        Assert.Equal(1, Load("balance_1"));
        Assert.Equal(2, Load("balance_2"));

        Assert.Equal(["assets/balance_1", "assets/balance_2"], _server.Requests);
        // The cached text is encrypted, so the plain field name must not show up in it.
        Assert.DoesNotContain("version", Preferences.GetString("PRODUCTION__savbal"));
    }

    [Fact]
    public void A_forced_load_ignores_the_cached_balance()
    {
        Load("balance");
        Serve("""{"version": 2}""");

        Assert.Equal(2, Load("balance", force: true));
    }

    /// <summary>
    /// Null removes the cached text while the remembered file name stays; the other case replaces
    /// it with text that cannot be decrypted.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("no cipher text")]
    public void A_balance_that_got_lost_on_the_device_is_downloaded_again(string? cached)
    {
        Load("balance");
        if (cached == null)
            Preferences.Delete("PRODUCTION__savbal");
        else
            Preferences.SetString("PRODUCTION__savbal", cached);
        Serve("""{"version": 2}""");

        Assert.Equal(2, Load("balance"));

        // Only the last error is compared, since damaged text may cause further ones before it.
        Assert.Equal("Error when loading balance form playerprefs! Try to download...", TakeErrors()[^1]);
        Assert.Equal(2, Load("balance"));
        // One request for the first load and one for the repair; the third load used the cache
        // again.
        Assert.Equal(2, _server.Requests.Count);
    }

    [Theory]
    [InlineData("""{"a": 1, "a": 2}""")]
    [InlineData("""{"a": "\uZZZZ"}""")]
    public void A_malformed_cached_balance_is_downloaded_again(string malformed)
    {
        Load("good");
        Serve(malformed);
        Assert.ThrowsAny<Exception>(() => Load("bad"));
        Serve("""{"version": 2}""");

        // After the failed load the earlier copy of "good" is no longer used: the result is the
        // server's 2, not the cached 1, with one error reported.
        Assert.Equal(2, Load("good"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_download_that_fails_is_reported_and_leaves_nothing()
    {
        _server.Status = HttpStatusCode.NotFound;

        var exception = Assert.Throws<DataLoaderException>(() => Load("balance"));

        Assert.Equal("Balance downloading error!", exception.Message);
        Assert.Equal(HttpStatusCode.NotFound, exception.KorvatResponse?.StatusCode);
        // The file name is not remembered after a failure, so the next load cannot mistake the
        // balance for a cached one.
        Assert.False(Preferences.Has("PRODUCTION__balanceFilePath"));
    }

    [Fact]
    public void A_balance_that_cannot_be_read_is_downloaded_again_the_next_time()
    {
        // This encrypts and decrypts without trouble but is no JSON, so the failure comes only
        // when it is parsed.
        Serve("no document");
        Assert.ThrowsAny<Exception>(() => Load("balance"));
        Serve("""{"version": 2}""");

        Assert.Equal(2, Load("balance"));
    }

    private static int Load(string file, bool force = false)
    {
        // A new loader each time, so that nothing but the stored preferences can link two loads.
        // Blocking on the task works because AssetServer returns completed tasks.
        var loader = new BalanceLoaderService();
        loader.LoadAsync("assets", file, force).GetAwaiter().GetResult();
        return loader.BalanceData!["version"];
    }

    private void Serve(string document) => _server.File = ServiceLocator.Get<CryptoService>().EncryptStringAESToBytes(document);

    /// <summary>Serves the same file for every URL, synchronously.</summary>
    private sealed class AssetServer : IHttpPresenter
    {
        public byte[] File { get; set; } = [];
        public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;
        public List<string> Requests { get; } = [];

        public void Initialize() { }

        /// <summary>
        /// Records the URL and sends the file's bytes whatever the status is, so a failing status
        /// has to be noticed by the loader itself.
        /// </summary>
        public Task<KorvatWebResponse?> GetRequestAsync(GetRequest request, string url, bool throwException, HttpContentType accept)
        {
            Requests.Add(url);
            return Task.FromResult<KorvatWebResponse?>(
                new()
                {
                    StatusCode = Status,
                    Content = new() { Bytes = File },
                }
            );
        }

        public Task<KorvatWebResponse?> PostRequestAsync(PostRequest request, string url, bool throwException, HttpContentType accept) =>
            throw new NotSupportedException();
    }
}
