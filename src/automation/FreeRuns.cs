using System.Globalization;
using Korvat.Core;
using Korvat.Json;
using Korvat.Utils;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.DevTools;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Automation;

/// <summary>Prepares runs that no level or event of the balance offers to a new player.</summary>
internal static class FreeRuns
{
    /// <inheritdoc cref="GameDriver.WaitUntilIdle"/>
    public static async Task WaitUntilIdle()
    {
        while (!GameState.IsInMenus && GameState.Run == null)
            await Wait.NextFrame;
    }

    /// <summary>Starts an endless run with a fixed seed through the game's own loading screen. A run in progress is aborted.</summary>
    public static async Task Start(GameEnvironmentType environment, int mood, CharacterSkinType agent)
    {
        GameState.Run?.EndGame(GameEnd.Aborted);
        await Wait.Until(() => GameState.Run == null);
        await WaitUntilIdle();
        SelectEquippedAgent(agent);
        SkipGadgetTutorials();
        await GameActions.LeaveHub();
        SharedRandom.Seed(1);
        await ServiceLocator.Get<GameService>().StartGame((uint)agent, Endless(environment, mood), tutorialService: null);
    }

    /// <summary>
    /// Starts a run that bypasses the menus and the server: it costs no energy and its objectives do not end it. The game must be idle,
    /// and the caller destroys the run. Completes when the runner starts moving.
    /// </summary>
    /// <param name="seed">Seeds the track and everything on it.</param>
    /// <param name="change">Edits the run's data before the run is created.</param>
    /// <param name="mode">Null for the last level of the campaign.</param>
    public static async Task<GameLogicBase> StartDetached(int seed, Action<InGameData>? change, GmBase? mode)
    {
        // Not awaited, so that a seeded run starts at the same point of a frame whether or not the hub was open.
        TaskRunner.Run(GameActions.LeaveHub());
        SharedRandom.Seed(seed);
        var data = GameDataBuilder.GetBuilder().GameMode(mode ?? LastCampaignLevel()).Character(0).ReadAhead().Build(tutorialService: null);
        change?.Invoke(data);
        var run = new GameLogicBase(data, new TalvoIngameConfig());
        run.Init();
        EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.RemoveAllListeners();
        await run.InitGui();
        await run.Start();
        return run;
    }

    /// <summary>Creates an endless event in any environment, with the dates of the current event and the difficulty of the first one.</summary>
    public static GmEndlessEvent Endless(GameEnvironmentType environment, int mood = 0)
    {
        var pattern = ServiceLocator.Get<BalanceService>().LiveOpsEndless.SortedData[0];
        var open = ServiceLocator.Get<EndlessLeaderboardService>().GetActualLiveOpsEndlessData() ?? pattern;
        return new(
            new LiveOpsEndlessData(
                new JObject
                {
                    ["id"] = pattern.ID,
                    ["refenv"] = (uint)environment,
                    ["moods"] = new JArray { mood },
                    ["startdate"] = open.StartDate.ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture),
                    ["enddate"] = open.EndDate.ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture),
                    ["refobjective1type"] = (uint)ObjectiveKeys.Distance,
                    ["startdifficulty"] = pattern.StartDifficulty,
                    ["enddifficulty"] = pattern.EndDifficulty,
                    ["difficultyperminute"] = pattern.DifficultyPerMinute,
                    ["rewardingschemefrequency"] = pattern.RewardingSchemeFrequency,
                }
            )
        );
    }

    /// <summary>Marks the tutorials of all skills as finished, in the client only.</summary>
    public static void SkipGadgetTutorials() =>
        GameState.Me.Settings.AbilityTutorialsFinished.UnionWith(ServiceLocator.Get<BalanceService>().CharacterSkinAbilities.Rows.Keys);

    /// <summary>Selects an agent and unlocks the agent's gadget, vehicle and talent, in the client only.</summary>
    public static void SelectEquippedAgent(CharacterSkinType type)
    {
        var me = GameState.Me;
        var agent = me.Inventory.GetCharaterSkin((uint)type)!;
        me.UnlockSkills(agent);
        me.Settings.SelectedCharacter = agent;
    }

    private static GmCampaign LastCampaignLevel()
    {
        var balance = ServiceLocator.Get<BalanceService>();
        var campaign = balance.Episodes.SortedData.First(episode => episode.IsCampaign());
        return new(campaign, balance.Levels[campaign.LevelReferences[^1]], LevelDifficulty.Normal);
    }
}
