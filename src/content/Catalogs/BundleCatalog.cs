/*
 * Packs a bundle catalog without entries, which the base class still registers.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class BundleCatalog : ItemCatalog<BundleDataBase, BundleData, BundleType>
{
    protected override BundleData[] Entries => [];
}
