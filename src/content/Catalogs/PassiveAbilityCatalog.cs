using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PassiveAbilityCatalog : ItemCatalog<PassiveAbilityDataBase, PassiveAbilityData, PassiveAbilityType>
{
    protected override PassiveAbilityData[] Entries => [];
}
