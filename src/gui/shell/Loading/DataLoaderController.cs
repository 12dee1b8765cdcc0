using System.Diagnostics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Model;
using Korvat.ResourceManagement;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GUI.Plain;
using Talvo.Tutorials;

namespace Talvo.GUI;

/// <summary>
/// Loads everything that the game needs from its server, one step after the other. A step that fails tells the player and is run
/// again, for there is no game without it.
/// </summary>
public partial class DataLoaderController
{
    private const int MaxIndex = 6;

    private readonly GUIService _guiService = ServiceLocator.Find<GUIService>()!;
    private readonly AccountService _accountService = ServiceLocator.Find<AccountService>()!;
    private readonly LocalizationService _localizationService = ServiceLocator.Find<LocalizationService>()!;
    private readonly DataLoaderEvents _dataLoaderEvents = EventLocator.Find<DataLoaderEvents>();
    private Board _screen = null!;
    private string _label = "";

    /// <summary>The steps that are done.</summary>
    private int _actualIndex;

    /// <param name="configData">The answer to the handshake.</param>
    /// <param name="forceReloadData">The server has become another one: trust nothing that is stored.</param>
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

    /// <param name="value">The progress of the step that runs, from 0 to 100.</param>
    private void SetProgress(float value)
    {
        var percent = (_actualIndex + Math.Clamp(value / 100, 0, 1)) * 100 / MaxIndex;
        _screen.Write(Application.ProductName, $"{_label}\n{(int)percent} %");
    }
}
