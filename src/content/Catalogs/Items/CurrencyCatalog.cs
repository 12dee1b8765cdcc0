/*
 * Lists the currencies with their icons, among them character cards, materials, energy, box keys
 * and puzzle pieces. Every entry goes through Currency, which builds the item and also records
 * where its icon sits among the inline text icons. Avatars and name tags are CurrencyData too, but
 * they come from catalogs of their own.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CurrencyCatalog : ItemCatalog<CurrencyDataBase, CurrencyData, CurrencyType>
{
    /// <summary>
    /// Several currencies share an icon and therefore also an inline index: DravelCharacterSkin2
    /// and both Brisko skins use AgentCard, TutorialBoxCurrency uses KeyCommon like the common box
    /// key, and both puzzle currencies use PuzzlePiece. The enum is not walked, so a new currency
    /// needs its own line.
    /// </summary>
    protected override CurrencyData[] Entries =>
        [
            Currency(CurrencyType.HardCurrency, ScreenIcon.Gem),
            Currency(CurrencyType.SoftCurrency, ScreenIcon.Coin),
            Currency(CurrencyType.VideoCurrency, ScreenIcon.Video),
            Currency(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1, ScreenIcon.TokenYarla1),
            Currency(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin2, ScreenIcon.TokenYarla2),
            Currency(CurrencyType.CharacterCardCurrencyDravelCharacterSkin1, ScreenIcon.TokenDravel1),
            Currency(CurrencyType.CharacterCardCurrencyDravelCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyRennikCharacterSkin1, ScreenIcon.TokenRennik1),
            Currency(CurrencyType.CharacterCardCurrencyRennikCharacterSkin2, ScreenIcon.TokenRennik2),
            Currency(CurrencyType.CharacterCardCurrencyBriskoCharacterSkin1, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyBriskoCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.Material11Currency, ScreenIcon.GizmoCommon),
            Currency(CurrencyType.Material12Currency, ScreenIcon.GizmoRare),
            Currency(CurrencyType.Material13Currency, ScreenIcon.GizmoEpic),
            Currency(CurrencyType.Material14Currency, ScreenIcon.GizmoLegendary),
            Currency(CurrencyType.Material21Currency, ScreenIcon.GearCommon),
            Currency(CurrencyType.Material22Currency, ScreenIcon.GearRare),
            Currency(CurrencyType.Material23Currency, ScreenIcon.GearEpic),
            Currency(CurrencyType.Material24Currency, ScreenIcon.GearLegendary),
            Currency(CurrencyType.Material31Currency, ScreenIcon.FlaskCommon),
            Currency(CurrencyType.Material32Currency, ScreenIcon.FlaskRare),
            Currency(CurrencyType.Material33Currency, ScreenIcon.FlaskEpic),
            Currency(CurrencyType.Material34Currency, ScreenIcon.FlaskLegendary),
            Currency(CurrencyType.XPCurrency, ScreenIcon.Experience),
            Currency(CurrencyType.EpisodeEnergy1Currency, ScreenIcon.Bolt),
            Currency(CurrencyType.StoryEnergy1Currency, ScreenIcon.SpyBolt),
            Currency(CurrencyType.AutoRunCurrency, ScreenIcon.Ticket),
            Currency(CurrencyType.LootboxKeyCommonCurrency, ScreenIcon.KeyCommon),
            Currency(CurrencyType.LootboxKeySpecialCurrency, ScreenIcon.KeySpecial),
            Currency(CurrencyType.LootboxKeyLegendaryCurrency, ScreenIcon.KeyLegendary),
            Currency(CurrencyType.TutorialBoxCurrency, ScreenIcon.KeyCommon),
            Currency(CurrencyType.DailyTaskRewardCurrency, ScreenIcon.TaskPoints),
            Currency(CurrencyType.ScoreMultiplierCurrency, ScreenIcon.Ranking),
            Currency(CurrencyType.CollectionMaterialCurrencyPicture11, ScreenIcon.PuzzlePiece),
            Currency(CurrencyType.CollectionMaterialCurrencyPicture12, ScreenIcon.PuzzlePiece),
        ];

    /// <summary>The sprite sheet for inline text icons is in <see cref="ScreenIcon"/> order.</summary>
    private CurrencyData Currency(CurrencyType type, ScreenIcon icon)
    {
        var currency = Item(type, icon);
        // The cast takes the numeric value of the icon, not of the currency. An icon with the
        // value 5 gives index 5, whichever currency uses it. Inserting or reordering members of
        // ScreenIcon shifts the indices after that point, so the sprite sheet has to follow the
        // same order.
        currency.SmileIndex = (int)icon;
        return currency;
    }
}
