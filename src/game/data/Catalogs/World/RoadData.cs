using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A piece of road.</summary>
[Authored]
public class RoadData : IData
{
    public AssetData Prefab = new();
    public GameEnvironmentType Environment;

    /// <summary>Counts only with <see cref="HasCustomAmbientSound"/>.</summary>
    public AssetData? AmbientSoundClip;
    public bool HasCustomAmbientSound;
}

public class RoadDataBase : DataBase<RoadData>;
