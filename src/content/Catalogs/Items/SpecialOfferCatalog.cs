/*
 * Lists the special offers, each with a poster as its picture. The type says which offer it is and
 * the poster only how it looks, so the names may differ: ExtremeSale shows the Comeback poster and
 * TutorialPack shows FirstKit.
 */
using Talvo.Art.Screen.Store;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class SpecialOfferCatalog : ItemCatalog<SpecialOfferDataBase, SpecialOfferData, SpecialOfferType>
{
    protected override SpecialOfferData[] Entries =>
        [
            Offer(SpecialOfferType.TutorialPack, OfferPoster.FirstKit),
            Offer(SpecialOfferType.WelcomeOffer, OfferPoster.Welcome),
            Offer(SpecialOfferType.StarterYarla1, OfferPoster.Yarla),
            Offer(SpecialOfferType.StarterRennik1, OfferPoster.Rennik),
            Offer(SpecialOfferType.StarterDravel1, OfferPoster.Dravel),
            Offer(SpecialOfferType.ExtremeSale, OfferPoster.Comeback),
            Offer(SpecialOfferType.RemoveAds, OfferPoster.NoAds),
            Offer(SpecialOfferType.Gizmos, OfferPoster.Gizmos),
            Offer(SpecialOfferType.Gears, OfferPoster.Gears),
            Offer(SpecialOfferType.Chemicals, OfferPoster.Chemicals),
        ];

    /// <summary>
    /// NameOf yields a string, which selects the overload of Item that takes a sprite name as it
    /// is.
    /// </summary>
    private SpecialOfferData Offer(SpecialOfferType type, OfferPoster poster) => Item(type, OfferPosters.NameOf(poster));
}
