using System.Collections;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Rendering;

namespace Talvo;

/// <summary>Lives in the first scene, loads the main scene and starts the game in it. A restart reloads the main scene.</summary>
public class Bootstrapper : Script
{
    private const string MainScene = "Main";

    /// <summary>A restart may interrupt the device benchmark.</summary>
    private static readonly string[] GameScenes = [MainScene, BenchmarkManager.SceneName];
    private static Bootstrapper? _self;

    /// <summary>Covers the window while the main scene is not loaded.</summary>
    [Authored]
    internal Canvas _loadingScreenCanvas = null!;
    private Coroutine? _restart;
    private Exception? _failure;

    public static bool IsActive => _self.Exists();

    /// <summary>Set when the game could not be started.</summary>
    public static Exception? Failure => _self.Exists() ? _self._failure : null;

    /// <summary>Does nothing during a restart, or if the main scene was opened without a bootstrapper.</summary>
    public static void RestartGame()
    {
        if (_self.Exists() && _self._restart is not { IsDone: false })
            _self._restart = _self.StartCoroutine(_self.Restart());
    }

    protected override void OnStart()
    {
        _self = this;
        StartCoroutine(LoadMainScene());
    }

    protected override void OnFrame()
    {
        var isShifted = Keyboard.IsDown(KeyCode.LeftShift) || Keyboard.IsDown(KeyCode.RightShift);
        if (Application.IsDebugBuild && isShifted && Keyboard.WentDown(KeyCode.R))
            RestartGame();
    }

    private IEnumerator LoadMainScene()
    {
        _loadingScreenCanvas.SceneObject.IsActive = true;
        yield return Scenes.Load(MainScene);
        Log.Info("Bootstrapper loaded main scene. Launching game...");
        var scene = Scenes.Get(MainScene)!;
        Scenes.Active = scene;
        try
        {
            scene.Roots.FirstOrDefault(root => root.Name == nameof(TalvoAppContext))?.Get<TalvoAppContext>()?.StartGame();
        }
        catch (Exception exception)
        {
            _failure = exception;
            throw;
        }
        _loadingScreenCanvas.SceneObject.IsActive = false;
    }

    private IEnumerator UnloadGameScenes()
    {
        _loadingScreenCanvas.SceneObject.IsActive = true;
        ServiceLocator.Flush();
        foreach (var scene in GameScenes)
            yield return Scenes.Unload(scene);
        Clock.TimeScale = 1;
        Log.Info("Bootstrapper unloaded main scene");
    }

    private IEnumerator Restart()
    {
        // Async methods of the old game would otherwise resume after its services have been released.
        MainThread.DropAwaits();
        foreach (var root in GameScenes.SelectMany(scene => Scenes.Get(scene)?.Roots ?? []))
            Objects.Destroy(root);
        GameService.OnWillRestartApp.Raise();
        yield return UnloadGameScenes();
        yield return LoadMainScene();
        GameService.OnDidRestartApp.Raise();
    }
}
