using Stage;

namespace Korvat.ResourceManagement;

/// <summary>Extracts the requested asset from the matching loader's result.</summary>
public interface IAssetParser
{
    T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject;

    T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject;
}
