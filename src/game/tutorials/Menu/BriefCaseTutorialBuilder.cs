/*
 * Builds one chain of steps from the navigator's store button through the briefcases to the screen
 * that opens the box. Highlight steps only point at a control, so the wait for the next screen is
 * what holds the chain until the player has tapped. Completion is recorded once the server has
 * answered the purchase, and the closing wait for the store follows it.
 */
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads to the store's briefcases, and has the player open the first one with its key.</summary>
public sealed class BriefCaseTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.MysteryBoxPurchase;

    /// <summary>
    /// Judged by the tutorial currency left: an amount of 1 gives false, 0 gives true.
    /// </summary>
    public override bool CheckCompletedByClientData => Me.Inventory.GetItemAmount((uint)CurrencyType.TutorialBoxCurrency) <= 0;

    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    /// <summary>
    /// The purchase wait is passed as a lambda, so it begins when its step runs, not while the
    /// chain is built.
    /// </summary>
    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_Briefcase1_Desc", positionY: -560)
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonStore", 0.5f, new(415, -1130))
            .AddWaitForOpenStep(typeof(GUIStore))
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIStore), "ButtonBriefCases", 0.5f, new(310, 977))
            .AddWaitForOpenStep(typeof(GUIStoreBriefcases))
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIStoreBriefcases), "TutorialBox", 0.5f, new(0, 330))
            .AddWaitForOpenStep(typeof(GUIMysteryBoxOpen))
            .AddShowPopupStep(isOverReward: true)
            .AddHighlightStep(typeof(GUIMysteryBoxOpen), ["MysteryBox3D", "ButtonOk", "Opening", "Opened"])
            .AddTaskTutorialStep("Waiting for opening briefcase", () => WaitForNetworkResponse("inventory/buy_item"))
            .AddCompleteStep()
            .AddWaitForOpenStep(typeof(GUIStore))
            .Build();
}
