using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A lane object. Schemes refer to it by prefab name.</summary>
[Authored]
public class LaneObjectData : IData
{
    public AssetData Prefab = new();
    public GameEnvironmentType Environment;
    public LaneObjectType Type;
    public LaneObjectSpawnDistance SpawnDistance = LaneObjectSpawnDistance.Medium;

    /// <summary>Initial pool size.</summary>
    public int PoolInstance = 3;

    /// <summary>Maximum number of active instances.</summary>
    public int MaxPoolInstances = 100;

    /// <summary>Loads the object for every run, even if no scheme uses it.</summary>
    public bool ForceLoad;

    public static LaneObjectData? GetLaneObjectData(string name) =>
        AssetDataBase.Find(DataBaseType.LaneObjects, name, static (LaneObjectData data) => data.Prefab.Name);

    public static List<LaneObjectData> GetForceLoadLaneObjects() =>
        [.. AssetDataBase.All<LaneObjectData>(DataBaseType.LaneObjects).Where(data => data.ForceLoad)];
}

public class LaneObjectDataBase : DataBase<LaneObjectData>;
