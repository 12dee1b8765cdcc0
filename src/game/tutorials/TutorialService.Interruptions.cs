using Korvat.Client.Network;
using Korvat.Core;
using Korvat.GUIEngine;
using Stage;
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

    private static DispatchAsync<HttpRequest> Resynchronized => ServiceLocator.Get<ConsistencyService>().Resynchronized;

    public void EnableInputValidator() => _tutorialInputHandler?.EnableInputValidator();

    public void DisableInputValidator() => _tutorialInputHandler?.DisableInputValidator();

    public Task PerformStarterSteps() => InitStarterSteps().PerformAsync();

    public Task PerformCloserStepsAsync() => InitCloserSteps().PerformAsync();

    /// <summary>
    /// Restarts the game after a lost response, which a step would await forever. Tutorials resume from the server state.
    /// </summary>
    /// <returns>A task that never completes, because the request's caller must not go on without its services.</returns>
    private static Task RestartGame(HttpRequest lostRequest)
    {
        Bootstrapper.RestartGame();
        return new Completion().Task;
    }

    private static void EnableInterstitials()
    {
        ServiceLocator.Get<AdService>().InterStitialsDisabledForTutorial = false;
        if (ServiceLocator.Get<GUIService>().MainNavigator != null)
            MainNavigatorController.ResetTabSwitchGap();
        ServiceLocator.Get<UserService>().Me.ResetPlayCount();
    }

    private static void EnableNotifications()
    {
        var push = ServiceLocator.Get<TalvoPushNotificationService>();
        push.AskNotification = true;
        if (!push.AskedForNotification)
            return;
        push.Helper.SetupNotifications();
        ServiceLocator.Get<LocalNotificationService>().StartSenders();
    }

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
            .AddActionStep("Restart on a lost response", () => Resynchronized.AddListener(RestartGame))
            .Build();

    private Tutorial InitCloserSteps() =>
        StepListBuilder
            .GetBuilder(TutorialType.None)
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
            .AddActionStep("Stop restarting on a lost response", () => Resynchronized.RemoveListener(RestartGame))
            .Build();

    private void InitInputHandler()
    {
        _tutorialInputHandler = new(typeof(GUIInfoPopup));
        _tutorialInputHandler.Init();
    }

    private void DeinitInputHandler()
    {
        _tutorialInputHandler?.Deinit();
        _tutorialInputHandler = null;
    }
}
