using Korvat.Core;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GameMode;

namespace Talvo.DevTools.Views;

/// <summary>Starts the game and, as soon as everything is loaded, a run: for whoever wants to see a level without its menus.</summary>
public sealed class RunView : Script
{
    /// <summary>Its place among all levels.</summary>
    public int Level;

    protected override void OnStart() => TaskRunner.Run(Play(), continueOnCapturedContext: true);

    private async Task Play()
    {
        await Scenes.Load("Start");
        while (ServiceLocator.Find<GameService>()?.IsInitialized() != true)
            await Wait.NextFrame;
        var balance = ServiceLocator.Find<BalanceService>()!;
        var mode = new GmCampaign(balance.Episodes.SortedData[0], balance.Levels.SortedData[Level], LevelDifficulty.Normal);
        var run = new GameLogicBase(GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(null), new TalvoIngameConfig());
        run.Init();
        await run.InitGui();
        await run.Start();
    }
}
