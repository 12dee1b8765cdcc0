/*
 * Gathers the content of the track for one run. GetLevelData is the entry point: it collects the
 * schemes and roads that match _environment and _schemeSet, picks a level setup and fills the
 * shared pool with the lane objects that the schemes name. Build sets the tutorial's values of
 * _schemeSet, _environment and _time before calling it, so the filters here need no tutorial case
 * of their own. Roads and schemes that fail to load are left out instead of stopping the run.
 */
using Korvat.Logging;
using Stage;
using Talvo.Data;
using Talvo.MoodSetting;
using Talvo.Pools;
using Talvo.Track;
using EnvironmentData = Talvo.Data.Environment.EnvironmentData;

namespace Talvo.GameLogic;

/// <content>Builds the level data: roads, schemes, lane objects, mood and ambience.</content>
public partial class GameDataBuilder
{
    /// <summary>
    /// The filter is lazy and reads _environment while it is enumerated, so ReadAhead and GetRoads
    /// each see the value current at that time.
    /// </summary>
    private IEnumerable<RoadData> Roads => AssetDataBase.All<RoadData>(DataBaseType.Roads).Where(road => road.Environment == _environment);

    private IngameLevelData GetLevelData(bool isTutorial)
    {
        // The same list goes to the world data and to the pool, so the pooled objects are those
        // that the schemes can spawn.
        var schemes = GetSchemeList();
        var environment = EnvironmentData.GetEnvironmentDataByType(_environment);
        var moodSetter = _assetManager.LoadAsset<EnvironmentMoodSetter>(environment.MoodPrefab);
        // The tutorial uses mood 0 whatever the mode's level data says.
        var moodIndex = isTutorial ? 0 : Level.MoodIndex;
        moodSetter?.PrefetchSky(moodIndex);
        return new()
        {
            Time = _time,
            StartDifficulty = _gameMode.StartDifficulty,
            MaxDifficulty = _gameMode.EndDifficulty,
            DifficultyPerMinute = _gameMode.DifficultyPerMinute,
            RewardingSchemeFrequency = _gameMode.RewardingSchemeFrequency,
            Camera = _assetManager.LoadAsset<VirtualCamera>(GeneralAssetData.GetData().GeneralCamera),
            Environment = ModeEnvironment,
            WorldDataSet = new(schemes, GetRoads(), GetRoadTypeSettings()),
            LevelSetup = GetLevelSetup(isTutorial),
            LaneObjects = LoadLaneObjectsIntoPool(schemes),
            MoodSetter = moodSetter,
            MoodIndex = moodIndex,
            AmbientSound = _assetManager.LoadAsset<AudioClip>(environment.AmbientSound),
            BossReference = Level.BossReference,
        };
    }

    /// <summary>
    /// The cases are tried in order: tutorial, boss fight, named setup, then the endless setup of
    /// the environment.
    /// </summary>
    private TalvoLevelSetup GetLevelSetup(bool isTutorial)
    {
        var setups = LevelDataSet.GetDataSet();
        if (isTutorial)
            return setups.Tutorial ?? throw new InvalidDataException("There is no track for the tutorial.");
        // A boss reference takes precedence over LevelSetupName, which is then not read.
        if (Level.BossReference != 0)
            return setups.BossFightSetups[_environment];
        // The name is trimmed and lowercased first, so " City_A " finds the key "city_a". A name
        // without a match falls back to the endless setup.
        return setups.LevelSetups.GetValueOrDefault(Level.LevelSetupName.ToLowerInvariant().Trim()) ?? setups.EndlessSetups[_environment];
    }

    /// <summary>The first entry of each road type is used.</summary>
    private List<RoadTypeData> GetRoadTypeSettings() =>
        [.. (RoadTypeSettings.GetSubEnvironmentSettings(ModeEnvironment) ?? []).DistinctBy(settings => settings.roadType)];

