using Korvat.Logging;
using Stage;

namespace Korvat.Assets;

/// <inheritdoc cref="IAssetService"/>
public class AssetService : IAssetService
{
    private static readonly ILog log = LogSystem.GetLogger<AssetService>();

    public virtual void Initialize() { }

    public virtual T? Get<T>(string name)
        where T : StageObject
    {
        var asset = PackedResources.Load<T>(name);
        if (asset is null)
            log.Warn("Resource \"{0}\" could not be loaded.", name);
        return asset is SceneObject ? Objects.Instantiate(asset) : asset;
    }
}
