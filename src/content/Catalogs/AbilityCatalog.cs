/*
 * Packs an ability catalog without entries; the base class still registers it in the content's
 * resources.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class AbilityCatalog : ItemCatalog<AbilityDataBase, AbilityData, AbilityKind>
{
    protected override AbilityData[] Entries => [];
}
