/*
 * Paints the player avatars and lists the currencies that stand for them. Entries links currency
 * and avatar by the same number, so PlayerIcon3Currency shows the sprite called AvatarName(3), and
 * AddTo puts the painted sprites into the gui bundle.
 */
using Talvo.Art.Screen.Profile;
using Talvo.Content.Building;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerIconCatalog : ItemCatalog<PlayerIconCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries =>
        [
            Item(CurrencyType.PlayerIcon1Currency, ProfileSprites.AvatarName(1)),
            Item(CurrencyType.PlayerIcon2Currency, ProfileSprites.AvatarName(2)),
            Item(CurrencyType.PlayerIcon3Currency, ProfileSprites.AvatarName(3)),
            Item(CurrencyType.PlayerIcon4Currency, ProfileSprites.AvatarName(4)),
            Item(CurrencyType.PlayerIcon5Currency, ProfileSprites.AvatarName(5)),
            Item(CurrencyType.PlayerIcon6Currency, ProfileSprites.AvatarName(6)),
            Item(CurrencyType.PlayerIcon7Currency, ProfileSprites.AvatarName(7)),
            Item(CurrencyType.PlayerIcon8Currency, ProfileSprites.AvatarName(8)),
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        foreach (var avatar in await content.Make("Painting avatars", ProfileSprites.CreateAvatars))
            content.Bundle("gui").Add(avatar);
        // Overriding AddTo replaces the inherited step, so the base call is needed for the entries
        // to be added besides the sprites.
        await base.AddTo(content);
    }
}
