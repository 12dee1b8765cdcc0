using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class GUIPanelCatalog : Catalog<GUIPanelDataBase, GUIPanelData>
{
    protected override GUIPanelData[] Entries => [];
}
