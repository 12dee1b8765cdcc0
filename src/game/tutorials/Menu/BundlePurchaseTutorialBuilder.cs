/*
 * Guides the player from the hub to the offers screen, waits for the bundle transaction, and then
 * points at the reward animation until it closes. The same offer service decides whether the
 * tutorial is already done and is handed to the purchase wait. Completion is recorded before the
 * reward is shown, so a later start does not repeat the purchase.
 */
using Korvat.Core;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads from the hub to the store's free first offer, which pays for the following tutorials.</summary>
public sealed class BundlePurchaseTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.BundlePurchase;

    /// <summary>
    /// The balance data names the offer; when the service has no info for that reference, the
    /// tutorial counts as completed.
    /// </summary>
    public override bool CheckCompletedByClientData =>
        Offers.GetInfo(ServiceLocator.Get<BalanceService>().General[General.TutorialBundle].Reference) == null;

    private static SpecialOfferService Offers => ServiceLocator.Get<SpecialOfferService>();

    /// <summary>
    /// The validator is enabled first because the chain opens with a wait, and the first highlight
    /// step, which would also enable it, comes only after that.
    /// </summary>
    public override Tutorial Build() =>
        Builder
            .AddTaskTutorialStep("Enable Input validator", EnableInputValidator)
            .AddWaitForOpenStep(typeof(GUIAgency))
            .AddShowPopupStep("Tutorial_End3")
            .AddHighlightStep(typeof(GUIMainNavigator), "ButtonStore", 0.5f, new(410, -1130))
            .AddWaitForOpenStep(typeof(GUIStoreOffers))
            .AddShowPopupStep("Tutorial_Bundle1_Desc", positionY: -500)
            .AddHighlightStep(typeof(GUIStoreOffers), "TutorialBundle", 0.1f, new(0, 132))
            .AddTaskTutorialStep("Waiting for bundle purchase", WaitForBundlePurchase)
            .AddCompleteStep()
            .AddHidePopupStep()
            .AddWaitForOpenStep(typeof(GUIRewardAnim))
            .AddShowPopupStep(isOverReward: true)
            .AddHighlightStep(typeof(GUIRewardAnim), "GoAnim", 2, new(0, -280))
            .AddWaitForCloseStep(typeof(GUIRewardAnim))
            .Build();

    private static Task WaitForBundlePurchase() => WaitForTransaction(Offers, "inventory/buy_special_offer");
}
