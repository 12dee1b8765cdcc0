using System.Diagnostics;
using Korvat.Core;
using Stage;
using Talvo;
using Talvo.Automation;
using Talvo.Character;
using Talvo.Definitions;

namespace Benchmarks;

/// <summary>The whole game with its server and a new player, ready for a run, with timed frames.</summary>
internal sealed class MeasuredGame : IDisposable
{
    public static readonly GameEnvironmentType[] Environments =
    [
        GameEnvironmentType.Venice,
        GameEnvironmentType.Washington,
        GameEnvironmentType.Mayan,
    ];

    private readonly Action? _present;
    private readonly bool _isRealTime;
    private long _lastFrame = Stopwatch.GetTimestamp();

    /// <param name="isRealTime">If false, each frame advances the clock by one fixed step, however long it takes.</param>
    public MeasuredGame(
        IRenderDevice device,
        Action? present = null,
        bool isRealTime = false,
        PreparedPlayer player = PreparedPlayer.Trained
    )
    {
        Driver = new(player);
        (_present, _isRealTime) = (present, isRealTime);
        FrameLoop.Start(Driver.Options with { TestClock = isRealTime ? null : Driver.Options.TestClock, Renderer = device });
        Driver.Boot();
        Finish(Driver.WaitUntilIdle());
    }

    public GameDriver Driver { get; }

    public VirtualInput Input => Driver.Input;

    /// <summary>Runs one frame and returns its duration in milliseconds.</summary>
    public double Run()
    {
        var start = _lastFrame;
        _lastFrame = Stopwatch.GetTimestamp();
        FrameLoop.Run(_isRealTime ? (float)Stopwatch.GetElapsedTime(start, _lastFrame).TotalSeconds : Clock.FixedDelta);
        _present?.Invoke();
        return Stopwatch.GetElapsedTime(_lastFrame).TotalMilliseconds;
    }

    public void Finish(Task work)
    {
        while (!work.IsCompleted)
            Run();
        work.GetAwaiter().GetResult();
    }

    /// <summary>Starts an endless run with an invulnerable runner and plays it up to the distance.</summary>
    public CharacterManager RunTo(int distance, GameEnvironmentType environment)
    {
        // The run bypasses the menus, which would otherwise keep their backdrop in front of it.
        ServiceLocator.Get<GameService>().EnableGUIMood(false);
        var starting = Driver.StartFreeRun(seed: 1, mode: FreeRuns.Endless(environment));
        Finish(starting);
        var runner = starting.GetAwaiter().GetResult()._character;
        runner.SetCharacterProtection(true);
        while (runner.Distance < distance)
            Run();
        return runner;
    }

    public void Dispose()
    {
        Driver.Shutdown();
        FrameLoop.Stop();
        Driver.Dispose();
    }
}
