using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class GeneralAssetCatalog : Catalog<GeneralAssetDataBase, GeneralAssetData>
{
    protected override GeneralAssetData[] Entries => [new()];
}
