/*
 * Carries out the loading steps that LoadData awaits one after another, from the localization to
 * the benchmark. Server requests go through RunLoaderTask, which repeats a step until it succeeds
 * and then raises _actualIndex, the step count from which SetProgress places the bar. The
 * background bundle download and the benchmark bypass it and raise the index themselves, so the
 * count is six when LoadData sets the final 100 percent.
 */
using System.Diagnostics;
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.ResourceManagement;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Notifications;
using Talvo.Rendering;
using Talvo.Sounds;
using Talvo.Tutorials;

namespace Talvo.GUI;

/// <content>The loading steps, in order.</content>
public partial class DataLoaderController
{
    private async Task LoadLocalization(JObject configData, bool forceReloadData, string caption)
    {
        _localizationService.OnDownloadProgress.AddListener(OnDownloadProgress);
        try
        {
            // Retries happen inside this call, so the listener stays attached through all
            // attempts.
            await RunLoaderTask(() => _localizationService.LoadAsync(configData, forceReloadData), caption);
        }
        finally
        {
            // A listener left behind could move the bar during later steps.
            _localizationService.OnDownloadProgress.RemoveListener(OnDownloadProgress);
        }
    }

    private Task LoginUser(string caption) => RunLoaderTask(_accountService.LoginAsync, caption);

    private async Task LoadBalance(JObject configData, bool forceReloadData, string caption, string balanceFilePath)
    {
        BalanceLoaderService loader = new();
        // Returns only after a successful load, so BalanceData is read afterwards.
        await RunLoaderTask(() => loader.LoadAsync(configData[ServerFields.ASSET_URL]!, balanceFilePath, forceReloadData), caption);
        ServiceLocator.Get<BalanceService>().InitBalance(loader.BalanceData!);
        // Raised after InitBalance, so that listeners find the new balance in place.
        _dataLoaderEvents.BalanceDownloaded.Raise();
    }

    private Task LoadUserData(string caption) => RunLoaderTask(_accountService.LoadUserData, caption);

    /// <summary>Tells the player, once, that an older copy has replaced the damaged saved game.</summary>
    private async Task ReportRestoredProgress()
    {
        var me = ServiceLocator.Get<UserService>().Me;
        // Nothing was restored, or this same copy was reported before.
        if (me.RestoredFrom is not { } copied || copied == me.ReportedRestoredFrom)
            return;
        await _guiService.PopupText(LocalizationKeys.PROGRESS_RESTORED, copied.ToLocalTime().ToString("g", Device.Culture));
        // Set after the popup, so a message that failed to show does not count as reported.
        me.ReportedRestoredFrom = copied;
    }

    /// <summary>A player who has not completed the tutorial run does not wait for the download.</summary>
    private async Task LoadRemoteAssetBundles(JObject configData, bool forceReloadData, string caption)
    {
        var bundles = ServiceLocator.Get<AssetBundleService>();
        AssetBundleConfig config = new(
            configData[ServerFields.ASSETBUNDLE_INFO].AsArray(),
            configData[ServerFields.ASSET_URL],
            _accountService.IsTestAccount,
            keys: null,
            forceReloadData,
            AssetDataBase.UseLocalAssetBundles
        );
        if (!ServiceLocator.Get<TutorialService>().IsCompleted(TutorialType.Ingame))
        {
            // Not awaited, so its errors do not reach the retry loop here;
            // AssetBundleLoadingPopupController reports and retries them.
            TaskRunner.Run(bundles.DownloadAsync(config));
            // RunLoaderTask is skipped here, so the step has to be counted by hand.
            _actualIndex++;
            return;
        }

        using AssetLoadingProgressbarSetter progress = new(progressBar: null, Texts.FileProgress);
        // The overall download progress fills this step's segment. With four steps done and 2.5 of
        // 10 files loaded, 25 arrives and the bar shows (4 + 0.25) * 100 / 7, or 60 %.
        progress.ProgressBarChanged.AddListener(SetProgress);
        Texts.FileProgress.SetVisible(true);
        await RunLoaderTask(() => bundles.DownloadAsync(config), caption);
        Texts.FileProgress.SetVisible(false);
    }

