using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Server.Tests.Runs;

/// <summary>The base of tests of whole runs, as hard as in the last level of the campaign. They have no end of their own.</summary>
public abstract class WholeRunTest : GameTest
{
    private protected const float Distance = 3000;

    /// <summary>The game's own first run makes room.</summary>
    protected WholeRunTest()
    {
        WaitFor(IsRunning);
        ServiceLocator.Find<GameService>()!.DestroyGameLogic();
    }

    private protected static GameLogicBase Begin(int seed, Action<InGameData>? change = null)
    {
        SharedRandom.Seed(seed);
        var balance = ServiceLocator.Find<BalanceService>()!;
        var campaign = balance.Episodes.SortedData.First(episode => episode.IsCampaign());
        var mode = new GmCampaign(campaign, balance.Levels[campaign.LevelReferences[^1]], LevelDifficulty.Normal);
        var data = GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(tutorialService: null);
        change?.Invoke(data);
        var run = new GameLogicBase(data, new TalvoIngameConfig());
        run.Init();
        EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.RemoveAllListeners();
        Finish(run.InitGui());
        Finish(run.Start());
        return run;
    }

    private protected static void End(GameLogicBase run)
    {
        run.Destroy();
        Run();
    }
}
