using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PassiveAbilityCatalog : ItemCatalog<PassiveAbilityDataBase, PassiveAbilityData, PassiveAbilityType>
{
    protected override PassiveAbilityData[] Entries =>
        [
            Item(PassiveAbilityType.ActionScoreSlidekickDravelVahlberg, ScreenIcon.Slide),
            Item(PassiveAbilityType.XPMultiplierDravelVahlberg, ScreenIcon.Experience),
            Item(PassiveAbilityType.MaterialDropChanceRennikTolmers, ScreenIcon.GizmoRare),
            Item(PassiveAbilityType.StartWithPipsaRennikTolmers, ScreenIcon.PigeonPipsa),
            Item(PassiveAbilityType.ActionScoreJumpYarlaAgent, ScreenIcon.Jump),
            Item(PassiveAbilityType.DistanceMultiplierYarlaAgent, ScreenIcon.Shoe),
            Item(PassiveAbilityType.DistanceMultiplierPercentRennik2, ScreenIcon.Shoe),
            Item(PassiveAbilityType.StartWithPipsaRennik2, ScreenIcon.PigeonPipsa),
            Item(PassiveAbilityType.ActionScoreJumpRennik2, ScreenIcon.Jump),
            Item(PassiveAbilityType.XPMultiplierYarla2, ScreenIcon.Experience),
            Item(PassiveAbilityType.MaterialDropChanceYarla2, ScreenIcon.GizmoRare),
            Item(PassiveAbilityType.DistanceMultiplierPercentYarla2, ScreenIcon.Shoe),
        ];
}
