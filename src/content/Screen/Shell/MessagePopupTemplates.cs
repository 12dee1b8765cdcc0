using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class InfoPopupTemplate : ViewTemplate<GUIInfoPopup>
{
    protected override void Build()
    {
        var panel = MessageDialog(Row(view => view.Texts).InfoText);
        View.CloseButton = panel.Button(ButtonColor.Gold, "Button_Ok", Row(view => view.Methods).OnOk, Places.DialogButton).Object;
    }
}

internal sealed class YesNoPopupTemplate : ViewTemplate<GUIYesNoPopup>
{
    protected override void Build()
    {
        var methods = Row(view => view.Methods);
        var panel = MessageDialog(Row(view => view.Texts).InfoText);
        panel.Button(ButtonColor.Red, "Button_No", methods.OnNo, Places.DialogLeftButton);
        panel.Button(ButtonColor.Gold, "Button_Yes", methods.OnYes, Places.DialogRightButton);
    }
}

internal sealed class NotificationPopupTemplate : ViewTemplate<GUIAskForNotificationPopup>
{
    protected override void Build() =>
        MessageDialog("AskForNotification_Text", ScreenIcon.Bell)
            .Button(ButtonColor.Gold, "Button_Continue", Row(view => view.Fields).OnContinue, Places.DialogButton);
}

/// <summary>It has no fade-out, because a request that starts while the popup is closing would get no popup.</summary>
internal sealed class WaitingPopupTemplate : ViewTemplate<GUIWaitingPopup>
{
    protected override void Build()
    {
        var components = Root.Group(Stretch).ShownBy(Row(view => view.Fields).Components).Entering(0.2f);
        components.Fill(ScreenColors.Ink9.Fade(0.7f), Window);
        var radar = components.Image(ScreenIllustration.Radar, Center(0, 0, 240, 240));
        radar.Image(ScreenIllustration.RadarSweep, radar.Area).Spinning(degreesPerSecond: 300);
        components.Outlined("PleaseWaitMsg", Center(0, -198, Places.ColumnWidth, 72)).Sized(48);
    }
}

internal sealed class TestToolsPopupTemplate : ViewTemplate<GUITestToolsPopup>
{
    protected override void Build() => Dialog(720);
}
