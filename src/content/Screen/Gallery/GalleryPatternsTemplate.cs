/*
 * Builds a gallery page with an empty state and buttons whose events are named after an overlay, a
 * dialog, a sheet, a celebration and a stage. The template only binds these events; what opens is
 * up to the view.
 */
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryPatternsTemplate : ViewTemplate<GUIGalleryPatterns>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page("Menu_Agency");
        page.SquareButton(ScreenIcon.Info, fields.OnOverlay, Places.PageAction);
        page.EmptyState(ScreenIllustration.Seal, "Store_OfferEnded", "Endless_EventEnded", Center(0, 480, 912, 600));
        page.Button(ButtonColor.Red, "Button_Skip", fields.OnDialog, Center(0, -60, 620, 130));
        page.Button(ButtonColor.Blue, "Store_Briefcases", fields.OnSheet, Center(0, -240, 620, 130), ScreenIcon.Suitcase);
        page.Button(ButtonColor.Green, "CharacterUpgrade_Upgrade", fields.OnCelebration, Center(0, -420, 620, 130));
        // The glow takes the button's place and is added first, so that it shines from behind.
        page.Glow(ScreenColors.Gold, Places.PageButton);
        page.Button(ButtonColor.Gold, "Button_Play", fields.OnStage, Places.PageButton);
    }
}
