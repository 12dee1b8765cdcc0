/*
 * Builds the small popups: a message, a yes-or-no question, the request to allow notifications,
 * the waiting sign and a dialog for test tools. The first two derive from ChiefMessageTemplate,
 * which loads the chief's portrait in AddTo and draws portrait and text in MessageDialog. Their
 * Build methods call MessageDialog first, then put buttons on the panel it returns.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class InfoPopupTemplate : ChiefMessageTemplate<GUIInfoPopup>
{
    protected override void Build()
    {
        var panel = MessageDialog(Row(view => view.Texts).InfoText).Sounding(GameSound.Message);
        // The first message can appear before the localized texts are loaded.
        LabelText ok = new("Button_Ok", InitialText: "OK");
        // The view also keeps the button's object as its close button, besides the tap being bound
        // to OnOk.
        View.CloseButton = panel.Button(ButtonColor.Gold, ok, Row(view => view.Methods).OnOk, Places.DialogButton).Object;
    }
}

internal sealed class YesNoPopupTemplate : ChiefMessageTemplate<GUIYesNoPopup>
{
    protected override void Build()
    {
        var texts = Row(view => view.Texts);
        var panel = MessageDialog(texts.InfoText);
        // Both pairs of buttons occupy the same places, and the bound fields decide which pair
        // shows. A question has a gold Yes and a red No; a warning swaps the colours, and its pair
        // starts hidden so that the two do not overlap.
        AddButtons(panel.Group(panel.Area).ShownBy(texts.QuestionButtons), no: ButtonColor.Red, yes: ButtonColor.Gold);
        AddButtons(panel.Group(panel.Area).ShownBy(texts.WarningButtons).Hidden(), no: ButtonColor.Gold, yes: ButtonColor.Red);
    }

    /// <summary>
    /// The panel passed in is a group with the dialog's full area, so the dialog's button places
    /// fit it unchanged.
    /// </summary>
    private static void AddButtons(Widget panel, ButtonColor no, ButtonColor yes)
    {
        var methods = Row(view => view.Methods);
        panel.Button(no, "Button_No", methods.OnNo, Places.DialogLeftButton);
        panel.Button(yes, "Button_Yes", methods.OnYes, Places.DialogRightButton);
    }
}

/// <summary>A dialog in which the agency's chief says something, above room for one or two buttons.</summary>
internal abstract class ChiefMessageTemplate<TView> : ViewTemplate<TView>
    where TView : GUIScreen, new()
{
    private Sprite _chief = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        // MessageDialog is called from the synchronous Build and reads this sprite, so it is
        // fetched before the base method runs.
        _chief = (await content.Of<TutorialSpeakers>()).Chief;
        await base.AddTo(content);
    }

    /// <summary>Returns the panel.</summary>
    protected Widget MessageDialog(LabelText text)
    {
        var panel = Dialog(720);
        // The badge stands 192 above the panel's top edge and reaches 120 into it, so the text
        // that starts at 144 clears it by 24.
        var badge = panel.Image(ScreenIllustration.SpeakerBadge, Top(0, -192, 312, 312));
        badge.Image(_chief, badge.Area).Popping(delay: 0.1f);
        panel.Value(text, Top(0, 144, 888, 312), HorizontalAlign.Center).Sized(60).Wrapped();
        return panel;
    }
}

internal sealed class NotificationPopupTemplate : ViewTemplate<GUIAskForNotificationPopup>
{
    protected override void Build()
    {
        var panel = Dialog(720, picture: ScreenIcon.Bell);
        panel.Body("AskForNotification_Text", Top(0, 138, 888, 348)).Sized(54);
        panel.Button(ButtonColor.Gold, "Button_Continue", Row(view => view.Fields).OnContinue, Places.DialogButton);
    }
}

internal sealed class WaitingPopupTemplate : ViewTemplate<GUIWaitingPopup>
{
    protected override void Build()
    {
        // Visibility is bound to this group and not to the root, so the shade, the radar and the
        // text appear and vanish together.
        var components = Root.Group(Stretch).ShownBy(Row(view => view.Fields).Components).Entering(0.2f);
        components.Fill(ScreenColors.Ink9.Fade(0.7f), Window);
        var radar = components.Image(ScreenIllustration.Radar, Center(0, 0, 240, 240));
        // One turn takes 1.2 seconds.
        radar.Image(ScreenIllustration.RadarSweep, radar.Area).Spinning(degreesPerSecond: 300);
        components.Outlined("PleaseWaitMsg", Center(0, -198, Places.ColumnWidth, 72)).Sized(48);
    }
}

internal sealed class TestToolsPopupTemplate : ViewTemplate<GUITestToolsPopup>
{
    protected override void Build() => Dialog(720);
}
