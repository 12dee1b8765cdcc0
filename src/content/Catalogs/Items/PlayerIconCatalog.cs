using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerIconCatalog : ItemCatalog<PlayerIconCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries =>
        [
            Item(CurrencyType.PlayerIcon1Currency, ScreenIcon.Hat),
            Item(CurrencyType.PlayerIcon2Currency, ScreenIcon.Glasses),
            Item(CurrencyType.PlayerIcon3Currency, ScreenIcon.Pigeon),
            Item(CurrencyType.PlayerIcon4Currency, ScreenIcon.Umbrella),
            Item(CurrencyType.PlayerIcon5Currency, ScreenIcon.Suitcase),
            Item(CurrencyType.PlayerIcon6Currency, ScreenIcon.Missions),
            Item(CurrencyType.PlayerIcon7Currency, ScreenIcon.Agency),
            Item(CurrencyType.PlayerIcon8Currency, ScreenIcon.Star),
        ];
}
