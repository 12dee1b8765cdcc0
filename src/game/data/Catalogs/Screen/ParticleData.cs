using Stage;

namespace Talvo.Data;

/// <summary>A particle effect that is looked up by name.</summary>
[Authored]
public class ParticleData : IData
{
    public AssetData ParticleAsset = new();

    public static ParticleData? GetData(string name) =>
        AssetDataBase.Find(DataBaseType.Particles, name, static (ParticleData data) => data.ParticleAsset.Name);
}

public class ParticleAssetDataBase : DataBase<ParticleData>;
