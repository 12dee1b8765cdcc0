using Stage;

namespace Korvat.ResourceManagement;

public sealed class AssetParser : IAssetParser
{
    public T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject => Parse<T>(request.Asset, subAssetName);

    public T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject => (T?)loaded;
}
