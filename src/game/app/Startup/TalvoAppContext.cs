using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>
/// The root of the game, on the object of the same name in the main scene. It binds all services, starts the game with them and
/// tells them when the program goes to the background, comes back or ends. A restart makes a new one.
/// </summary>
public partial class TalvoAppContext : Script, IAppContext
{
    /// <summary>The configurations of developers' and players' builds, in JSON.</summary>
    [Authored]
    internal TextAsset _debugConfig = null!;

    [Authored]
    internal TextAsset _releaseConfig = null!;

    [Authored]
    internal TalvoSocialService _socialService = null!;

    [Authored]
    internal NetworkConfiguration _networkConfiguration = new();

    /// <summary>True when the program was minimised or lost the focus.</summary>
    public Dispatch<bool> OnFocusChange { get; } = new();
    public Dispatch OnApplicationExit { get; } = new();

    /// <summary>Called by the <see cref="Bootstrapper"/>, where there is one.</summary>
    public void StartGame()
    {
        _pauseEvents = EventLocator.Find<PauseEvents>();
        Framework.Initialize(this, ReadConfig(), enableLogging: true);
        OnStartup();
    }

    public void OnStartup()
    {
        BindServices();
        var gameService = ServiceLocator.Find<GameService>()!;
        gameService.OnAssetbundleLoaded.AddListener(SubscribeLoggedIn);
        TaskRunner.Run(gameService.Start(), continueOnCapturedContext: true);
        _timeService = ServiceLocator.Find<TimeService>();
        ResetPauseTime();
    }

    public void OnShutdown() => OnFocusChange.RemoveAllListeners();

    protected override void OnStart()
    {
        if (!Bootstrapper.IsActive)
            StartGame();
    }

    private JObject ReadConfig()
    {
        var text = (Application.IsDebugBuild ? _debugConfig : _releaseConfig).Text;
        try
        {
            return JsonParser.ParseObject(text);
        }
        catch (JsonParseException fault)
        {
            EngineLog.Warn($"The configuration cannot be read, so the game starts without: {fault.Message}");
            return new();
        }
    }

    private void BalanceLoaded()
    {
        Log.Debug("BalanceLoaded called");
        var delay = ServiceLocator.Find<BalanceService>()!.General[General.RestartDelay].IntValue;
        RestartDelay = delay > 0 ? delay : int.MaxValue;
    }
}
