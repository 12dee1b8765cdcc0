using Stage;

namespace Korvat.ResourceManagement;

/// <summary>Loads the objects that one <see cref="LoadingType"/> needs from a bundle.</summary>
public interface IAssetLoader
{
    /// <summary>Returns an object or a list of objects for the matching parser.</summary>
    object? Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject;

    AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject;
}
