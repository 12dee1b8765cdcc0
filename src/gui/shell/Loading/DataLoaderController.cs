using System.Diagnostics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Stage;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI.Plain;

namespace Talvo.GUI;

/// <summary>
/// Loads the start-up data from the server, step by step. Every step is required, so a failed step shows an error and is retried.
/// </summary>
public partial class DataLoaderController
{
    private const int MaxIndex = 6;

    private readonly GUIService _guiService = ServiceLocator.Get<GUIService>();
    private readonly AccountService _accountService = ServiceLocator.Get<AccountService>();
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();
    private readonly DataLoaderEvents _dataLoaderEvents = EventLocator.Find<DataLoaderEvents>();
    private Board _screen = null!;
    private string _label = "";

    /// <summary>Number of completed steps.</summary>
    private int _actualIndex;

    /// <param name="configData">The handshake response.</param>
    /// <param name="forceReloadData">Bypasses all caches, because the server has changed.</param>
    public async Task LoadData(JObject configData, bool forceReloadData)
    {
        _screen = Board.Show("Loading");
        try
        {
            await LoadLocalization(configData, forceReloadData, "");
            await LoginUser(_localizationService.Localize(LocalizationKeys.LOADING_LOGIN));
            await LoadBalance(
                configData,
                forceReloadData,
                _localizationService.Localize(LocalizationKeys.LOADING_BALANCE),
                _accountService.BalanceFilePath
            );
            await LoadUserData(_localizationService.Localize(LocalizationKeys.LOADING_USERPROGRESS));
            var started = Stopwatch.GetTimestamp();
            await LoadRemoteAssetBundles(configData, forceReloadData, _localizationService.Localize(LocalizationKeys.LOADING_ASSETBUNDLE));
            var bundleTime = Math.Round(Stopwatch.GetElapsedTime(started).TotalSeconds, 3);
            _label = _localizationService.Localize(LocalizationKeys.LOADING_COMPLETED);
            SetProgress(100);
            TrackLoading(bundleTime);
            await Wait.Seconds(0.1f);
        }
        finally
        {
            _screen.Close();
        }
    }

    /// <param name="value">Progress of the current step, from 0 to 100.</param>
    private void SetProgress(float value)
    {
        var percent = (_actualIndex + Math.Clamp(value / 100, 0, 1)) * 100 / MaxIndex;
        _screen.Write(Application.ProductName, $"{_label}\n{(int)percent} %");
    }
}
