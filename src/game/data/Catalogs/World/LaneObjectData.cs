using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A lane object. Schemes name it by the name of its template.</summary>
[Authored]
public class LaneObjectData : IData
{
    public AssetData Prefab = new();
    public GameEnvironmentType Environment;
    public LaneObjectType Type;
    public LaneObjectSpawnDistance SpawnDistance = LaneObjectSpawnDistance.Medium;

    /// <summary>How many wait in the pool from the start.</summary>
    public int PoolInstance = 3;

    /// <summary>How many may be on the track at a time.</summary>
    public int MaxPoolInstances = 100;

    /// <summary>Wanted in every run, even where no scheme names it.</summary>
    public bool ForceLoad;

    public static LaneObjectData? GetLaneObjectData(string name) =>
        AssetDataBase.Find(DataBaseType.LaneObjects, name, static (LaneObjectData data) => data.Prefab.Name);

    public static List<LaneObjectData> GetForceLoadLaneObjects() =>
        [.. AssetDataBase.All<LaneObjectData>(DataBaseType.LaneObjects).Where(data => data.ForceLoad)];
}

public class LaneObjectDataBase : DataBase<LaneObjectData>;
