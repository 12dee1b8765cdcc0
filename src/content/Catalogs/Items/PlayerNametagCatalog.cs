/*
 * Paints the player name tags and lists the currencies that stand for them. The number in the
 * currency's name picks the sprite name, so PlayerNametag2Currency shows NameTagName(2).
 */
using Talvo.Art.Screen.Profile;
using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerNametagCatalog : ItemCatalog<PlayerNametagCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries =>
        [
            Item(CurrencyType.PlayerNametag1Currency, ProfileSprites.NameTagName(1)),
            Item(CurrencyType.PlayerNametag2Currency, ProfileSprites.NameTagName(2)),
            Item(CurrencyType.PlayerNametag3Currency, ProfileSprites.NameTagName(3)),
            Item(CurrencyType.PlayerNametag4Currency, ProfileSprites.NameTagName(4)),
            Item(CurrencyType.PlayerNametag5Currency, ProfileSprites.NameTagName(5)),
            Item(CurrencyType.PlayerNametag6Currency, ProfileSprites.NameTagName(6)),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        // The entries hold only names, so the sprites themselves have to reach the bundle here.
        foreach (var nameTag in await content.Make("Painting name tags", ProfileSprites.CreateNameTags))
            content.Bundle("gui").Add(nameTag);
        await base.AddTo(content);
    }
}
