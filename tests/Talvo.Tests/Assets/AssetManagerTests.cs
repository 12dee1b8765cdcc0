/*
 * Loads assets from a real bundle file that the constructor writes, downloads through
 * AssetBundleService and then reads through AssetManager. Each lookup runs through both the
 * synchronous and the asynchronous call, which must agree on result and errors. Two further tests
 * cover users of the manager: the cache that keeps one template for each id, and the shared pool
 * that builds pools from asset references.
 */
using Korvat.Core;
using Korvat.ResourceManagement;
using Korvat.Security;
using Talvo.Data;
using Talvo.Pools;
using Talvo.Tests.Pools;

namespace Talvo.Tests.Assets;

public sealed class AssetManagerTests : CatalogTest
{
    private readonly AssetManager _assets;

    public AssetManagerTests()
        : base(new LocalAssetBundleDataBase { Entries = [new() { Name = "common" }] })
    {
        var common = new BundleWriter("common");
        common.Add("Agent01", SceneObject.Template("Agent01"), SceneObject.Template("Hat"));
        common.Add(Crate.Template("Crate").SceneObject);
        // The catalog entry does not set OnStart, so it is listed under `onStart: false`. Its
        // FilePath decides where the bundle must be written, and that has to happen before
        // DownloadAsync looks for it.
        var packed = LocalAssetBundleData.GetData(onStart: false);
        common.Write(packed[0].FilePath, new Dictionary<StageObject, string>());

        var bundles = new AssetBundleService(new SceneObject("Runner").Add<Runner>());
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
        ServiceLocator.Bind(bundles);
        // Bound lazily and fetched only after the download has finished, so the manager is first
        // used when the bundle is in place.
        ServiceLocator.Bind<AssetManager>(BindType.Lazy);
        Finish(bundles.DownloadAsync(new(packed, needTestBundles: false, forceReload: false, useLocalAssetBundles: false)));
        _assets = ServiceLocator.Get<AssetManager>();
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    /// <summary>
    /// With the path of a file, the name picks one of the objects packed in it, and an unknown name
    /// gives null. With a folder or no path, the name alone finds the whole asset. Without either
    /// there is nothing to find.
    /// </summary>
    [Theory]
    [InlineData("Assets/Agents/Agent01.prefab", "Hat", "Hat")]
    [InlineData("Assets/Agents/Agent01.prefab", "Agent01", "Agent01")]
    [InlineData("Assets/Agents/Agent01.prefab", "Shoe", null)]
    [InlineData("Assets/Agents/", "Agent01", "Agent01")]
    [InlineData(null, "Agent01", "Agent01")]
    [InlineData(null, null, null)]
    public void A_reference_leads_to_a_part_of_a_file_or_to_a_whole_asset(string? path, string? name, string? found)
    {
        var reference = new AssetData
        {
            Path = path,
            Name = name,
            AssetBundleName = "common",
        };

        Assert.Equal(found, _assets.LoadAsset<SceneObject>(reference)?.Name);
        Assert.Equal(found, Load<SceneObject>(reference)?.Name);
    }

    [Fact]
    public void Only_a_reference_without_a_bundle_is_an_error()
    {
        Assert.Null(_assets.LoadAsset<SceneObject>(null));
        Assert.Null(Load<SceneObject>(null));
        Assert.Empty(TakeErrors());

        var reference = new AssetData { Name = "Agent01", AssetBundleName = "" };
        Assert.Null(_assets.LoadAsset<SceneObject>(reference));
        Assert.Null(Load<SceneObject>(reference));
        // One error for each of the two calls. A null reference, by contrast, gives null without
        // any report.
        Assert.Equal(Enumerable.Repeat($"Asset cannot be loaded: {reference}", 2), TakeErrors());
    }

    [Fact]
    public void A_run_loads_a_template_once_for_each_id()
    {
        var copies = new SingleCopyAssetManager(_assets);
        var first = copies.GetGameObject(Reference("Agent01"));

        Assert.Equal("Agent01", first!.Name);
        // The second reference has the same PrefabID but a name the bundle lacks. It still yields
        // the first object, because the id alone is the key of the cache.
        Assert.Same(first, copies.GetGameObject(Reference("not looked at")));

        static AssetData Reference(string name) =>
            new()
            {
                PrefabID = "a1",
                Name = name,
                AssetBundleName = "common",
            };
    }

    [Fact]
    public void A_pool_is_added_only_for_a_template_of_its_class()
    {
        var pools = new StandardSharedPool();
        var reference = new AssetData
        {
            PrefabID = "a1",
            Name = "Crate",
            AssetBundleName = "common",
        };

        Assert.True(pools.AddPool<Crate>(reference, 1, 2, pools.DefaultGroup));
        // The id already has a pool, so this is refused without an error.
        Assert.False(pools.AddPool<Crate>(reference, 1, 2, pools.DefaultGroup));
        Assert.Empty(TakeErrors());

        (reference.PrefabID, reference.Name) = ("a2", "Agent01");
        // A new id gets past the duplicate check, so the refusal comes from the template: Agent01
        // is a bare scene object without a Crate. The error names it, and no pool remains for the
        // reference.
        Assert.False(pools.AddPool<Crate>(reference, 1, 2, pools.DefaultGroup));
        Assert.Contains("Agent01", Assert.Single(TakeErrors()));
        Assert.False(pools.HasPoolForAsset(reference));
    }

    private T? Load<T>(AssetData? reference)
        where T : StageObject => Finish(_assets.LoadAssetAsync<T>(reference));

    private sealed class Runner : Script;
}
