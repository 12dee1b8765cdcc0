using Korvat.Core;
using Stage;
using Talvo;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Server;

namespace Benchmarks;

/// <summary>What a frame of a run costs without its picture, in the whole game. The runner always gets up again, and reaches no end.</summary>
internal sealed class RunFrames : IBenchmark
{
    public IEnumerable<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("run-").FullName;
        using (var server = new GameServer(new() { DataFolder = folder }))
        {
            Framework.DefaultConfig = new() { ["connection"] = server.Connection };
            FrameLoop.Start(new() { DataFolder = folder, TestClock = DateTime.UtcNow });
            _ = Scenes.Load("Boot");
            while (ServiceLocator.Find<GameService>()?._gameLogic is null)
                FrameLoop.Run(Clock.FixedDelta);
            ServiceLocator.Find<GameService>()!._gameLogic!.FreeRevive = true;
            EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.RemoveAllListeners();
            var (median, nearlyAll, bytes) = FrameTimer.Measure();
            FrameLoop.Stop();

            yield return new("Frame of a run without its picture, median", median, "ms");
            yield return new("Frame of a run without its picture, 99 of 100 under", nearlyAll, "ms");
            yield return new("Garbage of a frame of a run", bytes, "bytes");
        }
        Directory.Delete(folder, recursive: true);
    }
}
