using System.Diagnostics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Json;
using Stage;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.GUI;

public class DataLoaderModel : IGUIModel;

/// <summary>
/// Loads the start-up data from the server, step by step. Every step is required, so a failed step shows an error and is retried.
/// </summary>
public partial class DataLoaderController(DataLoaderModel model) : GUIBaseScreenController<DataLoaderModel, GUIDataLoader>(model)
{
    /// <summary>The segments of the bar: six steps and the completion.</summary>
    private const int MaxIndex = 7;

    private readonly AccountService _accountService = ServiceLocator.Get<AccountService>();
    private readonly DataLoaderEvents _dataLoaderEvents = EventLocator.Find<DataLoaderEvents>();

    /// <summary>Number of completed steps.</summary>
    private int _actualIndex;

    private DataLoaderTexts Texts => _gui.Texts.DataRow;

    /// <summary>Shows the screen, and completes when it has closed.</summary>
    /// <param name="configData">The handshake response.</param>
    /// <param name="forceReloadData">Bypasses all caches, because the server has changed.</param>
    public async Task LoadData(JObject configData, bool forceReloadData)
    {
        await ShowAsync(alignZpos: true);
        try
        {
            await LoadLocalization(configData, forceReloadData, "");
            await LoginUser(Localize(LocalizationKeys.LOADING_LOGIN));
            await LoadBalance(configData, forceReloadData, Localize(LocalizationKeys.LOADING_BALANCE), _accountService.BalanceFilePath);
            await LoadUserData(Localize(LocalizationKeys.LOADING_USERPROGRESS));
            await ReportRestoredProgress();

            var started = Stopwatch.GetTimestamp();
            await LoadRemoteAssetBundles(configData, forceReloadData, Localize(LocalizationKeys.LOADING_ASSETBUNDLE));
            var bundleTime = SecondsSince(started);
            var benchmarkTime = await Benchmark();

            SetProgress(100);
            Texts.Label.Set(Localize(LocalizationKeys.LOADING_COMPLETED));
            TrackLoading(benchmarkTime, bundleTime);
            await Wait.Seconds(0.1f);
        }
        finally
        {
            await CloseAsync();
        }
    }

    protected override void InitializeEx()
    {
        SetProgress(0);
    }

    private static double SecondsSince(long timestamp) => Math.Round(Stopwatch.GetElapsedTime(timestamp).TotalSeconds, 3);

    private string Localize(string key) => _localizationService.Localize(key);

    /// <param name="value">Progress of the current step, from 0 to 100.</param>
    private void SetProgress(float value)
    {
        var percent = (_actualIndex + Math.Clamp(value / 100, 0, 1)) * 100 / MaxIndex;
        Texts.Progress.Set($"{(int)percent} %");
        Texts.Progressbar.Set(percent / 100);
    }
}
