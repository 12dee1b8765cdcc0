using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.ResourceManagement;
using Stage;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.GUI.Plain;
using Talvo.Sounds;
using Talvo.Tutorials;

namespace Talvo;

/// <content>The way from an empty window to the menus.</content>
public partial class GameService
{
    private Board? _splashScreen;
    private MusicManager _musicManager = null!;
    private SoundManager _soundManager = null!;
    private GUISoundManager _guiSoundManager = null!;
    private bool _isInitialized;

    /// <summary>False where somebody else begins them.</summary>
    internal bool BeginsRuns { get; set; } = true;

    /// <summary>Whether everything is loaded.</summary>
    public bool IsInitialized() => _isInitialized;

    public async Task Start()
    {
        ShowSplashScreen();
        await LoadLocalAssetBundles(preStart: true);
        InitSound();
        _musicManager.PlayMusic(isGUI: true);
        await LoadLocalAssetBundles(preStart: false);
        OnAssetbundleLoaded.Raise();
        OnDidRestartApp.Raise();
        try
        {
            await ConnectAndLoad();
            if (ServiceLocator.Find<TutorialService>()!.IsCompleted(TutorialType.Ingame))
                await InitUI();
        }
        catch (Exception fault)
        {
            // Whoever looks at an empty window could only end the program.
            Log.Error("The game cannot start: {0}", fault);
            HideSplashScreen();
            await _guiService.PopupClientError(TalvoClientError.DataLoaderError);
            Bootstrapper.RestartGame();
        }
    }

    /// <summary>Without menus the first open level of the campaign begins. Who may not play now is told why, and asked again.</summary>
    private async Task InitUI()
    {
        var campaign = ServiceLocator.Find<GameModeService>()!.CreateCampaign(_balanceService.GetEpisodeCampaignID);
        while (BeginsRuns && !await Begin(campaign)) { }
    }

    /// <summary>The bundles that come with the program.</summary>
    /// <param name="preStart">Those that are needed before the first sound; else the others.</param>
    private static Task LoadLocalAssetBundles(bool preStart) =>
        ServiceLocator
            .Find<AssetBundleService>()!
            .DownloadAsync(
                new(LocalAssetBundleData.GetData(preStart), needTestBundles: false, forceReload: true, AssetDataBase.UseLocalAssetBundles)
            );

    private void InitSound()
    {
        var assets = ServiceLocator.Find<AssetManager>()!;
        var templates = OnStartData.GetOnStart()[0];
        ServiceLocator.Bind(_soundManager = Create<SoundManager>(templates.SoundManager));
        ServiceLocator.Bind(_musicManager = Create<MusicManager>(templates.MusicManager));
        ServiceLocator.Bind(_guiSoundManager = Create<GUISoundManager>(templates.GuiSoundManager));

        T Create<T>(AssetData template)
            where T : Component => Objects.Copy(assets.LoadAsset<T>(template)!);
    }

    private async Task ConnectAndLoad()
    {
        var handshake = await new NetworkConfigurator(Parameters.NetworkConfiguration).ConfigureAsync();
        var configuration = handshake.Content!.Data.AsObject();
        var hasChanged = TakeEnvironment(configuration);
        var accountService = ServiceLocator.Find<AccountService>()!;
        await accountService.OnHTTPResponseArrived(handshake);
        accountService.SetupListenerToHTTPResponse();
        HideSplashScreen();
        await new DataLoaderController().LoadData(configuration, forceReloadData: hasChanged);
        // From now on they listen: for what answers bring, and for answers that are lost.
        ServiceLocator.Find<InventoryService>();
        ServiceLocator.Find<ConsistencyService>();
        _isInitialized = true;
    }

    /// <summary>Whether it is another one than last time.</summary>
    private static bool TakeEnvironment(JObject configuration)
    {
        var environment = (EnvironmentType)(
            configuration[ServerFields.ENVIRONMENT_TYPE].AsInt() ?? throw new InvalidDataException("The server does not say what it is.")
        );
        ServiceLocator.Find<ClientInfoService>()!.SetEnvironmentType(environment);
        var last = CurrentClientConfiguration.GetEnvironment();
        CurrentClientConfiguration.SetEnvironment(environment);
        return last != (int)environment;
    }

    private void ShowSplashScreen() => _splashScreen = Board.Show("Loading", Application.ProductName);

    private void HideSplashScreen()
    {
        _splashScreen?.Close();
        _splashScreen = null;
    }
}
