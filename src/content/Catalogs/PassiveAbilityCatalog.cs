/*
 * Lists the passive abilities of the agents with an icon for each effect. The static using lets
 * the types stand without their enum name.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;
using static Talvo.Definitions.PassiveAbilityType;

namespace Talvo.Content.Catalogs;

internal sealed class PassiveAbilityCatalog : ItemCatalog<PassiveAbilityDataBase, PassiveAbilityData, PassiveAbilityType>
{
    /// <summary>
    /// Abilities with the same kind of effect share an icon across agents, such as the shoe for
    /// jump scores and the pigeon for starting with Pipsa. The list is written by hand, so a new
    /// ability type gets no entry until it is added.
    /// </summary>
    protected override PassiveAbilityData[] Entries =>
        [
            Item(MaterialDropChanceRennikTolmers, ScreenIcon.Suitcase),
            Item(StartWithPipsaRennikTolmers, ScreenIcon.Pigeon),
            Item(ActionScoreSlidekickDravelVahlberg, ScreenIcon.Bolt),
            Item(XPMultiplierDravelVahlberg, ScreenIcon.Star),
            Item(ActionScoreJumpYarlaAgent, ScreenIcon.Shoe),
            Item(DistanceMultiplierYarlaAgent, ScreenIcon.Missions),
            Item(ActionScoreSlidekickRennik2, ScreenIcon.Bolt),
            Item(StartWithPipsaRennik2, ScreenIcon.Pigeon),
            Item(DistanceMultiplierPercentRennik2, ScreenIcon.Missions),
            Item(ActionScoreJumpRennik2, ScreenIcon.Shoe),
            Item(ActionScoreJumpYarla2, ScreenIcon.Shoe),
            Item(XPMultiplierYarla2, ScreenIcon.Star),
            Item(DistanceMultiplierPercentYarla2, ScreenIcon.Missions),
            Item(MaterialDropChanceYarla2, ScreenIcon.Suitcase),
        ];
}