    /// <summary>Sets the quality level. Returns the seconds spent loading the benchmark scene, or 0 if it is not needed.</summary>
    private async Task<double> Benchmark()
    {
        var duration = 0.0;
        if (BenchmarkManager.IsBenchmarkNeeded())
        {
            var started = Stopwatch.GetTimestamp();
            await Scenes.Load(BenchmarkManager.SceneName);
            // Covers the loading of the scene only, not the measurement that follows.
            duration = SecondsSince(started);
        }
        else
            BenchmarkManager.SetQualityBySavedScore();

        // Raised before the measurement, whose progress therefore fills the last segment, from 85
        // % upwards.
        _actualIndex++;
        Texts.Label.Set(Localize(LocalizationKeys.LOADING_BENCHMARK));
        await Wait.Seconds(0.05f);
        await (ServiceLocator.Find<BenchmarkManager>() is { } benchmark ? WaitForBenchmark(benchmark) : CountUp());
        return duration;
    }

    private async Task WaitForBenchmark(BenchmarkManager benchmark)
    {
        // Polls four times a second, since progress is read from the manager and not announced by
        // an event.
        while (!benchmark.IsFinished())
        {
            SetProgress(benchmark.GetProgress() * 100);
            await Wait.Seconds(0.25f);
        }
        await Scenes.Unload(BenchmarkManager.SceneName);
        // The benchmark scene has replaced the lighting of the menus.
        _guiService.DisableGUIMood();
        // EnableGUIMood returns at once while an instance exists, so only the preceding disable
        // makes it apply the preset again.
        _guiService.EnableGUIMood();
    }

    /// <summary>Fills the bar's segment of a step that has nothing to do.</summary>
    private async Task CountUp()
    {
        // Ends at 90 after about 0.3 seconds; LoadData then sets 100.
        for (var progress = 0; progress < 100; progress += 10)
        {
            SetProgress(progress);
            await Wait.Seconds(0.03f);
        }
    }

    /// <summary>
    /// Takes a function instead of a task, because a retry needs a new attempt; awaiting a failed
    /// task again would only rethrow its exception.
    /// </summary>
    private async Task RunLoaderTask(Func<Task> loaderTask, string guiInfo)
    {
        Texts.Label.Set(guiInfo);
        SetProgress(0);
        // There is no limit on attempts. The error popup is awaited before the next one starts.
        while (await TryToRun(loaderTask) is { } showError)
            await showError();
        _actualIndex++;
        await Wait.Seconds(0.05f);
    }

    /// <summary>Returns null on success, otherwise a function that shows the error.</summary>
    private async Task<Func<Task>?> TryToRun(Func<Task> loaderTask)
    {
        // The call itself is inside the try, so exceptions thrown before the first await are also
        // caught and lead to a retry.
        try
        {
            await loaderTask();
            return null;
        }
        catch (DataLoaderException exception)
        {
            Log.Error("Response: {0}   Exception: {1}", exception.GetResponseErrorMessage(), exception);
            return () => _guiService.PopupDataLoaderException(exception);
        }
        catch (Exception exception)
        {
            Log.Error("{0}", exception);
            return () => _guiService.PopupClientError(TalvoClientError.DataLoaderError);
        }
    }

    /// <summary>
    /// Three of eight files give 37.5. Zero files count as done, which also avoids a division by
    /// zero.
    /// </summary>
    private void OnDownloadProgress(int currentFileIndex, int fileCount) =>
        SetProgress(fileCount > 0 ? 100f * currentFileIndex / fileCount : 100);

    /// <summary>
    /// The bundle time includes error popups and retries, and is close to zero when the download
    /// runs in the background.
    /// </summary>
    private void TrackLoading(double benchmarkTime, double bundleTime) =>
        ServiceLocator
            .Get<AnalyticsService>()
            .TrackEvent(
                "InitLoadComplete",
                new()
                {
                    [AnalyticsKeys.LOADTIME] = (float)Clock.RealTime,
                    [AnalyticsKeys.BENCHMARKTIME] = benchmarkTime,
                    [AnalyticsKeys.ASSETBUNDLEDOWNLOADTIME] = bundleTime,
                    [AnalyticsKeys.MUSICENABLED] = !ServiceLocator.Get<MusicManager>().IsMuted,
                    [AnalyticsKeys.SOUNDENABLED] = !ServiceLocator.Get<SoundManager>().IsSoundMuted,
                    [AnalyticsKeys.LANGUAGE] = _localizationService.SelectedLanguage.Name,
                    [AnalyticsKeys.NOTIFICATIONSENABLED] = ServiceLocator.Get<LocalNotificationService>().CanSendLocalNotifications,
                }
            );
}
