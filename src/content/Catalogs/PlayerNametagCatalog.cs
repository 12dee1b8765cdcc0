/*
 * Supplies the player name tag data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerNametagCatalog : ItemCatalog<PlayerNametagCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries => [];
}
