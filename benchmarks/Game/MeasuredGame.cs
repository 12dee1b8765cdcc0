using System.Diagnostics;
using Korvat.Core;
using Stage;
using Talvo.Character;
using Talvo.Events;
using Talvo.Server;
using Talvo.Server.Tests.Runs;

namespace Benchmarks;

/// <summary>The whole game with its server and a new player, ready to start a run.</summary>
internal sealed class MeasuredGame : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("run-").FullName;
    private readonly GameServer _server;
    private readonly Action? _show;
    private readonly bool _isRealTime;
    private long _lastFrame = Stopwatch.GetTimestamp();

    /// <param name="isRealTime">If false, each frame advances by one fixed step.</param>
    public MeasuredGame(IRenderDevice device, Action? show = null, bool isRealTime = false)
    {
        (_show, _isRealTime) = (show, isRealTime);
        _server = new(new() { DataFolder = _folder });
        Framework.DefaultConfig = new() { ["connection"] = _server.Connection };
        FrameLoop.Start(
            new()
            {
                DataFolder = _folder,
                TestClock = isRealTime ? null : DateTime.UtcNow,
                Renderer = device,
            }
        );
        _ = Scenes.Load("Boot");
        while (!WholeRun.IsGameReady())
            Run();
    }

    /// <summary>Runs one frame and returns its duration in milliseconds.</summary>
    public double Run()
    {
        var start = _lastFrame;
        _lastFrame = Stopwatch.GetTimestamp();
        FrameLoop.Run(_isRealTime ? (float)Stopwatch.GetElapsedTime(start, _lastFrame).TotalSeconds : Clock.FixedDelta);
        _show?.Invoke();
        return Stopwatch.GetElapsedTime(_lastFrame).TotalMilliseconds;
    }

    public void Finish(Task work)
    {
        while (!work.IsCompleted)
            Run();
        work.GetAwaiter().GetResult();
    }

    /// <summary>Starts a run with an invulnerable runner and plays it up to the given distance.</summary>
    public CharacterManager RunTo(int distance)
    {
        var beginning = WholeRun.Begin(seed: 1);
        Finish(beginning);
        var runner = beginning.GetAwaiter().GetResult()._character;
        runner.SetCharacterProtection(true);
        while (runner.Distance < distance)
            Run();
        return runner;
    }

    public void Dispose()
    {
        ServiceLocator.Flush();
        EventLocator.Destroy();
        FrameLoop.Stop();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
