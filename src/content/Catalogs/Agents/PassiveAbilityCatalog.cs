using Talvo.Art.Screen;
using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

/// <summary>One entry for each talent of the balance, with the icon of its pigeon or of the ability that it raises.</summary>
internal sealed class PassiveAbilityCatalog : ItemCatalog<PassiveAbilityDataBase, PassiveAbilityData, PassiveAbilityType>
{
    private BalanceService _balance = null!;

    protected override PassiveAbilityData[] Entries =>
        [.. _balance.PassiveAbilities.Rows.Values.Select(talent => Item((PassiveAbilityType)talent.ID, IconOf(talent)))];

    public override async Task AddTo(ContentBuilder content)
    {
        _balance = (await content.Of<BalanceContent>()).Tables;
        await base.AddTo(content);
    }

    private ScreenIcon IconOf(Talvo.Balance.Data.PassiveAbilityData talent) =>
        _balance.Pigeons[talent.AbilityReference] is { } pigeon
            ? PigeonCatalog.IconOf((PigeonType)pigeon.ID)
            : AbilityCatalog.IconOf((AbilityKind)talent.UpgradeAbility);
}
