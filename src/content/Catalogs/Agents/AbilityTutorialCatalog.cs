using Talvo.Data;

namespace Talvo.Content.Catalogs;

internal sealed class AbilityTutorialCatalog : Catalog<AbilityTutorialDataBase, AbilityTutorialsData>
{
    protected override AbilityTutorialsData[] Entries => [];
}
