using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Server.Tests.Runs;

/// <summary>Begins runs in the whole game, in place of its menus. They have no end, and are as hard as the last level of the campaign.</summary>
internal static class WholeRun
{
    /// <summary>To be asked in every frame of the start: whether the game is ready for runs.</summary>
    public static bool IsGameReady()
    {
        if (ServiceLocator.Find<GameService>() is not { } game)
            return false;
        game.BeginsRuns = false;
        return game.IsInitialized();
    }

    /// <summary>Ends when the runner runs.</summary>
    public static async Task<GameLogicBase> Begin(int seed, Action<InGameData>? change = null)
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
        await run.InitGui();
        await run.Start();
        return run;
    }
}
