/*
 * Boots the game against its own server in a temporary folder, begins a seeded run and averages
 * the cost of the frames between two distances. Frames before the first distance are played but
 * not counted. The caller supplies the render device and may pass a callback that follows each
 * measured frame.
 */
using System.Diagnostics;
using Korvat.Core;
using Stage;
using Talvo.Server;
using Talvo.Server.Tests.Runs;

namespace Benchmarks;

/// <summary>Measures a run in the whole game. Nothing kills the runner.</summary>
internal static class RunCourse
{
    /// <summary>Means of a frame between two distances: milliseconds in scripts and in everything else, and bytes of garbage.</summary>
    public static (double Scripts, double Stage, double Bytes) Measure(int from, int to, IRenderDevice device, Action? show = null)
    {
        var folder = Directory.CreateTempSubdirectory("run-").FullName;
        using var server = new GameServer(new() { DataFolder = folder });
        // The game has to find the server's connection in its default configuration, so this is
        // set before the loop starts and the Boot scene loads.
        Framework.DefaultConfig = new() { ["connection"] = server.Connection };
        FrameLoop.Start(
            new()
            {
                DataFolder = folder,
                TestClock = DateTime.UtcNow,
                Renderer = device,
            }
        );
        _ = Scenes.Load("Boot");
        while (!WholeRun.IsGameReady())
            FrameLoop.Run(Clock.FixedDelta);
        var beginning = WholeRun.Begin(seed: 1);
        while (!beginning.IsCompleted)
            FrameLoop.Run(Clock.FixedDelta);
        var runner = beginning.GetAwaiter().GetResult()._character;
        runner.SetCharacterProtection(true);

        var scripts = new ScriptTime();
        while (runner.Distance < from)
            FrameLoop.Run(Clock.FixedDelta);
        // Throws away the script time gathered on the way to the first distance.
        scripts.TakeMilliseconds();
        var (frames, start, garbage) = (0, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        // The second distance must lie beyond the first, because the results are divided by the
        // number of frames counted here.
        for (; runner.Distance < to; frames++)
        {
            FrameLoop.Run(Clock.FixedDelta);
            show?.Invoke();
        }
        var bytes = (double)(GC.GetAllocatedBytesForCurrentThread() - garbage);
        // The total includes the time spent in show, which therefore ends up in the Stage mean.
        var (all, own) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, scripts.TakeMilliseconds());
        FrameLoop.Stop();
        Directory.Delete(folder, recursive: true);
        return (own / frames, (all - own) / frames, bytes / frames);
    }
}
