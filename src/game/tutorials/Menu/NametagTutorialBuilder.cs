/*
 * Works on the name tag page: the player confirms a choice with the popup's OK button, the choice
 * is saved, completion is recorded, and the navigator leads back to the hub.
 */
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Has the player choose a name tag, and leads back to the hub.</summary>
public sealed class NametagTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.NameTagSelection;

    public override NavigatorTabType DefaultTabRequirement => NavigatorTabType.PlayerProfile;

    /// <summary>
    /// Repeats the last steps of the icon tutorial, since Build highlights a list on the name tag
    /// page and needs that page open.
    /// </summary>
    public override Tutorial BuildCondition() =>
        ResumeOn(typeof(GUIPlayerProfile))
            .AddShowPopupStep("Tutorial_Nametag1_Desc", positionY: -205)
            .AddHighlightStep(typeof(GUIPlayerProfileTab), "ButtonNametags", 0.5f, new(310, 980))
            .AddWaitForOpenStep(typeof(GUICollectionNametag))
            .Build();

    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_Nametag2_Desc", positionY: -835, needOkButton: true)
            .AddHighlightStep(typeof(GUICollectionNametag), "ScrollList")
            .AddAwaitPopupActionStep()
            .AddTaskTutorialStep("SaveNametag", SaveNamtetag)
            .AddCompleteStep()
            .AddShowPopupStep("Tutorial_Nametag3_Desc", positionY: 0)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonAgency", 0.5f, new(135, -1123))
            .AddWaitForOpenStep(typeof(GUIAgency))
            .Build();

    /// <summary>
    /// Reads the selection from the open page's controller, so it has to run before the player is
    /// led to the hub.
    /// </summary>
    private static Task SaveNamtetag() =>
        Me.Settings.SetSelectedNameTag(((CollectionNametagController)FindView<GUICollectionNametag>()!.Controller!).CurrentNametagId);
}
