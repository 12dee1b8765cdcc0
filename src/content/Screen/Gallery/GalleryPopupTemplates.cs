/*
 * Builds five sample popups and screens: a yes/no dialog, a sheet with a card list, a celebration,
 * a full-screen stage and an overlay with HUD widgets. The templates do not depend on one another.
 * In each of them, Build asks the base class for a frame (Dialog, Sheet, Celebration, StageScreen
 * or Overlay) and then places widgets inside it. Values and click handlers come from the view's
 * row through Row, and the lists get their entries through Model, so the templates keep no state
 * of their own.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryDialogTemplate : ViewTemplate<GUIGalleryDialog>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // Closing, No and Yes are bound to three different fields, so the view can tell a
        // dismissal from an answer.
        var panel = Dialog(720, onClose: fields.OnClose, picture: ScreenIllustration.Seal);
        panel.Body("ExitDialog", Top(0, 156, 864, 312)).Sized(54);
        panel.Button(ButtonColor.Red, "Button_No", fields.OnCancel, Places.DialogLeftButton);
        panel.Button(ButtonColor.Gold, "Button_Yes", fields.OnOk, Places.DialogRightButton);
    }
}

internal sealed class GallerySheetTemplate : ViewTemplate<GUIGallerySheet>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Sheet(1560, "Store_Briefcases", fields.OnClose);
        // The callback lays out an entry from the row's fields; the card fills the 240 by 288
        // entry because it is placed at entry.Area.
        panel
            .Well(Places.SheetWell(aboveButton: true))
            .VerticalList(Model(view => view.Items), Inset(36, 4), gap: 36)
            .Entry(240, 288, (entry, row) => entry.Card(CardRarity.Epic, row.Icon, entry.Area, row.Amount));
        panel.Button(ButtonColor.Gold, "Button_Continue", fields.OnOk, Places.SheetButton);
    }
}

internal sealed class GalleryCelebrationTemplate : ViewTemplate<GUIGalleryCelebration>
{
    protected override void Build()
    {
        var (hero, details, buttons) = Celebration("CharacterRankUp_TitleUpgrade");
        // A literal shows its text as it is, whereas the plain strings passed to the other labels
        // are text keys.
        hero.Image(ScreenIllustration.Shield, hero.Area).Headline(LabelText.Literal("28"), Center(0, 0, 330, 260)).Sized(210);
        details.Headline("Store_YouGot", Places.CelebrationHeadline).Sized(84);
        details
            .Well(Places.CelebrationDetails)
            .HorizontalList(Model(view => view.Items), Center(0, 0, 960, 288))
            .Entry(240, 288, (entry, row) => entry.Card(CardRarity.Legend, row.Icon, entry.Area, row.Amount));
        buttons.Button(ButtonColor.Gold, "Button_Ok", Row(view => view.Fields).OnOk, Places.CelebrationButton);
    }
}

internal sealed class GalleryStageTemplate : ViewTemplate<GUIGalleryStage>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var sky = new Texture(1, 2) { Name = "gallery/sky" };
        // The texture is one pixel wide and two high, so the two colours differ only vertically,
        // and the sprite's rectangle covers both.
        sky.SetPixels([Color.Hex("FFB070"), Color.Hex("1F4FB8")]);
        var stage = StageScreen(new Sprite(sky, new(0, 0, 1, 2)) { Name = "gallery/sky sprite" });
        stage.Image(ScreenIllustration.Logo, Center(0, 700, 960, 420));
        stage.Image(ScreenIllustration.Laurels, Center(0, -120, 900, 600));
        // Lies within the laurels: it spans y -270 to 150, and they span -420 to 180.
        stage.Image(ScreenIllustration.Trophy, Center(0, -60, 420, 420));
        stage.Bar(BarColor.Gold, fields.Progress, Center(0, -840, 912, 38));
        // Takes its y from the Continue button's place, so moving StageButton moves both buttons.
        stage.SquareButton(ScreenIcon.Home, fields.OnCancel, Left(0, Places.StageButton.Position.Y, 164, 164));
        stage.Button(ButtonColor.Gold, "Button_Continue", fields.OnOk, Places.StageButton);
    }
}

internal sealed class GalleryOverlayTemplate : ViewTemplate<GUIGalleryOverlay>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var screen = Overlay();
        screen.Fill(ScreenColors.Ink9.Fade(0.7f), Window).Entering(0.18f);
        screen.RoundButton(ButtonColor.Blue, ScreenIcon.Pause, fields.OnClose, TopLeft(36, 192, 124, 124)).SlidingIn();
        screen.TimerRing(ScreenIcon.PigeonPipsa, fields.Progress, TopLeft(40, 372, 116, 116)).SlidingIn();
        screen.Multiplier(LabelText.Literal("x12"), Top(0, 216, 132, 72)).SlidingIn();
        // Bound to the same progress field as the timer ring, so the two rings run together.
        screen.GadgetRing(ScreenIcon.Umbrella, fields.Progress, BottomRight(66, 300, 248, 248)).SlidingIn();
        var bubble = screen.SpeechBubble(fields.Portrait, "AutorunPrecondition", Center(0, 300, 1008, 360), footer: 108).Popping();
        // A child of the bubble, so its place is measured from the bubble's corner and it pops in
        // with the bubble.
        bubble.Button(ButtonColor.Gold, "Button_Ok", fields.OnOk, BottomRight(36, 30, 280, 100));
        screen.Image(ScreenIllustration.SwipeArrow, Center(0, -300, 480, 480)).Rising();
        screen.Image(ScreenIllustration.Glove, Center(130, -520, 240, 240)).Rising();
    }
}
