/*
 * Runs AssetBundleService against a local TestServer that hands out bundles made by SampleBundle.
 * Download turns a list such as "A1 B2" into a config and waits for the service, whose listeners
 * write progress, failure and completion to a shared event list; Load then reads an asset to prove
 * which version is open. Start creates a service with its runner, and calling it again after
 * disposing the old service imitates a restart with the cache still in place. The tests cover
 * caching, resuming, replacing versions, local files and asset lookup.
 */
using Korvat.Assets;
using Korvat.Model;
using Korvat.ResourceManagement;
using Korvat.Security;
using Stage;

namespace Korvat.Tests;

public sealed class AssetBundleServiceTests : ServiceTest
{
    private readonly TestServer _server = new();
    /// <summary>
    /// Maps a request line such as "GET /A" to the bytes sent for it. It is read at the time of the
    /// request, so a test can swap a file between two downloads.
    /// </summary>
    private readonly Dictionary<string, byte[]> _files = [];
    private readonly List<string> _events = [];
    /// <summary>
    /// Replaced together with the service by Start, because the service does its work through this
    /// runner and fails when the runner is destroyed.
    /// </summary>
    private Runner _runner;
    private AssetBundleService _bundles;

    public AssetBundleServiceTests()
    {
        (_runner, _bundles) = Start();
        foreach (var name in (string[])["A", "B", "C"])
            _files[$"GET /{name}"] = SampleBundle.Create(name, $"{name} 1");
        // A request without an entry in the dictionary is answered with null instead of a file.
        _server.Respond = request =>
            Task.FromResult(_files.TryGetValue(request.Line, out var file) ? new TestResponse("200 OK", null, file) : null);
    }

