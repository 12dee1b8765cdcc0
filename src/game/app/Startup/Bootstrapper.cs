using System.Collections;
using Korvat.Core;
using Korvat.Logging;
using Stage;

namespace Talvo;

/// <summary>
/// Stands in the scene that the program opens first, brings in the main scene and starts the game in it. A restart of the game is a
/// new main scene.
/// </summary>
public class Bootstrapper : Script
{
    private const string MainScene = "Main";
    private static Bootstrapper? _self;

    /// <summary>Covers the window while there is no main scene.</summary>
    [Authored]
    internal Canvas _loadingScreenCanvas = null!;
    private Routine? _restart;

    public static bool IsActive => _self.Exists();

    /// <summary>Does nothing while a restart is under way, or where the main scene was opened by itself.</summary>
    public static void RestartGame()
    {
        if (_self.Exists() && _self._restart is not { IsDone: false })
            _self._restart = _self.StartRoutine(_self.Restart());
    }

    protected override void OnStart()
    {
        _self = this;
        StartRoutine(LoadMainScene());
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
        scene.Roots.FirstOrDefault(root => root.Name == nameof(TalvoAppContext))?.Get<TalvoAppContext>()?.StartGame();
        _loadingScreenCanvas.SceneObject.IsActive = false;
    }

    private IEnumerator UnloadMainScene()
    {
        _loadingScreenCanvas.SceneObject.IsActive = true;
        ServiceLocator.Flush();
        yield return Scenes.Unload(MainScene);
        Clock.TimeScale = 1;
        Log.Info("Bootstrapper unloaded main scene");
    }

    private IEnumerator Restart()
    {
        GameService.OnWillRestartApp.Raise();
        yield return UnloadMainScene();
        yield return LoadMainScene();
        GameService.OnDidRestartApp.Raise();
    }
}
