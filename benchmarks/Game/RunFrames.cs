using Korvat.Core;
using Stage;
using Talvo;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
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
            _ = Scenes.Load("Start");
            while (ServiceLocator.Find<GameService>()?.IsInitialized() != true)
                FrameLoop.Run(Clock.FixedDelta);
            StartRun();
            var (median, nearlyAll, bytes) = FrameTimer.Measure();
            FrameLoop.Stop();

            yield return new("Frame of a run without its picture, median", median, "ms");
            yield return new("Frame of a run without its picture, 99 of 100 under", nearlyAll, "ms");
            yield return new("Garbage of a frame of a run", bytes, "bytes");
        }
        Directory.Delete(folder, recursive: true);
    }

    private static void StartRun()
    {
        var balance = ServiceLocator.Find<BalanceService>()!;
        var episode = balance.Episodes.SortedData.First(episode => episode.IsCampaign());
        var mode = new GmCampaign(episode, balance.Levels.GetDataByIds(episode.LevelReferences)[^1], LevelDifficulty.Normal);
        var data = GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(tutorialService: null);
        var run = new GameLogicBase(data, new TalvoIngameConfig()) { FreeRevive = true };
        run.Init();
        EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.RemoveAllListeners();
        _ = run.InitGui();
        _ = run.Start();
    }
}
