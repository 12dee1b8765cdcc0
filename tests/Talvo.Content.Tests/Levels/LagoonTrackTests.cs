/*
 * Runs 3,000 m on a track made of the packed roads, road type settings and schemes of one
 * environment, together with the lane objects. The constructor binds fresh services, runs frames
 * until the asset bundles are loaded and only then fills the track, since roads and schemes are
 * loaded from those bundles. The test fails if the track cannot supply the whole run.
 */
using System.Reflection;
using Korvat.Core;
using Korvat.ResourceManagement;
using Korvat.Security;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Tests.Levels;

/// <summary>Builds a track from the packed roads.</summary>
public sealed class LagoonTrackTests : StageTest
{
    private const GameEnvironmentType Lagoon = GameEnvironmentType.Venice;

    private readonly TestTrack _track;

    public LagoonTrackTests()
        : base(new() { TestClock = DateTime.UnixEpoch, PackedFolder = Setting("Packed") })
    {
        // Services are global, so those of an earlier test are dropped before the new ones are
        // bound, and Dispose drops these in turn.
        ServiceLocator.Flush();
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
        ServiceLocator.Bind<AssetManager>(BindType.Lazy);
        var bundles = new AssetBundleService(new SceneObject("Loader").Add<Loader>());
        ServiceLocator.Bind(bundles);
        AssetBundleData[] all = [.. LocalAssetBundleData.GetData(onStart: true), .. LocalAssetBundleData.GetData(onStart: false)];
        var loading = bundles.DownloadAsync(new(all, false, false, false));
        while (!loading.IsCompleted)
            Run();
        _track = new();
        AddEverything(ServiceLocator.Get<AssetManager>());
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void The_pools_last_for_a_long_run_that_gets_harder()
    {
        _track.Start(LevelDataSet.GetDataSet().EndlessSetups[Lagoon]);
        while (_track.Distance < 3000)
        {
            // Rises with the distance, from 1 at the start to 6 at 1,500 m and nearly 11 at the
            // end.
            _track.Difficulty = 1 + _track.Distance / 300;
            _track.Advance(0.25f);
        }
        Assert.InRange(_track.transform.Position.Z, 2900, 3000);
    }

    private void AddEverything(AssetManager assets)
    {
        // Roads and schemes are filtered by environment here, while lane objects are added for all
        // environments.
        foreach (var road in AssetDataBase.All<RoadData>(DataBaseType.Roads))
            if (road.Environment == Lagoon)
                _track.AddRoad(assets.LoadAsset<Road>(road.Prefab)!, road.Prefab.PrefabID);
        foreach (var settings in RoadTypeSettings.GetSubEnvironmentSettings(Lagoon)!)
            _track.AddRoadType(settings);
        foreach (var scheme in AssetDataBase.All<SetData>(DataBaseType.Schemes).Single(set => set.Set == SetType.Common).Schemes)
            if (scheme.EnvironmentType == Lagoon)
                _track.AddScheme(
                    scheme.SchemeText.PrefabID,
                    assets.LoadAsset<TextAsset>(scheme.SchemeText)!.Text,
                    scheme.RoadType,
                    scheme.Difficulty
                );
        foreach (var laneObject in AssetDataBase.All<LaneObjectData>(DataBaseType.LaneObjects))
            _track.AddLaneObject(laneObject);
    }

    /// <summary>
    /// Static because the base constructor call needs it before the instance exists. Single throws
    /// if the assembly does not carry the key exactly once.
    /// </summary>
    private static string Setting(string key) =>
        Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == key).Value!;

    private sealed class Loader : Script;
}
