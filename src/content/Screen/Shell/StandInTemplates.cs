/*
 * Builds two screens that stand in for outside services: a test purchase with a Yes and a No
 * button, and a video placeholder. The purchase dialog shows the item's icon and question from the
 * view's fields above a fixed notice. The video screen draws a monitor with coloured stripes, and
 * the view's fields drive its progress bar, remaining time and close button.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class TestPaymentTemplate : ViewTemplate<GUITestPayment>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var panel = Dialog(960, "TestStore_Title");
        panel.Rays(ScreenColors.Gold.Fade(0.4f), Top(0, 12, 480, 480));
        panel.Image(fields.Icon, Top(0, 132, 240, 240)).Popping(delay: 0.1f);
        panel.Title(fields.Question, Top(0, 402, 912, 156)).Wrapped();
        var notice = panel.Well(Top(0, 582, 912, 132));
        notice.Image(ScreenIcon.Info, Left(30, 0, 78, 78));
        // The icon ends 108 from the well's left edge and this text starts at 132, which leaves 24
        // between them.
        notice.Body("TestStore_Notice", Right(30, 0, 750, 120), HorizontalAlign.Left);
        panel.Button(ButtonColor.Red, "Button_No", fields.OnNo, Places.DialogLeftButton);
        panel.Button(ButtonColor.Green, "Button_Yes", fields.OnYes, Places.DialogRightButton);
    }
}

/// <summary>A monitor with a test card and a countdown.</summary>
internal sealed class PlaceholderVideoTemplate : ViewTemplate<GUIPlaceholderVideo>
{
    private static readonly string[] TestCardColors = ["E8EEFF", "FFD23E", "35E0F2", "5BD96B", "C592FF", "FF5A4E", "2F7BEA"];

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // Everything hangs on this one group, so the whole screen enters as a unit.
        var stage = Overlay().Group(Stretch).Entering(0.2f);
        stage.Fill(ScreenColors.Ink9, Window);
        stage.Rays(ScreenColors.Line.Fade(0.3f), Center(0, 240, 2200, 2200));

        var monitor = stage.Panel(Center(0, 240, 1008, 912));
        var picture = monitor.Group(Top(0, 96, 912, 648));
        // Seven colours on a picture 912 wide give stripes of about 130.3. Each is drawn 1 wider
        // than its step, so that no gap shows between neighbours; the last one reaches 1 past the
        // picture.
        var stripe = picture.Width / TestCardColors.Length;
        foreach (var (index, color) in TestCardColors.Index())
            picture.Fill(Color.Hex(color), Left(index * stripe, 0, stripe + 1, picture.Height));
        picture.Fade(ScreenColors.Ink9.Fade(0.7f), picture.Area);
        picture.Image(ScreenIllustration.Seal, Center(0, 0, 420, 420)).Pulsing(scale: 1.06f, seconds: 1);
        monitor.Ribbon("PlaceholderVideo_Title", Top(0, -72, 720, 144));
        // The bar ends at 816 of the monitor's 1008, and the time's box starts at 834, so the two
        // stay 18 apart.
        monitor.Bar(BarColor.Gold, fields.Progress, BottomLeft(48, 66, 768, 38));
        monitor.Headline(fields.RemainingTime, BottomRight(42, 24, 132, 126)).Tinted(ScreenColors.Gold);

        stage.Body("PlaceholderVideo", Center(0, -378, 912, 216)).Sized(54);
        stage.Button(ButtonColor.Red, LabelText.Localized(fields.CloseText), fields.OnClose, Center(0, -720, 640, 130));
    }
}