    public override void Dispose()
    {
        // One test has already disposed the server by then, so its Dispose must bear a second
        // call.
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_bundle_is_downloaded_once_and_then_loaded_without_the_network()
    {
        Download("A1 B1");
        // The count is reported once at the start and once before each bundle, with the number
        // finished so far. Two bundles therefore give 0/2, 0/2 and 1/2, and "finished" takes the
        // place of 2/2.
        Assert.Equal("0/2 0/2 1/2 finished", string.Join(' ', _events));
        Assert.Equal("A 1", Load<Note>("A", "note")!.Text);

        _bundles.Dispose();
        (_runner, _bundles) = Start();
        // With the server gone, the second download can succeed only from what the first one
        // stored.
        _server.Dispose();
        Download("A1 B1");

        // The total counts bundles still to be fetched, not bundles in the config, so it is 0
        // here.
        Assert.Equal("0/0 finished", string.Join(' ', _events));
        Assert.Equal("B 1", Load<Note>("B", "note")!.Text);
    }

    [Fact]
    public void A_failure_stops_the_download_and_a_retry_resumes_there()
    {
        var good = _files["GET /B"];
        // Cutting off the last 100 bytes leaves a file that arrives without a network error but
        // cannot be opened as a bundle.
        _files["GET /B"] = good[..^100];

        var exception = Assert.Throws<DataLoaderException>(() => Download("A1 B1 C1"));

        Assert.StartsWith("An error occured while downloading assets.", exception.Message);
        Assert.Contains("The downloaded file is not a bundle.", exception.GetResponseErrorMessage());
        Assert.Contains(TakeErrors(), line => line.Contains("/B"));
        // C is not tried after B fails, so 2/3 is missing.
        Assert.Equal("0/3 0/3 1/3 failed", string.Join(' ', _events));
        Assert.True(_bundles is { IsDownloadCompleted: true, ExceptionOccured: true });
        Assert.Same(exception, _bundles.CatchedException);
        // Bundles finished before the failure stay loaded and usable.
        Assert.Equal("A 1", Load<Note>("A", "note")!.Text);

        _files["GET /B"] = good;
        Download("A1 B1 C1");

        // A is kept from the failed attempt, so the retry counts just B and C.
        Assert.Equal("0/2 0/2 1/2 finished", string.Join(' ', _events));
        Assert.False(_bundles.ExceptionOccured);
        Assert.Equal(["A", "B", "C"], _bundles.GetAssetBundles().Select(bundle => bundle.Name));
        // Four requests in all: A and the broken B in the first attempt, B and C in the second.
        Assert.Equal(4, _server.Requests.Count);
    }

    [Fact]
    public void A_new_version_takes_the_place_of_the_old_one()
    {
        Download("A1");
        var old = Load<Note>("A", "note");
        _files["GET /A"] = SampleBundle.Create("A", "A 2");

        Download("A2");

        Assert.Equal("A 2", Load<Note>("A", "note")!.Text);
        // Replacing a bundle also destroys the assets loaded from its old version, so references
        // to them must not be kept across a download.
        Assert.False(old.Exists());
        // The file of version 1 is removed from the cache when version 2 is stored.
        Assert.Single(Directory.GetFiles(Folders.Cache, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void A_forced_download_reloads_everything()
    {
        Download("A1");
        Download("A1", forceReload: true);

        // The version is unchanged, so without forceReload the second download would send no
        // request.
        Assert.Equal(2, _server.Requests.Count);
        Assert.Equal("0/1 0/1 finished", string.Join(' ', _events));
        Assert.Single(AssetBundle.Loaded);
    }

    [Fact]
    public void Local_files_are_opened_only_from_the_packed_folder()
    {
        Directory.CreateDirectory(Folders.Packed);
        File.WriteAllBytes(Path.Combine(Folders.Packed, "own"), _files["GET /A"]);
        File.WriteAllBytes(Path.Combine(Folders.Data, "foreign"), _files["GET /A"]);

        // With local bundles the file path of the entry is opened directly, and the server is not
        // needed.
        Finish(_bundles.DownloadAsync(Local(Path.Combine(Folders.Packed, "own"))));
        Assert.Equal("A 1", Load<Note>("A", "note")!.Text);
        // A local bundle must leave no version hash behind, or a later download could take it for
        // a cached one.
        Assert.False(SecuredPlayerPrefs.GetString("assetbundle_versionhashes", "{}").Contains('A'));
        _bundles.Dispose();
        (_runner, _bundles) = Start();

        // As text this path begins with the packed folder, but ".." leads out of it. A plain
        // comparison of prefixes would let it through.
        var path = Path.Combine(Folders.Packed, "..", "foreign");
        var exception = Assert.Throws<DataLoaderException>(() => Finish(_bundles.DownloadAsync(Local(path))));
        Assert.Contains(path, exception.Message);

        static AssetBundleConfig Local(string path) => new([new("A", path, 1, AssetBundleStatus.ActiveForLive, null)], false, false, true);
    }

    [Fact]
    public void A_download_fails_when_its_runner_is_destroyed()
    {
        // The download depends on a live runner. Once that is destroyed, the call has to fail with
        // an exception rather than wait forever.
        Objects.Destroy(_runner.SceneObject);

        Assert.Throws<DataLoaderException>(() => Download("A1"));

        Assert.Contains("is inactive", Assert.Single(TakeErrors()));
        Run();
    }

    /// <summary>
    /// Runs the same lookups through LoadAsset and LoadAssetAsync, which must agree in results and
    /// exceptions.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Assets_components_and_sub_assets_are_found_by_type_and_name(bool isAsync)
    {
        Download("A1");

        // Without a part name, or with an empty one, the main asset is meant. With "roof" the
        // requested type decides, since a note and a template share that name. A component type
        // such as Sign is looked up on the template found.
        Assert.Equal("A 1", Get<Note>("note")!.Text);
        Assert.Equal("A 1", Get<Sign>("hut")!.Text);
        Assert.Equal("A 1", Get<Sign>("hut", "")!.Text);
        Assert.Equal("A 1 on top", Get<Note>("hut", "roof")!.Text);
        Assert.Equal("A 1 above", Get<Sign>("hut", "roof")!.Text);
        Assert.Equal("hut", Get<SceneObject>("hut", "hut")!.Name);
        // Both give null for different reasons: "yard" exists but has no sign, while "cellar" does
        // not exist at all.
        Assert.Null(Get<Sign>("hut", "yard"));
        Assert.Null(Get<Sign>("hut", "cellar"));
        // A missing main asset gives null for an asset type but an InvalidCastException for a
        // component type.
        Assert.Null(Get<Note>("nothing"));
        Assert.Throws<InvalidCastException>(() => Get<Sign>("nothing"));

        T? Get<T>(string asset, string? part = null)
            where T : StageObject =>
            isAsync ? Finish(_bundles.LoadAssetAsync<T>(new(asset, "A", part))) : _bundles.LoadAsset<T>(new(asset, "A", part));
    }

    [Fact]
    public void Loading_from_a_missing_bundle_returns_null()
    {
        Assert.Null(Load<Note>("A", "note"));
        Assert.Null(Finish(_bundles.LoadAssetAsync<Note>(new("note", "A", null))));

        // The synchronous call logs an error, the asynchronous one just a debug line, in the order
        // of the two calls above.
        Assert.Equal(["Error: Can't find assetbundle: A type: Note", "Debug: Can't find assetbundle: A type: Note"], TakeLog());
    }

    /// <summary>
    /// Attaches the recording listeners anew, as they belong to a single service instance. The
    /// event list itself is shared by all services of a test.
    /// </summary>
    private (Runner, AssetBundleService) Start()
    {
        var runner = new SceneObject("runner").Add<Runner>();
        var bundles = new AssetBundleService(runner);
        bundles.DownloadProgressChanged.AddListener((index, count) => _events.Add($"{index}/{count}"));
        bundles.OnDownloadError.AddListener(_ => _events.Add("failed"));
        bundles.OnDownloadFinished.AddListener(() => _events.Add("finished"));
        return (runner, bundles);
    }

    /// <param name="list">Bundle names with their versions, such as "A1 B2".</param>
    private void Download(string list, bool forceReload = false)
    {
        // Leaves just the events of the latest download for the assertions that follow.
        _events.Clear();
        var bundles = list.Split(' ')
            .Select(text => new AssetBundleData(
                text[..1],
                $"{_server.Address}/{text[..1]}",
                int.Parse(text[1..]),
                AssetBundleStatus.ActiveForLive,
                null
            ));
        Finish(_bundles.DownloadAsync(new([.. bundles], needTestBundles: false, forceReload, useLocalAssetBundles: false)));
    }

    private T? Load<T>(string bundle, string asset)
        where T : StageObject => _bundles.LoadAsset<T>(new(asset, bundle, null));

    private sealed class Runner : Script;
}
