using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CollectionMaterialCatalog : ItemCatalog<CollectionMaterialDataBase, CollectionMaterialData, CollectionMaterialType>
{
    protected override CollectionMaterialData[] Entries => [];
}
