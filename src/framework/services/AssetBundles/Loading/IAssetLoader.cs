using Stage;

namespace Korvat.ResourceManagement;

/// <summary>Takes out of a bundle what a loading type needs.</summary>
public interface IAssetLoader
{
    /// <summary>Gives an object or a list of them, for the parser of the same type.</summary>
    object? Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject;

    AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject;
}