    private List<Road> GetRoads()
    {
        var roads = new List<Road>();
        foreach (var data in Roads)
        {
            // A road whose prefab does not load is skipped without a log entry.
            if (_assetManager.LoadAsset<Road>(data.Prefab) is not { } road)
                continue;
            // The prefab ID and the custom sound are held by the catalog entry, so they are copied
            // to the loaded road. Without a custom sound, the road keeps the clip it was loaded
            // with.
            road.PrefabId = data.Prefab.PrefabID;
            if (data.HasCustomAmbientSound)
                road.AmbientSoundClip = _assetManager.LoadAsset<AudioClip>(data.AmbientSoundClip);
            roads.Add(road);
        }
        return roads;
    }

    /// <summary>
    /// The set and environment filters come before GetScheme, so only matching schemes are loaded
    /// and parsed. OfType then drops the nulls that GetScheme returns for unusable ones.
    /// </summary>
    private List<LaneObjectScheme> GetSchemeList() =>
        [
            .. AssetDataBase
                .All<SetData>(DataBaseType.Schemes)
                .Where(set => set.Set == _schemeSet)
                .SelectMany(set => set.Schemes)
                .Where(data => data.EnvironmentType == _environment)
                .Select(GetScheme)
                .OfType<LaneObjectScheme>(),
        ];

    /// <summary>A scheme that cannot be parsed is logged and skipped, since a run has many others.</summary>
    private LaneObjectScheme? GetScheme(SchemeData data)
    {
        if (_assetManager.LoadAsset<TextAsset>(data.SchemeText) is not { } text)
            return null;
        try
        {
            // The text supplies only the parsed content. The name, layout, difficulty and
            // rewarding flag come from the catalog entry and must be copied separately.
            var scheme = LaneObjectScheme.Parse(data.RoadType, text.Text);
            scheme.PrefabId = data.SchemeText.PrefabID;
            scheme.Name = data.SchemeText.Name ?? "";
            scheme.Layout = data.Layout;
            scheme.Difficulty = data.Difficulty;
            scheme.IsRewarding = data.IsRewarding;
            return scheme;
        }
        catch (FormatException exception)
        {
            // Only format errors are handled here. Other exceptions propagate and stop the build.
            Log.Error("The scheme {0} cannot be read: {1}", data.SchemeText.Name, exception.Message);
            return null;
        }
    }

    /// <summary>Creates pools for all lane objects in the schemes and for those that are always loaded.</summary>
    private Dictionary<SharedPoolAccessor<LaneObjectBase>, LaneObjectSettings> LoadLaneObjectsIntoPool(List<LaneObjectScheme> schemes)
    {
        var group = _pool.CreateGroup("LaneObjects");
        // A set is used because an object can be both force-loaded and named by a scheme, and it
        // must not be pooled twice.
        HashSet<LaneObjectData> laneObjects = [.. LaneObjectData.GetForceLoadLaneObjects()];
        // Distinct makes a name used by 40 spawners cost one lookup and, if it is unknown, one log
        // entry instead of 40.
        foreach (var name in schemes.SelectMany(scheme => scheme.Spawners).Select(spawner => spawner.Name).Distinct())
            if (LaneObjectData.GetLaneObjectData(name) is { } data)
                laneObjects.Add(data);
            else
                Log.Error("LaneObjectData is null: {0}", name);

        var settings = new Dictionary<SharedPoolAccessor<LaneObjectBase>, LaneObjectSettings>();
        // The pool must be added before its accessor is requested, and && keeps that order. An
        // object for which either step fails gets no settings entry.
        foreach (var data in laneObjects)
            if (
                _pool.AddPool<LaneObjectBase>(data.Prefab, data.PoolInstance, data.MaxPoolInstances, group)
                && _pool.GetAccessor<LaneObjectBase>(data.Prefab) is { } accessor
            )
                settings.Add(accessor, new() { PoolSize = data.PoolInstance, SpawnDistance = data.SpawnDistance });
        return settings;
    }
}
