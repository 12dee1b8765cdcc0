using System.Runtime.CompilerServices;
using Korvat.GUIEngine;
using Korvat.Utils;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests;

/// <summary>
/// Base class for tests that run the whole game, headless, with the real content and a real server. Each has its own player.
/// </summary>
public abstract class GameTest : StageTest
{
    private const int WaitTimeoutSeconds = 300;

    private bool _hasLostRequests;

    protected GameTest(PreparedPlayer player = PreparedPlayer.Trained)
        : this(new GameDriver(player)) { }

    private protected GameTest(GameDriver driver)
        : base(driver.Options)
    {
        Driver = driver;
        Driver.Boot();
    }

    private protected GameDriver Driver { get; }

    public override void Dispose()
    {
        using var driver = Driver;
        Driver.AutoPlay.IsEnabled = false;
        try
        {
            base.Dispose();
        }
        finally
        {
            Driver.Shutdown();
        }

        // A failed request that was still referenced would otherwise be logged during a later test.
        if (_hasLostRequests)
            FinalizeTasks();
    }

    /// <summary>Ends the program and starts it again on the same data folder.</summary>
    /// <param name="whileStopped">Runs while neither the game nor its server has a file open.</param>
    protected void RestartProgram(Action? whileStopped = null)
    {
        FrameLoop.Stop();
        Driver.Shutdown();
        Driver.Server.Stop();
        whileStopped?.Invoke();
        Driver.Server.Start();
        FrameLoop.Start(Driver.Options with { TestClock = Clock.UtcNow });
        Driver.Boot();
    }

    /// <summary>Runs frames until the condition holds. The timeout is in game time, so it does not depend on the machine.</summary>
    protected static void WaitFor(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string description = "")
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame * Clock.FixedDelta > WaitTimeoutSeconds)
                Assert.Fail($"Timed out waiting for {description}. Open message: {GameState.Message ?? "none"}");
            Run();
        }
    }

    protected static void WaitUntilReady() => WaitFor(() => GameState.IsReady);

    /// <inheritdoc cref="GameDriver.WaitUntilIdle"/>
    protected void WaitUntilIdle() => Finish(Driver.WaitUntilIdle());

    /// <summary>Starts the next campaign level from the menus or from a result screen, and returns when the runner is moving.</summary>
    protected void PlayCampaign()
    {
        WaitFor(() => GameState.IsInMenus || GameState.IsRunning || GameState.Result != null);
        if (GameState.Result != null)
            LeaveResult(
                GameState.Result is GameResult { Win: true } level && !level.GmEpisode.IsLastLevel(level.LevelData) ? "OnNext" : "OnRestart"
            );
        else if (!GameState.IsRunning)
            TaskRunner.Run(GameActions.StartCampaign());
        WaitFor(() => GameState.IsRunning);
    }

    /// <summary>Taps a button of the result screen, and returns when the screen has responded.</summary>
    protected void LeaveResult(string button)
    {
        TapOnResult(button);
        WaitFor(() => GameState.Result == null);
    }

    /// <summary>Waits for the result screen's intro, closes the popups that it opens with the back key, and taps the button.</summary>
    protected void TapOnResult(string button)
    {
        WaitForResult();
        var views = ServiceLocator.Get<GUIManager>().OpenAllGUIs;
        WaitFor(() =>
        {
            // Press runs a frame of its own, so the key is released in between and each popup gets a key press.
            if (views.Last() is not (GUIResults or GUIResultsEndless) && !Driver.Input.IsBusy)
                Press(KeyCode.Escape);
            return GameState.IsResultReady;
        });
        Driver.Input.Tap(GuiActions.PositionOf(button));
        WaitFor(() => !Driver.Input.IsBusy);
        Run();
    }

    protected static IGameResult WaitForResult()
    {
        WaitFor(() => GameState.Result != null);
        return GameState.Result!;
    }

    protected static string WaitForMessage()
    {
        WaitFor(() => GameState.Message != null);
        return GameState.Message!;
    }

    protected void ConfirmMessage() => DismissMessage(cancels: false);

    /// <summary>Taps OK or YES on the open message, or presses the back key. Returns when the message has faded out.</summary>
    protected void DismissMessage(bool cancels)
    {
        var popup = GameState.MessagePopup;
        Assert.NotNull(popup);
        // A reward that a video can double has no OK button.
        if (cancels || popup is GUIRewardAnim)
            Driver.Input.Press(KeyCode.Escape);
        else
        {
            // Wait longer than the double-click interval, or the tap would be ignored.
            Run(25);
            Driver.Input.Tap(GuiActions.PositionOf(popup is GUIInfoPopup ? "OnOk" : "OnYes"));
        }
        WaitFor(() => !popup.Exists());
    }

    /// <inheritdoc cref="GameDriver.StartFreeRun"/>
    protected GameLogicBase StartFreeRun(int seed, Action<InGameData>? change = null, GmBase? mode = null) =>
        Finish(Driver.StartFreeRun(seed, change, mode));

    protected static void EndFreeRun(GameLogicBase run)
    {
        run.Destroy();
        Run();
    }

    /// <summary>Lets the auto player steer a free run until the condition holds or the runner is dead.</summary>
    protected void AutoPlay(GameLogicBase run, Func<bool> until)
    {
        var player = new AutoPlayer(run);
        while (!until() && !run._character.IsCharacterDead())
        {
            if (player.Decide() is { } key)
                Press(key);
            Run(AutoPlayerInput.FramesPerDecision);
        }
    }

    protected void Press(KeyCode key)
    {
        Driver.Input.Press(key);
        Run();
    }

    /// <summary>Takes the focus away from the window for that long.</summary>
    protected void LeaveWindow(int seconds)
    {
        Driver.Input.HasFocus = false;
        Run();
        Run(1, seconds);
        Driver.Input.HasFocus = true;
        Run();
    }

    /// <summary>Asserts that errors were logged, and only those that a stopped server causes.</summary>
    protected void AssertOnlyConnectionErrors()
    {
        _hasLostRequests = true;
        FinalizeTasks();
        var errors = TakeErrors();
        Assert.NotEmpty(errors);
        Assert.All(
            errors,
            error =>
                Assert.Matches(
                    "^((System.Net.Http.|Unobserved task exception: )HttpRequestException|Null response returned|Network error: null response|Response: .*DataLoaderException)",
                    error
                )
        );
    }

    /// <summary>Unobserved task exceptions are logged when their tasks are finalized.</summary>
    protected static void FinalizeTasks()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
    }

    /// <summary>The number on a badge.</summary>
    protected static int CountOn(DataField badge) => ((BadgeModel)badge.Get()![0]!).Amount;

    /// <summary>Counts the components of a type, including inactive ones.</summary>
    protected static int Count<T>()
        where T : Component
    {
        var found = new List<T>();
        Objects.FindAll(found, includeInactive: true);
        return found.Count;
    }
}
