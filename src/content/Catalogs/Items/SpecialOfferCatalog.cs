using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class SpecialOfferCatalog : ItemCatalog<SpecialOfferDataBase, SpecialOfferData, SpecialOfferType>
{
    protected override SpecialOfferData[] Entries =>
        [
            Item(SpecialOfferType.TutorialPack, ScreenIcon.Suitcase),
            Item(SpecialOfferType.WelcomeOffer, ScreenIcon.Star),
            Item(SpecialOfferType.StarterYarla1, ScreenIcon.AgentCard),
            Item(SpecialOfferType.StarterRennik1, ScreenIcon.AgentCard),
            Item(SpecialOfferType.StarterDravel1, ScreenIcon.AgentCard),
            Item(SpecialOfferType.ExtremeSale, ScreenIcon.Star),
            Item(SpecialOfferType.RemoveAds, ScreenIcon.Video),
            Item(SpecialOfferType.Gizmos, ScreenIcon.GizmoEpic),
            Item(SpecialOfferType.Gears, ScreenIcon.GearEpic),
            Item(SpecialOfferType.Chemicals, ScreenIcon.FlaskEpic),
        ];
}
