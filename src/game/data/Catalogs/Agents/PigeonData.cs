using System.Numerics;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A pigeon that helps the runner for a while.</summary>
public class PigeonData : UniqueItemData<PigeonType>
{
    public AssetData Prefab = new();
    public AssetData? CallOutPrefab;
    public AssetData? ProgressPrefab;

    /// <summary>What the runner picks up to call it.</summary>
    public AssetData? LaneObjectPrefab;
    public float Duration;
    public float Distance;

    /// <summary>Whether it waits on the track.</summary>
    public bool IsSpawnable;
    public bool IsDestroyer;
    public Vector3 Offset;

    public static PigeonData? GetPigeonData(PigeonType type) =>
        AssetDataBase.Find(DataBaseType.Pigeons, type, static (PigeonData data) => data.Type);
}

public class PigeonDataBase : DataBase<PigeonData>;
