using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class SchemeCatalog : Catalog<SchemeDataBase, SetData>
{
    protected override SetData[] Entries => [];
}
