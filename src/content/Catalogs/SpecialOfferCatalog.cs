/*
 * Supplies the special offer data base with an empty list of entries.
 */
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class SpecialOfferCatalog : ItemCatalog<SpecialOfferDataBase, SpecialOfferData, SpecialOfferType>
{
    protected override SpecialOfferData[] Entries => [];
}
