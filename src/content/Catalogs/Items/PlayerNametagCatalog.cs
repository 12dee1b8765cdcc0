using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerNametagCatalog : ItemCatalog<PlayerNametagCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries =>
        [
            Item(CurrencyType.PlayerNametag1Currency, ScreenIcon.TagBlue),
            Item(CurrencyType.PlayerNametag2Currency, ScreenIcon.TagRed),
            Item(CurrencyType.PlayerNametag3Currency, ScreenIcon.TagGreen),
            Item(CurrencyType.PlayerNametag4Currency, ScreenIcon.TagOrange),
            Item(CurrencyType.PlayerNametag5Currency, ScreenIcon.TagViolet),
            Item(CurrencyType.PlayerNametag6Currency, ScreenIcon.TagGold),
        ];
}
