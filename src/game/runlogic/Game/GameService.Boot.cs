using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Json;
using Korvat.Logging;
using Korvat.ResourceManagement;
using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.DevTools;
using Talvo.DevTools.Views;
using Talvo.GUI;
using Talvo.Messaging;
using Talvo.Sounds;
using Talvo.Tutorials;

namespace Talvo;

/// <content>The boot sequence, from the empty window to the menus.</content>
public partial class GameService
{
    private GUISplash? _splashScreen;
    private MusicManager _musicManager = null!;
    private SoundManager _soundManager = null!;
    private GUISoundManager _guiSoundManager = null!;
    private bool _isInitialized;

    /// <summary>Whether all data is loaded.</summary>
    public bool IsInitialized() => _isInitialized;

    public async Task Start()
    {
        ShowSplashScreen();
        await LoadLocalAssetBundles(preStart: true);
        InitSound();
        _musicManager.PlayMusic(isGUI: true);
        await LoadLocalAssetBundles(preStart: false);
        _guiService.Init();
        OnAssetbundleLoaded.Raise();
        OnDidRestartApp.Raise();
        try
        {
            await ConnectAndLoad();
            if (Objects.Find<BossFightScene>() is { } bossFights)
            {
                TaskRunner.Run(bossFights.Play(this));
                return;
            }
            var tutorials = ServiceLocator.Get<TutorialService>();
            tutorials.StartTutorials();
            // If the tutorial run is still to be played, the menus open when it ends.
            if (tutorials.IsCompleted(TutorialType.Ingame))
                await InitUI();
        }
        catch (Exception exception)
        {
            // Show the error and restart; otherwise the player is left with an empty window.
            Log.Error("The game cannot start: {0}", exception);
            HideSplashScreen();
            await _guiService.PopupClientError(TalvoClientError.DataLoaderError);
            Bootstrapper.RestartGame();
        }
    }

    /// <summary>Opens the menus, on the news if there are unread articles and otherwise on the hub.</summary>
    public async Task InitUI()
    {
        await _guiService.CreateMainNavigator();
        var tab = ServiceLocator.Get<NewsService>().NeedToStartNews ? NavigatorTabType.News : NavigatorTabType.Agency;
        await _guiService.NavigatorHelper.OpenTabOrDefaultAsync(tab, sender: this);
    }

    /// <summary>Loads the bundles that ship with the game.</summary>
    /// <param name="preStart">True for the bundles needed before the first sound, false for the rest.</param>
    private static Task LoadLocalAssetBundles(bool preStart) =>
        ServiceLocator
            .Get<AssetBundleService>()
            .DownloadAsync(
                new(LocalAssetBundleData.GetData(preStart), needTestBundles: false, forceReload: true, AssetDataBase.UseLocalAssetBundles)
            );

    private void InitSound()
    {
        var assets = ServiceLocator.Get<AssetManager>();
        var templates = OnStartData.GetOnStart()[0];
        ServiceLocator.Bind(_soundManager = Create<SoundManager>(templates.SoundManager));
        ServiceLocator.Bind(_musicManager = Create<MusicManager>(templates.MusicManager));
        ServiceLocator.Bind(_guiSoundManager = Create<GUISoundManager>(templates.GuiSoundManager));

        T Create<T>(AssetData template)
            where T : Component => Objects.Instantiate(assets.LoadAsset<T>(template)!);
    }

    private async Task ConnectAndLoad()
    {
        var handshake = await new NetworkConfigurator(Parameters.NetworkConfiguration).ConfigureAsync();
        var configuration = handshake.Content!.Data.AsObject();
        var hasChanged = UpdateEnvironment(configuration);
        var accountService = ServiceLocator.Get<AccountService>();
        await accountService.OnHTTPResponseArrived(handshake);
        accountService.SetupListenerToHTTPResponse();
        var guiManager = ServiceLocator.Get<GUIManager>();
        guiManager.BackButtonEnabled = false;
        HideSplashScreen();
        await new DataLoaderController(new()).LoadData(configuration, forceReloadData: hasChanged);
        foreach (var keyArt in GUISplash.KeyArtPaths)
            PackedResources.Load<Texture>(keyArt)?.Release();
        guiManager.BackButtonEnabled = true;
        // Creating these services subscribes them to responses, lost requests, language changes and runs.
        ServiceLocator.Find<NewsService>();
        ServiceLocator.Find<RateMeService>();
        ServiceLocator.Find<ConsistencyService>();
        // Creating this one shows the developer overlay in a debug build.
        ServiceLocator.Find<TalvoDevTool>();
        TaskRunner.Run(ServiceLocator.Get<MessageService>().GetMessagesFromServer());
        _isInitialized = true;
    }

    /// <summary>Stores the server's environment type and returns whether it has changed.</summary>
    private static bool UpdateEnvironment(JObject configuration)
    {
        var environment = (EnvironmentType)(
            configuration[ServerFields.ENVIRONMENT_TYPE].AsInt()
            ?? throw new InvalidDataException("The server's configuration has no environment type.")
        );
        ServiceLocator.Get<ClientInfoService>().SetEnvironmentType(environment);
        var last = CurrentClientConfiguration.GetEnvironment();
        CurrentClientConfiguration.SetEnvironment(environment);
        return last != (int)environment;
    }

    private void ShowSplashScreen()
    {
        var template = PackedResources.Load<SceneObject>(GUISplash.ResourcePath)!;
        _splashScreen = Objects.Instantiate(template, ServiceLocator.Get<GUIManager>().SafeArea).Get<GUISplash>();
    }

    private void HideSplashScreen()
    {
        Objects.DestroyNow(_splashScreen?.SceneObject);
        _splashScreen = null;
    }
}
