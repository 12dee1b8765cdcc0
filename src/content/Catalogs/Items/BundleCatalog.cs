using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class BundleCatalog : ItemCatalog<BundleDataBase, BundleData, BundleType>
{
    protected override BundleData[] Entries =>
        [
            Item(BundleType.SoftCurrencyPack1, ScreenIcon.Coin),
            Item(BundleType.SoftCurrencyPack2, ScreenIcon.Coin),
            Item(BundleType.SoftCurrencyPack3, ScreenIcon.Coin),
            Item(BundleType.SoftCurrencyPack4, ScreenIcon.Coin),
            Item(BundleType.SoftCurrencyPack5, ScreenIcon.Coin),
            Item(BundleType.SoftCurrencyPack6, ScreenIcon.Coin),
            Item(BundleType.HardCurrencyPack1, ScreenIcon.Gem),
            Item(BundleType.HardCurrencyPack2, ScreenIcon.Gem),
            Item(BundleType.HardCurrencyPack3, ScreenIcon.Gem),
            Item(BundleType.HardCurrencyPack4, ScreenIcon.Gem),
            Item(BundleType.HardCurrencyPack5, ScreenIcon.Gem),
            Item(BundleType.HardCurrencyPack6, ScreenIcon.Gem),
            Item(BundleType.Energy1BundleVideo, ScreenIcon.Bolt),
            Item(BundleType.Energy1Bundle, ScreenIcon.Bolt),
            Item(BundleType.Energy2BundleVideo, ScreenIcon.SpyBolt),
            Item(BundleType.Energy2Bundle, ScreenIcon.SpyBolt),
            Item(BundleType.WelcomeOffer, ScreenIcon.Star),
            Item(BundleType.StarterYarla1, ScreenIcon.AgentCard),
            Item(BundleType.StarterRennik1, ScreenIcon.AgentCard),
            Item(BundleType.StarterDravel1, ScreenIcon.AgentCard),
            Item(BundleType.ExtremeSale, ScreenIcon.Star),
            Item(BundleType.RemoveAdsBundle, ScreenIcon.NoAds),
        ];
}
