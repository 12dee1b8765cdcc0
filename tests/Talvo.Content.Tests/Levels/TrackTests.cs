/*
 * Runs 3,000 m on tracks made of the packed content of several environments. The constructor binds
 * fresh services and loads the asset bundles; each test then calls AddEverything for its
 * environment before RunFar starts the track and advances it in small steps. One test checks that
 * the track supplies the whole run, the other counts the suitcases that appear on the way through
 * a callback of RunFar.
 */
using System.Reflection;
using Korvat.Core;
using Korvat.ResourceManagement;
using Korvat.Security;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Powerups;
using Talvo.Track;

namespace Talvo.Content.Tests.Levels;

/// <summary>Builds a track from the packed roads.</summary>
public sealed class TrackTests : StageTest
{
    private readonly TestTrack _track;

    public TrackTests()
        : base(new() { TestClock = DateTime.UnixEpoch, PackedFolder = Setting("Packed") })
    {
        // Services are global, so those of an earlier test must go before the new ones are bound.
        ServiceLocator.Flush();
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
        ServiceLocator.Bind<AssetManager>(BindType.Lazy);
        var bundles = new AssetBundleService(new SceneObject("Loader").Add<Loader>());
        ServiceLocator.Bind(bundles);
        AssetBundleData[] all = [.. LocalAssetBundleData.GetData(onStart: true), .. LocalAssetBundleData.GetData(onStart: false)];
        var loading = bundles.DownloadAsync(new(all, false, false, false));
        // Loading advances only while frames run, and AddEverything needs the loaded bundles.
        while (!loading.IsCompleted)
            Run();
        _track = new();
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Theory]
    [InlineData(GameEnvironmentType.Venice)]
    [InlineData(GameEnvironmentType.Washington)]
    [InlineData(GameEnvironmentType.Mayan)]
    public void The_pools_last_for_a_long_run_that_gets_harder(GameEnvironmentType environment)
    {
        AddEverything(environment);
        RunFar(environment);
        Assert.InRange(_track.transform.Position.Z, 2900, 3000);
    }

    [Fact]
    public void The_schemes_have_places_for_as_many_suitcases_as_are_due()
    {
        const int interval = 300;
        // A fixed seed makes the choice of roads and schemes repeatable, so the count below does
        // not vary by chance.
        SharedRandom.Seed(1);
        AddEverything(GameEnvironmentType.Venice);
        _track.Data.GameMode.ItemDrop = new() { DistanceInterval = interval };
        // The manager works on the track's own game data and lane object generator, so its
        // suitcases appear among the track's pickups.
        new PowerupManager { _gameData = _track.Data, _loGenerator = _track.LaneObjects }.Init();
        HashSet<int> intervals = [];
        List<LaneObjectPickup> pickups = [];

        RunFar(
            GameEnvironmentType.Venice,
            onRoad: () =>
            {
                Objects.FindAll(pickups);
                // Collects the numbers of the 300 m intervals that have a suitcase: one at 650.5 m
                // gives 650 / 300 = 2. The set counts an interval once, even if the same suitcase
                // is found again on the next road.
                intervals.UnionWith(
                    from pickup in pickups
                    where pickup.PickupType == LaneObjectPickup.PickupObjectType.Suitcase
                    select (int)pickup.DistanceFromStart / interval
                );
            }
        );

        // A run of 3,000 m has ten intervals. Two may stay empty, and a suitcase already placed
        // beyond the end may add an eleventh.
        Assert.InRange(intervals.Count, 8, 11);
    }

    /// <summary>Runs 3,000 m while the difficulty rises from 1 to 11.</summary>
    private void RunFar(GameEnvironmentType environment, Action? onRoad = null)
    {
        _track.Start(LevelDataSet.GetDataSet().EndlessSetups[environment]);
        while (_track.Distance < 3000)
        {
            // Read before the step, so that the callback runs only when the runner has come to
            // another road and not every 0.25 units.
            var road = _track.PathTransform.Road;
            _track.Difficulty = 1 + _track.Distance / 300;
            _track.Advance(0.25f);
            if (_track.PathTransform.Road != road)
                onRoad?.Invoke();
        }
    }

    private void AddEverything(GameEnvironmentType environment)
    {
        var assets = ServiceLocator.Get<AssetManager>();
        foreach (var road in AssetDataBase.All<RoadData>(DataBaseType.Roads))
            if (road.Environment == environment)
                _track.AddRoad(assets.LoadAsset<Road>(road.Prefab)!, road.Prefab.PrefabID);
        foreach (var settings in RoadTypeSettings.GetSubEnvironmentSettings(environment)!)
            _track.AddRoadType(settings);
        // Single throws unless there is exactly one common set.
        foreach (var scheme in AssetDataBase.All<SetData>(DataBaseType.Schemes).Single(set => set.Set == SetType.Common).Schemes)
            if (scheme.EnvironmentType == environment)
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
    /// Must be static, because the constructor calls it in the arguments for the base class.
    /// </summary>
    private static string Setting(string key) =>
        Assembly.GetExecutingAssembly().GetCustomAttributes<AssemblyMetadataAttribute>().Single(setting => setting.Key == key).Value!;

    private sealed class Loader : Script;
}
