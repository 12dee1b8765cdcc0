using System.Numerics;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A pigeon that supports the runner for a limited time.</summary>
public class PigeonData : UniqueItemData<PigeonType>
{
    public AssetData Prefab = new();
    public AssetData? CallOutPrefab;
    public AssetData? ProgressPrefab;

    /// <summary>The pickup that activates the pigeon.</summary>
    public AssetData? LaneObjectPrefab;
    public float Duration;
    public float Distance;

    /// <summary>True if its pickup spawns on the track.</summary>
    public bool IsSpawnable;
    public bool IsDestroyer;
    public Vector3 Offset;

    public static PigeonData? GetPigeonData(PigeonType type) =>
        AssetDataBase.Find(DataBaseType.Pigeons, type, static (PigeonData data) => data.Type);
}

public class PigeonDataBase : DataBase<PigeonData>;
