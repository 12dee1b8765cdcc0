/*
 * Packs the currencies, each with an icon that serves twice: as the item's icon, through Item, and
 * as the index of the picture shown for it within texts.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class CurrencyCatalog : ItemCatalog<CurrencyDataBase, CurrencyData, CurrencyType>
{
    /// <summary>
    /// Icons may repeat: the eight character card currencies share AgentCard and the two energies
    /// share Bolt, so they also share a picture in texts.
    /// </summary>
    protected override CurrencyData[] Entries =>
        [
            Currency(CurrencyType.HardCurrency, ScreenIcon.Gem),
            Currency(CurrencyType.SoftCurrency, ScreenIcon.Coin),
            Currency(CurrencyType.VideoCurrency, ScreenIcon.Video),
            Currency(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyYarlaCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyDravelCharacterSkin1, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyDravelCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyRennikCharacterSkin1, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyRennikCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyBriskoCharacterSkin1, ScreenIcon.AgentCard),
            Currency(CurrencyType.CharacterCardCurrencyBriskoCharacterSkin2, ScreenIcon.AgentCard),
            Currency(CurrencyType.XPCurrency, ScreenIcon.Star),
            Currency(CurrencyType.EpisodeEnergy1Currency, ScreenIcon.Bolt),
            Currency(CurrencyType.StoryEnergy1Currency, ScreenIcon.Bolt),
            Currency(CurrencyType.AutoRunCurrency, ScreenIcon.Ticket),
        ];

    /// <summary>The sheet of icons in texts has the same order.</summary>
    private CurrencyData Currency(CurrencyType type, ScreenIcon icon)
    {
        var currency = Item(type, icon);
        // The index is the icon's numeric enum value, so inserting or reordering members of
        // ScreenIcon shifts it. The sheet must then change in the same way, or texts show the
        // wrong pictures.
        currency.SmileIndex = (int)icon;
        return currency;
    }
}
