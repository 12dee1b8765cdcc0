/*
 * Wraps the ad service's Show calls with what the game needs around an ad. The placement overload
 * swallows exceptions and, for rewarded ads, follows up with a result message and a short wait;
 * the network overload mutes the sound and rethrows. Both run the ad through KeepAnalyticsSession,
 * which listens to the ad service's before and after events and toggles a flag on the shared
 * analytics instance.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Stage;
using Talvo.Ads;
using Talvo.Definitions;
using Talvo.Sounds;

namespace Talvo.GUI;

/// <summary>Presents one ad, with the popups around it. Create a new instance for each ad.</summary>
public class TalvoAdProvider
{
    private const float SecondsAfterVideo = 2;

    private readonly AdService _adService = ServiceLocator.Get<AdService>();
    private readonly GUIService _guiService = ServiceLocator.Get<GUIService>();

    /// <summary>Exceptions are logged, not thrown.</summary>
    public async Task<AdState> ShowAd(AdType adType, string placement)
    {
        // Returned if the show call throws. If a popup throws later, the real result is already
        // stored here and is still returned.
        var state = AdState.NoAdsAvailable;
        try
        {
            state = await KeepAnalyticsSession(() => _adService.Show(adType, placement));
            if (adType == AdType.Rewarded)
            {
                // Returns at once after a success; otherwise the message comes before the wait.
                await ShowAdResultPopup(state);
                await _guiService.WithWaitingPopup(() => Wait.RealSeconds(SecondsAfterVideo).AsTask());
            }
        }
        catch (Exception exception)
        {
            Log.Error("{0}", exception);
        }
        return state;
    }

    /// <summary>Shows an ad of one network, with the game muted and without popups.</summary>
    public async Task<AdState> ShowAd<T>(AdType adType)
        where T : IAdNetwork
    {
        var soundManager = ServiceLocator.Get<SoundManager>();
        soundManager.SetPauseMute(true);
        try
        {
            return await KeepAnalyticsSession(() => _adService.Show<T>(adType, placement: null));
        }
        catch (Exception exception)
        {
            Log.Error("{0}", exception);
            throw;
        }
        finally
        {
            // Runs after the rethrow as well, so a failed ad does not leave the game muted.
            soundManager.SetPauseMute(false);
        }
    }

    public Task ShowAdResultPopup(AdState state)
    {
        if (state == AdState.Success)
            return Task.CompletedTask;
        var texts = ServiceLocator.Get<LocalizationService>();
        // Started gets the same text as Canceled, and a state without a text of its own shows its
        // name.
        var message = state switch
        {
            AdState.Started or AdState.Canceled => texts.Localize(LocalizationKeys.ADSCANCELED),
            AdState.Failed => texts.Localize(LocalizationKeys.ADSFAILED),
            AdState.NoAdsAvailable => texts.Localize(LocalizationKeys.ADSNOTAVAILABLE),
            _ => $"{state}",
        };
        return _guiService.PopupMessage(message, needCloseButton: true);
    }

    /// <summary>Keeps the focus loss during an ad from starting a new analytics session.</summary>
    private async Task<AdState> KeepAnalyticsSession(Func<Task<AdState>> show)
    {
        _adService.BeforeShowAd.AddListener(this, OnBeforeShowAd);
        _adService.AfterShowAd.AddListener(this, OnAfterShowAd);
        try
        {
            // The await matters: returning the bare task would run the finally block, and remove
            // the listeners, before the ad has ended.
            return await show();
        }
        finally
        {
            _adService.BeforeShowAd.RemoveListener(OnBeforeShowAd);
            _adService.AfterShowAd.RemoveListener(OnAfterShowAd);
        }
    }

    private void OnBeforeShowAd() => KorvatAnalytics.SharedInstance.RequiresNewSession = false;

    private void OnAfterShowAd() => KorvatAnalytics.SharedInstance.RequiresNewSession = true;
}
