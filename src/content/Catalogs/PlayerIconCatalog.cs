/*
 * Supplies the player icon data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class PlayerIconCatalog : ItemCatalog<PlayerIconCurrencyDataBase, CurrencyData, CurrencyType>
{
    protected override CurrencyData[] Entries => [];
}
