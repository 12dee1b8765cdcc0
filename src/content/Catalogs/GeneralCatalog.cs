/*
 * Supplies one GeneralData record that keeps its default values.
 */
using Talvo.Data.General;

namespace Talvo.Content.Catalogs;

internal sealed class GeneralCatalog : Catalog<GeneralDataBase, GeneralData>
{
    protected override GeneralData[] Entries => [new()];
}
