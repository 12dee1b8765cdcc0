/*
 * Lists the bundles with the picture shown for each. Currency packs use painted pack pictures by
 * name, while energy, starter and ad removal bundles use a screen icon, so the two overloads of
 * Item are both at work here.
 */
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class BundleCatalog : ItemCatalog<BundleDataBase, BundleData, BundleType>
{
    /// <summary>
    /// The pack number runs from 1 to 6 for both currencies, and isGems separates hard from soft.
    /// WelcomeOffer borrows the picture of SoftCurrencyPack4 and ExtremeSale that of
    /// SoftCurrencyPack6, so repainting either pack changes the offer too. A video bundle has the
    /// same icon as its counterpart without video. A bundle type that is not listed gets no entry.
    /// </summary>
    protected override BundleData[] Entries =>
        [
            Item(BundleType.SoftCurrencyPack1, PackPictures.NameOf(isGems: false, 1)),
            Item(BundleType.SoftCurrencyPack2, PackPictures.NameOf(isGems: false, 2)),
            Item(BundleType.SoftCurrencyPack3, PackPictures.NameOf(isGems: false, 3)),
            Item(BundleType.SoftCurrencyPack4, PackPictures.NameOf(isGems: false, 4)),
            Item(BundleType.SoftCurrencyPack5, PackPictures.NameOf(isGems: false, 5)),
            Item(BundleType.SoftCurrencyPack6, PackPictures.NameOf(isGems: false, 6)),
            Item(BundleType.HardCurrencyPack1, PackPictures.NameOf(isGems: true, 1)),
            Item(BundleType.HardCurrencyPack2, PackPictures.NameOf(isGems: true, 2)),
            Item(BundleType.HardCurrencyPack3, PackPictures.NameOf(isGems: true, 3)),
            Item(BundleType.HardCurrencyPack4, PackPictures.NameOf(isGems: true, 4)),
            Item(BundleType.HardCurrencyPack5, PackPictures.NameOf(isGems: true, 5)),
            Item(BundleType.HardCurrencyPack6, PackPictures.NameOf(isGems: true, 6)),
            Item(BundleType.Energy1BundleVideo, ScreenIcon.Bolt),
            Item(BundleType.Energy1Bundle, ScreenIcon.Bolt),
            Item(BundleType.Energy2BundleVideo, ScreenIcon.SpyBolt),
            Item(BundleType.Energy2Bundle, ScreenIcon.SpyBolt),
            Item(BundleType.WelcomeOffer, PackPictures.NameOf(isGems: false, 4)),
            Item(BundleType.StarterYarla1, ScreenIcon.TokenYarla1),
            Item(BundleType.StarterRennik1, ScreenIcon.TokenRennik1),
            Item(BundleType.StarterDravel1, ScreenIcon.TokenDravel1),
            Item(BundleType.ExtremeSale, PackPictures.NameOf(isGems: false, 6)),
            Item(BundleType.RemoveAdsBundle, ScreenIcon.NoAds),
        ];
}
