/*
 * Builds two step lists as Tutorial objects and runs them around the real tutorials.
 * PerformAllSteps awaits the starter list, then the pending tutorials, then the closer list in a
 * finally block, so the closers run even after an exception. Tutorial.PerformAsync logs a failing
 * step and goes on, so one switch that fails does not keep the later ones from running. The input
 * handler is created by the last starter step and dropped by the last closer step, and its
 * presence is what IsRunning reports.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Ads;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Notifications;

namespace Talvo.Tutorials;

/// <content>Switches off everything that could interrupt a tutorial, and on again after the last one. Both happen on every start.</content>
public sealed partial class TutorialService
{
    /// <summary>Exists while the tutorials run.</summary>
    private TutorialInputHandler? _tutorialInputHandler;

    public bool IsRunning => _tutorialInputHandler != null;

    /// <summary>
    /// Does nothing outside a run, when there is no handler.
    /// </summary>
    public void EnableInputValidator() => _tutorialInputHandler?.EnableInputValidator();

    public void DisableInputValidator() => _tutorialInputHandler?.DisableInputValidator();

    /// <summary>
    /// Runs the list directly instead of through PerformStepAsync, so no start or completion is
    /// tracked for it.
    /// </summary>
    public Task PerformStarterSteps() => InitStarterSteps().PerformAsync();

    public Task PerformCloserStepsAsync() => InitCloserSteps().PerformAsync();

    private static void EnableInterstitials()
    {
        ServiceLocator.Get<AdService>().InterStitialsDisabledForTutorial = false;
        // The gap is reset only when a main navigator exists; the play count is reset either way.
        if (ServiceLocator.Get<GUIService>().MainNavigator != null)
            MainNavigatorController.ResetTabSwitchGap();
        ServiceLocator.Get<UserService>().Me.ResetPlayCount();
    }

    private static void EnableNotifications()
    {
        var push = ServiceLocator.Get<TalvoPushNotificationService>();
        push.AskNotification = true;
        // Asking is allowed from now on, but the set-up and the local senders start only for a
        // player who was already asked.
        if (!push.AskedForNotification)
            return;
        push.Helper.SetupNotifications();
        ServiceLocator.Get<LocalNotificationService>().StartSenders();
    }

    /// <summary>
    /// The default tab is worked out when its step runs, from the first builder of
    /// _stepInitializer, so StartTutorials must fill that list first; with no builder the tab is
    /// None.
    /// </summary>
    private Tutorial InitStarterSteps() =>
        StepListBuilder
            .GetBuilder(TutorialType.None)
            .AddActionStep("DisableNews", () => ServiceLocator.Get<NewsService>().NeedToStartNews = false)
            .AddActionStep("DisableRevive", () => ServiceLocator.Get<GameService>().NeverShowRevivePopup = true)
            .AddActionStep("DisableDailyLoginReward", () => ServiceLocator.Get<DailyLoginRewardService>().Enabled = false)
            .AddActionStep("SetDefaultTabToStore", () => NavigatorHelper.SetDefaultTab(DetermineStarterTab()))
            .AddActionStep("DisableLevelUpPopup", () => _userService.EnabledLevelup = false)
            .AddActionStep("Disable Interstitial ads", () => ServiceLocator.Get<AdService>().InterStitialsDisabledForTutorial = true)
            .AddActionStep("Disable Special Offer popup", () => ServiceLocator.Get<SpecialOfferService>().StarterPackPopupEnabled = false)
            .AddActionStep("Disable back button", () => ServiceLocator.Get<GUIManager>().BackButtonEnabled = false)
            .AddActionStep("Disable RateMe", () => ServiceLocator.Get<RateMeService>().Enabled = false)
            .AddActionStep("Disable EndlessResult", () => ServiceLocator.Get<EndlessLeaderboardService>().NeedNewResult = false)
            .AddActionStep("Init TutorialInputHandler", InitInputHandler)
            .Build();

    /// <summary>
    /// The flags get fixed values, not the ones they had before the starters, so a new switch needs
    /// a step in both lists. Targets are released first, and the input handler goes last, so
    /// IsRunning stays true while the other steps run.
    /// </summary>
    private Tutorial InitCloserSteps() =>
        StepListBuilder
            .GetBuilder(TutorialType.None)
            .AddActionStep("Release targets", TargetHighlighter.ReleaseTargets)
            .AddHidePopupStep()
            .AddActionStep("Reset MainNavigator defaultTab", () => NavigatorHelper.SetDefaultTab(NavigatorTabType.None))
            .AddActionStep("Enable News", () => ServiceLocator.Get<NewsService>().NeedToStartNews = true)
            .AddActionStep("Enable DailyLogin Reward", () => ServiceLocator.Get<DailyLoginRewardService>().Enabled = true)
            .AddActionStep("Enable LevelUp Popup", () => _userService.EnabledLevelup = true)
            .AddActionStep("Enable Interstitial ads", EnableInterstitials)
            .AddActionStep("EnableRevive", () => ServiceLocator.Get<GameService>().NeverShowRevivePopup = false)
            .AddActionStep("Enable Special Offer popup", () => ServiceLocator.Get<SpecialOfferService>().StarterPackPopupEnabled = true)
            .AddActionStep("Enable back button", () => ServiceLocator.Get<GUIManager>().BackButtonEnabled = true)
            .AddActionStep("Enable RateMe", () => ServiceLocator.Get<RateMeService>().Enabled = true)
            .AddActionStep("Enable DeepLink", () => ServiceLocator.Get<DeepLinkService>().TutorialCompleted())
            .AddActionStep("Enable Notifications", EnableNotifications)
            .AddActionStep("Enable EndlessResult", () => ServiceLocator.Get<EndlessLeaderboardService>().NeedNewResult = true)
            .AddActionStep("Deinit TutorialInputHandler", DeinitInputHandler)
            .Build();

    private void InitInputHandler()
    {
        _tutorialInputHandler = new(typeof(GUIInfoPopup));
        _tutorialInputHandler.Init();
    }

    /// <summary>
    /// The handler can be null here, because the closers also run when the starter step that
    /// creates it has failed.
    /// </summary>
    private void DeinitInputHandler()
    {
        _tutorialInputHandler?.Deinit();
        _tutorialInputHandler = null;
    }
}
