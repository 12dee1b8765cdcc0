using Stage;
using Talvo.Definitions;

namespace Talvo.Data;

/// <summary>A road segment.</summary>
[Authored]
public class RoadData : IData
{
    public AssetData Prefab = new();
    public GameEnvironmentType Environment;

    /// <summary>Used only if <see cref="HasCustomAmbientSound"/> is set.</summary>
    public AssetData? AmbientSoundClip;
    public bool HasCustomAmbientSound;
}

public class RoadDataBase : DataBase<RoadData>;
