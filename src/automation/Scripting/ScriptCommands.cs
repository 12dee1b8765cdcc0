/*
 * Turns the words of one script line into a function that the script player calls until it returns
 * true. Parse runs while the script is being read, so numbers, enum names and directions are
 * checked then, whereas controls, services and the current run are looked up only when the
 * function is called. Do wraps actions that finish in one call, Until wraps conditions that are
 * tested again on each call, and Await wraps tasks that span many frames. A function made by Await
 * keeps its task between calls, so it serves for one execution of its line.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.Utils;
using Stage;
using Talvo.Automation.Tours;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Rendering;
using Talvo.Track;
using Talvo.Tutorials;
using static Talvo.Automation.PlayScript;

namespace Talvo.Automation;

/// <summary>The commands of a <see cref="PlayScript"/>. Positions are in pixels from the top left, as in a screenshot.</summary>
internal static class ScriptCommands
{
    /// <exception cref="FormatException">The command is unknown or its arguments are invalid.</exception>
    public static Func<ScriptPlayer, bool> Parse(string[] words) =>
        words switch
        {
            // Input
            ["swipe", var direction] => Do(ParseDirection(direction), (player, vector) => player.Device.Swipe(vector)),
            ["tap", var x, var y] => Do(ParsePoint(x, y), (player, point) => player.Device.Tap(player.ToDevice(point))),
            ["tap", var name] => Do(player => player.Device.Tap(GuiActions.PositionOf(name))),
            ["click", .. var name] => Do(player => player.Device.Tap(OverlayActions.PositionOf(string.Join(' ', name)))),
            ["drag", var x, var y, var toX, var toY, var seconds] => Do(
                (From: ParsePoint(x, y), To: ParsePoint(toX, toY), Frames: ToFrames(ParseNumber(seconds))),
                (player, drag) => player.Device.Drag(player.ToDevice(drag.From), player.ToDevice(drag.To), drag.Frames)
            ),
            ["wheel", var x, var y, var notches] => Do(
                (Point: ParsePoint(x, y), Notches: ParseNumber(notches)),
                (player, wheel) => player.Device.Scroll(player.ToDevice(wheel.Point), wheel.Notches)
            ),
            ["key", var name] => Do(Enum.Parse<KeyCode>(name), (player, key) => player.Device.Press(key)),
            ["text", .. var text] => Do(player => player.Device.Type(string.Join(' ', text))),
            ["tutorials", "all"] => Do(player => player.Server.EnabledTutorials = (TutorialType)TutorialService.AllTutorials),
            // Plays the enabled tutorials to their end, and saves a screenshot of each step.
            ["newcomer"] => Await(player => new Newcomer(player.Device, usesKeys: false).Play(player.RequestScreenshot)),
            ["autoplay", var state and ("on" or "off")] => Do(player => player.AutoPlay.IsEnabled = state == "on"),
            ["chargers", var state and ("collect" or "avoid")] => Do(player => player.AutoPlay.AvoidsChargers = state == "avoid"),
            ["cinematics", var state and ("on" or "off")] => Do(player => player.AutoPlay.SkipsCinematics = state == "off"),

            // The lanes of the current run
            ["boss", "immortal"] => Do(_ => GameState.Run!._gameData.BossMode.BossInfinityLife = true),
            ["clear"] => Do(_ => GameState.Run!.ClearLanes()),
            ["track", var distance] => Do(ParseNumber(distance), (_, meters) => GameState.Run!.MoveTrack(meters)),
            ["place", var name, var lane, var meters] => Do(
                (Lane: Enum.Parse<Lane>(lane), Ahead: ParseNumber(meters)),
                (_, position) => GameState.Run!.Place(name, position.Ahead, position.Lane)
            ),

            // The world around the game
            ["focus", var state and ("on" or "off")] => Do(player => player.Device.HasFocus = state == "on"),
            ["resize", var width, var height] => Do((int.Parse(width), int.Parse(height)), (player, size) => player.Resize(size)),
            ["server", "on"] => Do(player => player.Server.Start()),
            ["server", "off"] => Do(player => player.Server.Stop()),
            // "connection 2 0.1" delays responses by up to two seconds and loses one in ten.
            ["connection", var delay, var lossRate] => Do(
                (Delay: ParseNumber(delay), LossRate: ParseNumber(lossRate)),
                (player, quality) => (player.Connection.MaxDelay, player.Connection.LossRate) = quality
            ),
            ["language", var code] => Do(_ => TaskRunner.Run(GameActions.SetLanguage(code))),
            ["quality", var level] => Do(
                Enum.Parse<QualityManager.eQualityLevel>(level),
                (_, quality) => ServiceLocator.Get<QualityManager>().SetQualityLevel(quality, applyExpensiveChanges: true)
            ),
            ["clock", var hours] => Do(ParseNumber(hours), (player, count) => player.SkipTime(TimeSpan.FromHours(count))),

            // Shortcuts past the menus
            ["buy", var bundle] => Do(Enum.Parse<BundleType>(bundle), (_, type) => TaskRunner.Run(Buy(type))),

            ["no-energy"] => Await(_ => GameActions.SpendCampaignEnergy()),

            // The next campaign level, or an endless run as in "0 run Washington 1 Rennik1". Both wait until the intro plays or the runner
            // moves.
            ["campaign"] => AwaitStart(GameActions.StartCampaign),
            ["run", var environment, var mood, var agent] => StartRun(
                Enum.Parse<GameEnvironmentType>(environment),
                int.Parse(mood),
                Enum.Parse<CharacterSkinType>(agent)
            ),

            // Waits: script time stands still until the condition holds.
            ["until", "ready"] => _ => GameState.IsReady,
            ["until", "distance", var meters] => Until(ParseNumber(meters), distance => GameState.Distance >= distance),
            ["until", "road", var name] => Until(name, road => GameState.Road == road),
            ["until", "shade"] => _ => LightmapProbe.IsRunnerInShade,
            ["until", "moving"] => _ => GameState.IsRunning && Clock.TimeScale > 0,
            ["until", "gadget"] => _ => GameState.Run?._abilityManager.Gadget?.IsActive() == true,
            ["until", "ride"] => _ => GameState.Run?._character.IsVehicleMode() == true,
            ["until", "cinematic"] => _ => GameState.Cinematics?.IsPlaying == true,
            ["until", "boss", "shoots"] => _ => GameState.Run?._bossManager._bossAttackActive == true,
            ["until", "pigeon", "shoots"] => _ => GameState.Run?._bossManager._pigeonAttackActive == true,
            ["until", "view", var name] => _ => GuiActions.IsOpen(name),
            ["until", "closed", var name] => _ => !GuiActions.IsOpen(name),
            ["until", "message"] => _ => GameState.Message != null,
            ["until", "result"] => _ => GameState.Result != null,
            ["until", "result", "ready"] => DismissPopupsUntilResultIsReady,
            ["until", "result", var level] => Until(int.Parse(level), number => GameState.ResultLevel == number),
            ["until", "stars", var count] => Until(int.Parse(count), stars => GameState.ResultStars == stars),

            ["check"] => Do(_ => LayoutCheck.AssertOpenViews()),
            ["screenshot", var name] => player => player.TrySaveScreenshot(name),
            ["memory", var limit] => Do(int.Parse(limit), (player, megabytes) => player.Memory.Check(megabytes)),
            ["tours", .. var names] => Await(player => player.PlayTours(names.Length > 0 ? names : ScreenTour.Names)),
            ["end"] => Do(player => player.IsFinished = true),
            _ => throw new FormatException("There is no such command."),
        };

    /// <summary>
    /// Waits until the game is idle before it looks up the bundle, whose row id is the number of
    /// the enum value. The reward popup is requested and the confirmation is turned off, so no
    /// script line has to confirm the purchase. The buy command runs this through Do and not Await,
    /// so script time does not wait for the task itself to complete.
    /// </summary>
    private static async Task Buy(BundleType type)
    {
        await FreeRuns.WaitUntilIdle();
        var bundle = ServiceLocator.Get<BalanceService>().Bundles.Get((uint)type);
        await ServiceLocator.Get<GUIService>().BuyItem(bundle, 1, needRewardPopup: true, needConfirm: false);
    }

    /// <summary>Closes the popups for suitcases and new levels, which delay the result screen.</summary>
    private static bool DismissPopupsUntilResultIsReady(ScriptPlayer player)
    {
        // At 60 frames per second this is one press every half second, on frames whose number is a
        // multiple of 30. Without the spacing, Escape would be pressed again in each frame in
        // which a popup is still open.
        const int framesBetweenPresses = 30;
        var isPopupOpen = GameState.Message != null || GuiActions.IsOpen(nameof(GUILevelUp));
        // Escape is pressed only when a result exists and one of these popups is open, so that it
        // is not sent to the running game or to a result screen that nothing covers.
        if (GameState.Result != null && isPopupOpen && Clock.FrameCount % framesBetweenPresses == 0)
            player.Device.Press(KeyCode.Escape);
        // The answer depends on the result screen alone. While it is false, script time stands
        // still and this method is called again after the next frame, which is what repeats the
        // presses.
        return GameState.IsResultReady;
    }

    /// <summary>
    /// Reports success right after the action, so the action runs once and script time goes on. If
    /// the action throws, the exception passes through to the caller and true is never returned.
    /// </summary>
    private static Func<ScriptPlayer, bool> Do(Action<ScriptPlayer> action) =>
        player =>
        {
            action(player);
            return true;
        };

    /// <summary>The argument is parsed together with the script, so that a typo is reported before the game starts.</summary>
    private static Func<ScriptPlayer, bool> Do<T>(T argument, Action<ScriptPlayer, T> action) => Do(player => action(player, argument));

    /// <summary>
    /// The argument is parsed once, but the condition is evaluated anew on each call. For "until
    /// distance 250" it is false at 249.9 and true from 250 on, and script time resumes with the
    /// first true.
    /// </summary>
    private static Func<ScriptPlayer, bool> Until<T>(T argument, Func<T, bool> condition) => _ => condition(argument);

    /// <summary>
    /// The lambda puts off FreeRuns.Start until the command is first called. Calling it directly
    /// here would start the run while the script is still being parsed.
    /// </summary>
    private static Func<ScriptPlayer, bool> StartRun(GameEnvironmentType environment, int mood, CharacterSkinType agent) =>
        AwaitStart(() => FreeRuns.Start(environment, mood, agent));

    /// <summary>
    /// Completes when the start task does, or earlier if an intro that is not to be skipped begins
    /// to play, so that a script can act during the intro.
    /// </summary>
    private static Func<ScriptPlayer, bool> AwaitStart(Func<Task> start)
    {
        var hasStarted = Await(_ => start());
        // hasStarted has to be the left operand, because its first call is what starts the task.
        // With the operands swapped, a cinematic that is already playing would end the command
        // before anything was started. While cinematics are skipped, only the task counts.
        return player => hasStarted(player) || (!player.AutoPlay.SkipsCinematics && GameState.Cinematics?.IsPlaying == true);
    }

    /// <summary>
    /// Adapts a task to the polling of script commands: the first call starts it, and later calls
    /// only look at its state. Nothing blocks, so the game keeps rendering the frames that the task
    /// may be waiting for.
    /// </summary>
    private static Func<ScriptPlayer, bool> Await(Func<ScriptPlayer, Task> start)
    {
        // Captured by the function below, so it outlives a single call and belongs to this one
        // command. Two equal lines in a script are parsed separately and have a task each.
        Task? task = null;
        return player =>
        {
            task ??= start(player);
            // A failed task also counts as completed, so its exception has to be checked before
            // IsCompleted, or the failure would pass as success. The task wraps its exception in
            // an AggregateException, hence InnerException. An InvalidOperationException, which the
            // automation helpers throw with a readable message, keeps just that message; other
            // types are given in full with their stack trace.
            if (task.Exception?.InnerException is { } exception)
                throw new InvalidOperationException(exception is InvalidOperationException ? exception.Message : $"{exception}", exception);
            return task.IsCompleted;
        };
    }

    /// <summary>
    /// Gives the point in screenshot pixels. The commands convert it with ToDevice only when they
    /// run, since the window can be resized in between.
    /// </summary>
    private static Vector2 ParsePoint(string x, string y) => new(ParseNumber(x), ParseNumber(y));

    /// <summary>
    /// Returns a unit vector whose Y axis points up, unlike script positions, whose Y is counted
    /// from the top. The words are case-sensitive, and an unknown one throws while the script is
    /// read.
    /// </summary>
    private static Vector2 ParseDirection(string word) =>
        word switch
        {
            "left" => -Vector2.UnitX,
            "right" => Vector2.UnitX,
            "up" => Vector2.UnitY,
            "down" => -Vector2.UnitY,
            _ => throw new FormatException($"There is no direction '{word}'."),
        };
}
