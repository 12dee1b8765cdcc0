/*
 * Shows popups that normally need a store, an advert, a sign-in, a download or the tutorial, by
 * opening their controllers directly and supplying the missing events. Run plays them one after
 * another, awaiting each popup's task before the next opens. Those tasks end when the popup is
 * answered, so they are held in a variable while the states are shown and the control is tapped.
 * The tutorial popup works differently: its ShowPopup call is awaited first, and HidePopup takes
 * it down.
 */
using Korvat.Core;
using Korvat.ResourceManagement;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The test store, the placeholder video, the account selector, the download and the tutorial popup.</summary>
internal sealed class PopupTour : ScreenTour
{
    private const float PopupSettleSeconds = 0.4f;

    protected override async Task Run()
    {
        // The video would run for 5 seconds, but it is shown after 1 and closed by a tap, and its
        // task is awaited so that it is gone before the payment question.
        var video = Gui.ShowPlaceholderVideo(seconds: 5, hasReward: true);
        await Show<GUIPlaceholderVideo>("playing", settleSeconds: 1);
        await Tap("OnClose");
        await video;

        var payment = Gui.ShowTestPayment((uint)BundleType.HardCurrencyPack1, "$0.99");
        await Show<GUITestPayment>("question", PopupSettleSeconds);
        // Declines, so the payment ends without a purchase.
        await Tap("OnNo");
        await payment;

        var notice = new AskForNotificationPopupController(new()).WaitForResponse();
        await Show<GUIAskForNotificationPopup>("open", PopupSettleSeconds);
        await Tap("OnContinue");
        await notice;

        await ShowAccountSelector();
        await ShowDownload();
        await ShowTutorialPopup();
    }

    /// <summary>The local server has no social sign-in, so the player's own account stands in for the other one.</summary>
    private async Task ShowAccountSelector()
    {
        OfflineAccountSelector selector = new();
        // Starts the popup without awaiting it. The other account stays unloaded until
        // ShowOtherAccount is called, which gives two states from one popup.
        var selection = selector.WaitForResponse();
        await Show<GUIAccountSelector>("other-not-loaded", PopupSettleSeconds);
        selector.ShowOtherAccount(GameState.Me, "guid");
        await Show<GUIAccountSelector>("both", PopupSettleSeconds);
        await Tap("OnCloseClick");
        await selection;
    }

    /// <summary>All bundles are loaded already, so a download is held at its start by clearing its flag.</summary>
    private async Task ShowDownload()
    {
        var bundles = ServiceLocator.Get<AssetBundleService>();
        // Has to happen before the popup is opened, since a finished download would give it
        // nothing to wait for.
        bundles._downloader.IsDownloadCompleted = false;
        var download = new AssetBundleLoadingPopupController(new()).WaitForResponse();
        await Show<GUIAssetBundleLoadingPopup>("no-files", PopupSettleSeconds);
        // Nothing is being transferred, so the progress event is raised by hand with 7 and 12 to
        // fill the popup.
        bundles.DownloadProgressChanged.Raise(7, 12);
        await Show<GUIAssetBundleLoadingPopup>("downloading", settleSeconds: 1.1f);
        var error = Gui.PopupDataLoaderException(new("The download has failed.", new IOException()));
        await Show<GUIInfoPopup>("over-download", PopupSettleSeconds);
        await Tap("OnOk");
        await error;
        // Requests an empty list of bundles, so this call can finish without fetching any and
        // release the held popup. Awaiting the popup's task before this call would wait for
        // something that has not been started.
        await bundles.DownloadAsync(new([], needTestBundles: false, forceReload: false, useLocalAssetBundles: false));
        await download;
    }

    private async Task ShowTutorialPopup()
    {
        // Returns once the popup is up, not when it is answered, so it can be awaited before the
        // shot. A positive positionY puts the popup at the top, and the negative one further down
        // puts it at the bottom.
        await TutorialPopupController.ShowPopup(
            new("Tutorial_FT1_Desc", positionY: 905, needOkButton: true, needBlackout: true, needAnimation: true)
        );
        await Show<GUITutorialPopup>("top-with-ok", settleSeconds: 2);
        await Tap("OnOK");
        await TutorialPopupController.HidePopup();
        await Closed<GUITutorialPopup>();

        await TutorialPopupController.ShowPopup(
            new("Tutorial_FT2_Desc", positionY: -835, needOkButton: false, needBlackout: false, needAnimation: true)
        );
        await Show<GUITutorialPopup>("bottom-without-ok", settleSeconds: 0.6f);
        await TutorialPopupController.HidePopup();
        await Closed<GUITutorialPopup>();

        await TutorialPopupController.ShowPopup(
            new(description: null, positionY: null, needOkButton: false, needBlackout: false, needAnimation: false)
        );
        // Instance is set while a popup exists, so the highlight comes after ShowPopup. With no
        // description or position given, the highlight is what this state has to show.
        TutorialPopupController.Instance!.InitHighlightVfx(blackoutDelay: 0, new(0, -895), needAspectScale: false);
        await Show<GUITutorialPopup>("pointing-without-text", settleSeconds: 0.7f);
        await TutorialPopupController.HidePopup();
    }

    /// <summary>
    /// Replaces the loading of the other player's data with a finished task, so that no request is
    /// made and the tour decides when the other account appears.
    /// </summary>
    private sealed class OfflineAccountSelector() : AccountSelectorController(new(GameState.Me, SignInToken: ""))
    {
        protected override Task LoadOtherPlayerData() => Task.CompletedTask;
    }
}
