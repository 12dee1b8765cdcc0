/*
 * Chooses and makes random input for the game. Each call of Act is one action: it restarts a
 * program that has quit, notes the open views, and then disturbs the surroundings, steers a run or
 * uses the screen. Input is queued and takes effect as frames run, so a step queues it, runs
 * frames until it is made, and then waits for a random time. All choices draw from one seeded
 * generator, which makes a seed repeatable, and each step is recorded in a history for failure
 * reports.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.Game.Tests.RandomPlay;

/// <summary>
/// Plays without a plan: it mostly taps what is on the screen, prefers controls that it has rarely tapped, and also disturbs the window,
/// the clock and the connection. The same seed makes the same input.
/// </summary>
/// <param name="restart">Starts the program again after the player has quit it.</param>
internal sealed partial class RandomPlayer(GameDriver driver, int seed, Action restart)
{
    private const int HistoryLength = 400;

    private static readonly KeyCode[] Keys =
    [
        KeyCode.Escape,
        KeyCode.Space,
        KeyCode.Return,
        KeyCode.Left,
        KeyCode.Right,
        KeyCode.Up,
        KeyCode.Down,
    ];

    /// <summary>The first one is a gift code.</summary>
    private static readonly string[] Texts = ["PIGEON", "Agent 0815", "Über 😀 <b>", new('x', 300), " "];

    /// <summary>
    /// Shared by all choices, so one more or one fewer draw changes everything that a seed does
    /// afterwards.
    /// </summary>
    private readonly Random _random = new(seed);
    private readonly List<BoxCollider2D> _controls = [];
    private readonly List<GUIBase> _openViews = [];
    /// <summary>
    /// Counts taps by the name from NameOf; FindControl uses them to favour controls that were
    /// rarely tapped.
    /// </summary>
    private readonly Dictionary<string, int> _taps = [];
    private readonly Queue<string> _history = [];

    public int ActionCount { get; private set; }

    /// <summary>The names of all views that were open before an action.</summary>
    public SortedSet<string> Views { get; } = [];

    public SortedSet<string> Requests { get; } = [];

    /// <summary>The latest actions, oldest first.</summary>
    public IEnumerable<string> History => _history;

    /// <summary>The names and depths of the open views, topmost last.</summary>
    public static string OpenViews =>
        ServiceLocator.Find<GUIManager>() is { } gui && gui.Exists()
            ? string.Join(
                ", ",
                gui.OpenAllGUIs.Where(Existence.Exists).Select(view => $"{view.GetType().Name} {view.Transform.Position.Z}")
            )
            : "none";

    private VirtualInput Input => driver.Input;

    public void Act()
    {
        ActionCount++;
        // This comes first because no frame runs while the program is quitting, so any input would
        // have no effect.
        if (FrameLoop.IsQuitting)
            Restart();
        RecordViews();
        // One action in 25 is a disturbance. During a run, 6 in 10 of the others steer, and the
        // rest use the screen.
        if (_random.Next(25) == 0)
            Disturb();
        else if (GameState.IsRunning && _random.Next(10) < 6)
            Steer();
        else
            UseScreen();
    }

    private void Restart()
    {
        Record("start the program again");
        restart();
        // A stale false would make Calm start the server again.
        _isServerRunning = true;
    }

    private void RecordViews()
    {
        if (ServiceLocator.Find<GUIManager>() is not { } gui || !gui.Exists())
            return;
        gui.SceneObject.GetAllInChildren(_openViews);
        Views.UnionWith(_openViews.Select(view => view.GetType().Name));
    }

    /// <summary>Lets the auto player run, or stops steering until an obstacle is likely to end the run.</summary>
    private void Steer()
    {
        // The auto player is on in 11 of 12 cases. It is switched off below, so that it does not
        // steer during other actions.
        driver.AutoPlay.IsEnabled = _random.Next(12) > 0;
        var seconds = _random.Next(1, 12);
        Record($"{(driver.AutoPlay.IsEnabled ? "run" : "stumble")} for {seconds} s");
        RunFor(seconds);
        driver.AutoPlay.IsEnabled = false;
    }

    private void UseScreen()
    {
        // Out of 20 values, 0 to 4 are keys, drags, the wheel and blind taps. While a text field
        // has the keyboard, 11 to 19 type, which leaves 6 values for controls; otherwise controls
        // get 15.
        switch (_random.Next(20))
        {
            case 0:
                Press(_random.GetItems(Keys, 1)[0]);
                break;
            case 1:
                Press(KeyCode.Escape);
                break;
            case 2:
                var (from, to, frames) = (RandomPixel(), RandomPixel(), _random.Next(2, 40));
                Record($"drag from {from} to {to} in {frames} frames");
                Input.Drag(from, to, frames);
                break;
            case 3:
                var (pixel, notches) = (RandomPixel(), _random.Next(-5, 6));
                Record($"turn the wheel at {pixel} by {notches}");
                Input.Scroll(pixel, notches);
                break;
            case 4:
                var anywhere = RandomPixel();
                Record($"tap at {anywhere}");
                Input.Tap(anywhere);
                break;
            case > 10 when TextEntry.CapturesKeyboard:
                var text = _random.GetItems(Texts, 1)[0];
                Record($"type {text}");
                Input.Type(text);
                Input.Press(KeyCode.Return);
                break;
            default:
                TapControl();
                break;
        }
        // The queued input has to be finished before the random wait, or the next action could
        // overlap it.
        RunUntilInputIsMade();
        // Four ranges are equally likely: 1 frame, 1 to 9, 10 to 39, or 40 to 99. Short waits make
        // input hit the game during its transitions.
        Run(
            _random.Next(4) switch
            {
                0 => 1,
                1 => _random.Next(1, 10),
                2 => _random.Next(10, 40),
                _ => _random.Next(40, 100),
            }
        );
    }

    private void Press(KeyCode key)
    {
        Record($"press {key}");
        Input.Press(key);
    }

    private void TapControl()
    {
        if (FindControl() is not { } control)
        {
            Record("wait");
            return;
        }
        Tap(control);
        // One tap in eight is repeated.
        if (_random.Next(8) > 0)
            return;
        // The position is taken before the first tap takes effect, as the control may then move or
        // disappear. The second tap hits the same pixel, whatever is there by then.
        var pixel = GuiActions.CenterOf(control);
        RunUntilInputIsMade();
        Record("tap it again");
        Input.Tap(pixel);
    }

    private void Tap(BoxCollider2D control)
    {
        var pixel = GuiActions.CenterOf(control);
        Record($"tap {NameOf(control)} at {pixel}");
        // A name without an entry gets one with zero, which is then raised to 1.
        CollectionsMarshal.GetValueRefOrAddDefault(_taps, NameOf(control), out _)++;
        Input.Tap(pixel);
    }

    /// <summary>Picks one of the reachable controls. Each earlier tap makes its control less likely.</summary>
    private BoxCollider2D? FindControl()
    {
        // Controls with the same name share one weight, so a long list of equal buttons does not
        // crowd out the rest. The weight is 1 without a tap, 0.5 after one and 0.25 after three.
        var groups = FindReachable()
            .GroupBy(NameOf)
            .Select(group => (Controls: group.ToList(), Weight: 1.0 / (1 + _taps.GetValueOrDefault(group.Key))))
            .ToList();
        // The ticket falls into one group's share of the sum. With weights 1 and 0.25, a ticket of
        // 1.1 leaves 0.1 after the first group and -0.15 after the second, which is chosen.
        var ticket = _random.NextDouble() * groups.Sum(group => group.Weight);
        foreach (var (controls, weight) in groups)
        {
            ticket -= weight;
            if (ticket <= 0)
                return controls[_random.Next(controls.Count)];
        }
        // Without reachable controls the loop has nothing to choose from, and TapControl records a
        // wait.
        return null;
    }

    /// <summary>Returns the controls that a tap on their centres would reach.</summary>
    private List<BoxCollider2D> FindReachable()
    {
        // The same list is filled and returned by each call, so a caller must be done with a
        // result before the next call.
        _controls.Clear();
        if (ServiceLocator.Find<GUIManager>() is not { } gui || !gui.Exists())
            return _controls;
        gui.SceneObject.GetAllInChildren(_controls);
        // Drops colliders without an input component, those that merely swallow input, and those
        // whose centre is covered by another object.
        _controls.RemoveAll(control =>
            control.SceneObject.Get<IInputComponent>() is null or InputEater
            || gui.GetInputMgr().FindTopHit(GuiActions.CenterOf(control)) != control.SceneObject
        );
        return _controls;
    }

    private static string NameOf(BoxCollider2D control) =>
        $"{control.SceneObject.GetInParent<GUIBase>(includeInactive: true)?.GetType().Name}/{control.Name}";

    /// <summary>
    /// The upper bounds are exclusive, so the pixel lies within the window's current size.
    /// </summary>
    private Vector2 RandomPixel() => new(_random.Next(Input.Size.Width), _random.Next(Input.Size.Height));

    private void Record(string action)
    {
        // The last open view that still exists is the topmost one; without any, the entry has no
        // view name.
        var view = ServiceLocator.Find<GUIManager>() is { } gui && gui.Exists() ? gui.OpenAllGUIs.LastOrDefault(Existence.Exists) : null;
        _history.Enqueue($"{ActionCount, 6} {Clock.RealTime, 9:0.00} {view?.GetType().Name}: {action}");
        if (_history.Count > HistoryLength)
            _history.Dequeue();
    }

    private void RunUntilInputIsMade()
    {
        // Without the check for quitting this loop would not end, because Run then runs no frame
        // and the input stays busy.
        while (Input.IsBusy && !FrameLoop.IsQuitting)
            Run(1);
        Run(1);
    }

    private void RunFor(float seconds)
    {
        // Ends early when the run is over or the program quits.
        for (var end = Clock.RealTime + seconds; Clock.RealTime < end && GameState.Run != null && !FrameLoop.IsQuitting; )
            Run(1);
    }

    /// <summary>The program runs no further frame once it quits.</summary>
    private void Run(int frames, float seconds = Clock.FixedDelta)
    {
        // The seconds are the length of each frame, not of the whole wait: one frame of 3600
        // seconds lets an hour pass at once.
        for (var frame = 0; frame < frames && !FrameLoop.IsQuitting; frame++)
            FrameLoop.Run(seconds);
    }
}
