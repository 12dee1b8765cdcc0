using System.Globalization;
using Korvat.Core;
using Korvat.Json;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Objectives;
using Talvo.Player;

namespace Talvo.Automation;

/// <summary>Prepares runs that no level or event of the balance offers to a new player.</summary>
internal static class FreeRuns
{
    /// <inheritdoc cref="GameDriver.WaitUntilIdle"/>
    public static async Task WaitUntilIdle()
    {
        while (!GameState.IsAtHub && GameState.Run == null)
            await Wait.NextFrame;
    }

    /// <summary>Starts an endless run with a fixed seed through the game's own loading screen. Call it while the game boots.</summary>
    public static async Task Start(GameEnvironmentType environment, int mood, CharacterSkinType agent)
    {
        await WaitUntilIdle();
        SelectEquippedAgent(agent);
        SkipGadgetTutorials();
        await GameActions.LeaveHub();
        SharedRandom.Seed(1);
        await ServiceLocator.Get<GameService>().StartGame((uint)agent, Endless(environment, mood), tutorialService: null);
    }

    /// <summary>An endless run in any environment, which gets harder like the first weekly event.</summary>
    public static GmEndlessEvent Endless(GameEnvironmentType environment, int mood = 0)
    {
        var pattern = ServiceLocator.Get<BalanceService>().LiveOpsEndless.SortedData[0];
        return new(
            new LiveOpsEndlessData(
                new JObject
                {
                    ["id"] = pattern.ID,
                    ["refenv"] = (uint)environment,
                    ["moods"] = new JArray { mood },
                    ["startdate"] = pattern.StartDate.ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture),
                    ["enddate"] = pattern.EndDate.ToString(BalanceUtils.GetDateFormat(), CultureInfo.InvariantCulture),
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
        foreach (var skill in agent.Abilities)
            (me.Inventory.GetItem(skill.AbilityReference!.ID) as UpgradeableItem)?.SetUpgradeLevel(0);
        me.Settings.SelectedCharacter = agent;
    }
}
