/*
 * Starts the game from the scene's authored references. StartGame, called by the Bootstrapper or
 * by OnStart, merges the configuration, initializes the framework with it, checks the server
 * address and calls OnStartup. That binds the services, starts the backend and the game service,
 * and sets the fields that the focus and clock handling waits for. Later events drive the rest:
 * loaded asset bundles lead to the login listeners, a loaded balance sets the store and the
 * restart delay, and localization events refresh the GUI texts.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.MicroTransaction;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Notifications;
using Talvo.Purchasing;

namespace Talvo;

/// <summary>
/// The composition root, on the main scene's object of the same name. It binds the services, starts the game and forwards focus changes and
/// quit. A restart creates a new instance.
/// </summary>
public partial class TalvoAppContext : Script, IAppContext
{
    /// <summary>JSON configs of the debug and release builds.</summary>
    [Authored]
    internal TextAsset _debugConfig = null!;

    [Authored]
    internal TextAsset _releaseConfig = null!;

    [Authored]
    internal GUIManager _guiManager = null!;

    [Authored]
    internal TalvoLocalNotificationService _localNotificationService = null!;

    /// <summary>
    /// Serves two purposes: the push service holds it as its helper, and OnStartup starts the
    /// backend through it.
    /// </summary>
    [Authored]
    internal BackendHelper _backendHelper = null!;

    [Authored]
    internal TalvoSocialService _socialService = null!;

    [Authored]
    internal NetworkConfiguration _networkConfiguration = new();

    /// <summary>This and the next two are passed on in <see cref="GameServiceParameters"/>, for test builds.</summary>
    [Authored]
    internal bool _runAutoTest;

    [Authored]
    internal TextAsset? _testCase;

    [Authored]
    internal bool _recordGUIInteractions;

    /// <summary>Carries true when the window is minimized or loses focus.</summary>
    public Dispatch<bool> OnFocusChange { get; } = new();
    public Dispatch OnApplicationExit { get; } = new();

    /// <summary>Merged over the packed configuration, if the file exists.</summary>
    private static string ConfigFile => Path.Combine(Folders.Data, "config.json");

    /// <summary>Called by the <see cref="Bootstrapper"/>, if there is one.</summary>
    /// <exception cref="DataFolderException">The game cannot start with the configuration in the data folder.</exception>
    public void StartGame()
    {
        // Until this is set, focus changes do not reach the pause events.
        _pauseEvents = EventLocator.Find<PauseEvents>();
        try
        {
            Framework.Initialize(this, ReadConfig(), enableLogging: true);
            // Checked before OnStartup, so that no service is bound with an unusable address.
            if (!Application.CanOpenUrl(NetworkConfigurator.ServerAddress))
                throw new InvalidDataException($"The server address '{NetworkConfigurator.ServerAddress}' is invalid.");
            OnStartup();
        }
        catch (Exception exception) when (File.Exists(ConfigFile))
        {
            // While the file exists, any exception from the block above is reported as a settings
            // problem. Without the file, the filter does not match and the exception passes
            // unchanged to the caller.
            throw DataFolderException.UnusableSettings(ConfigFile, exception);
        }
    }

    public void OnStartup()
    {
        BindServices();
        TaskRunner.Run(_backendHelper.StartBackend());
        var gameService = ServiceLocator.Get<GameService>();
        // Added before Start, so that the event cannot be missed.
        gameService.OnAssetbundleLoaded.AddListener(SubscribeLoggedIn);
        TaskRunner.Run(gameService.Start());
        // From here on, focus changes and clock jumps invalidate or refresh the server time;
        // before, they are skipped.
        _timeService = ServiceLocator.Find<TimeService>();
        // With MaxValue as the last active time, the time away is negative, so a first refresh
        // does not restart the game.
        ResetPauseTime();
        InitGuiTextLocalization();
    }

    public void OnShutdown() => OnFocusChange.RemoveAllListeners();

    protected override void OnStart()
    {
        // With an active Bootstrapper, starting here as well would start the game twice.
        if (!Bootstrapper.IsActive)
            StartGame();
    }

    /// <summary>
    /// Runs before Framework.Initialize, as an argument of that call. If the data folder's file is
    /// unreadable, an empty object is merged and the packed values stay.
    /// </summary>
    private JObject ReadConfig()
    {
        var packed = Application.IsDebugBuild ? _debugConfig : _releaseConfig;
        var config = ReadConfig(packed.Name, () => packed.Text);
        if (File.Exists(ConfigFile))
            Framework.MergeObject(ReadConfig(ConfigFile, () => File.ReadAllText(ConfigFile)), config);
        return config;
    }

    /// <summary>
    /// Takes a delegate, so that errors of reading the text are caught together with parse errors.
    /// Other exceptions pass through.
    /// </summary>
    private static JObject ReadConfig(string source, Func<string> read)
    {
        try
        {
            return JsonParser.ParseObject(read());
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception) || exception is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warn($"'{source}' is ignored, because it cannot be read: {exception.Message}");
            return new();
        }
    }

    private static void InitGuiTextLocalization()
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        localization.LocalizationLoaded.AddListener(RefreshGuiTextLocalization);
        localization.RefreshLocalization.AddListener(RefreshGuiTextLocalization);
    }

    private static void RefreshGuiTextLocalization()
    {
        // The listener may run while no localization service is bound; the current texts then
        // stay.
        if (ServiceLocator.Find<LocalizationService>() is not { } texts)
            return;
        GuiText.SetTimeSpanAbreviations(
            texts.Localize(LocalizationKeys.TIME_DAY),
            texts.Localize(LocalizationKeys.TIME_HOUR),
            texts.Localize(LocalizationKeys.TIME_MINUTE),
            texts.Localize(LocalizationKeys.TIME_SECOND)
        );
        GuiText.SetMultiplierAbreviations(
            texts.Localize(LocalizationKeys.MULTIPLIER_THOUSAND),
            texts.Localize(LocalizationKeys.MULTIPLIER_MILLION)
        );
    }

    private void BalanceLoaded()
    {
        Log.Debug("BalanceLoaded called");
        PlatformStore.Instance.Init(new TestStore());
        ServiceLocator.Get<MicroTransactionService>().Store = PlatformStore.Instance;
        _localNotificationService.InitBalance();
        var delay = ServiceLocator.Get<BalanceService>().General[General.RestartDelay].IntValue;
        // A delay of 600 restarts the game after more than ten minutes away. Zero or less becomes
        // int.MaxValue seconds, about 68 years, which in effect turns the restart off.
        RestartDelay = delay > 0 ? delay : int.MaxValue;
    }
}
