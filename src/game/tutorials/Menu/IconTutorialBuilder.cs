/*
 * Walks through the profile in two kinds of steps: popups with an OK button, which hold the chain
 * until they close, and highlighted buttons, where the wait for the next screen does. The icon is
 * saved after the OK on the icon page and before completion is recorded. The remaining steps open
 * the name tag page, where the name tag tutorial begins.
 */
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads from the hub to the profile, has the player choose an icon, and ends on the page of the name tags.</summary>
public sealed class IconTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.IconSelection;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    /// <summary>
    /// SaveIcon must run while the icon page is open, because it reads the choice from that view.
    /// </summary>
    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_Profile1_Desc", positionY: 0, needOkButton: true)
            .AddHighlightStep(typeof(GUITutorialPopup), "GoAnim", 0.5f, new(167, -105))
            .AddAwaitPopupActionStep()
            .AddShowPopupStep("Tutorial_Profile2_Desc", positionY: 0)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonPlayerProfile", 0.5f, new(-420, -1120))
            .AddWaitForOpenStep(typeof(GUIPlayerProfileTab))
            .AddShowPopupStep("Tutorial_Avatar1_Desc", positionY: 115)
            .AddHighlightStep(typeof(GUIPlayerProfileTab), "ButtonIcons", 0.5f, new(0, 978))
            .AddWaitForOpenStep(typeof(GUICollectionIcon))
            .AddShowPopupStep("Tutorial_Avatar2_Desc", positionY: -205, needOkButton: true)
            .AddHighlightStep(typeof(GUICollectionIcon), "ScrollList")
            .AddAwaitPopupActionStep()
            .AddTaskTutorialStep("SaveIcon", SaveIcon)
            .AddCompleteStep()
            .AddShowPopupStep("Tutorial_Nametag1_Desc", positionY: -205, needBlackout: null, needAnimation: false)
            .AddHighlightStep(typeof(GUIPlayerProfileTab), "ButtonNametags", 0.5f, new(310, 980))
            .AddWaitForOpenStep(typeof(GUICollectionNametag))
            .Build();

    /// <summary>
    /// Takes the id from the page's controller when the step runs, so it gets the player's latest
    /// choice; the view and its controller must exist by then.
    /// </summary>
    private static Task SaveIcon() =>
        Me.Settings.SetSelectedIcon(((CollectionIconController)FindView<GUICollectionIcon>()!.Controller!).CurrentIconId);
}
