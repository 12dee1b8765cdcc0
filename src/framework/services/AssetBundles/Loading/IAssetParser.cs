using Stage;

namespace Korvat.ResourceManagement;

/// <summary>Finds what was asked for in what the loader of the same type gave.</summary>
public interface IAssetParser
{
    T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject;

    T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject;
}
