/*
 * Reopens the hub once per agent with a changing environment, mood and rank, then without an
 * event, and last with the real current event and two popups on top. The selected agent is changed
 * on the player's settings during the loop and put back after it. Ranks and the level-up are
 * simulated by raising the client's own events, so neither has to be earned.
 */
using Korvat.Core;
using Stage;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The hub with each agent, in each environment, with and without a rank, and between events.</summary>
internal sealed class HubTour : ScreenTour
{
    protected override async Task Run()
    {
        var me = GameState.Me;
        var selected = me.Settings.SelectedCharacter;
        var current = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        await current.RefreshLeaderboard();
        var environments = (GameEnvironmentType[])[GameEnvironmentType.Venice, GameEnvironmentType.Washington, GameEnvironmentType.Mayan];
        foreach (var (index, agent) in Gui.SortedCharacterSkins.Index())
        {
            // Environments repeat every three agents while the mood alternates. Agents 0 and 3
            // both get Venice, but with moods 1 and 0.
            var environment = environments[index % environments.Length];
            var mode = FreeRuns.Endless(environment, mood: (index + 1) % 2);
            me.Settings.SelectedCharacter = agent;
            await GameActions.ReopenHub(mode);
            // Ranks spread out as 1, 50, 99 and so on, to show numbers of different widths. This
            // follows ReopenHub so that the open hub receives the leaderboard.
            ShowRank(current, rank: 1 + 49 * index);
            await Show<GUIAgency>($"{(CharacterSkinType)agent.ID}-{environment}", ShortSettleSeconds);
        }

        me.Settings.SelectedCharacter = selected;
        await GameActions.ReopenHub(null);
        await Show<GUIAgency>("no-event", ShortSettleSeconds);

        // Pushes the recommended achievement past its goal so that the hub has a task due. Nothing
        // happens if none is recommended.
        ServiceLocator.Get<AchievementService>().GetRecommendedAchievement()?.UpdateProgress(float.MaxValue);
        await GameActions.ReopenHub(current);
        await Show<GUIAgency>("unranked-task-due");
        await Show<GUIAgency>("scan");
        Host.Input.Press(KeyCode.Escape);
        await Show<GUIYesNoPopup>("over-hub", ShortSettleSeconds);
        await Tap("OnNo");
        await Closed<GUIYesNoPopup>();

        await Wait.NextFrame;
        // Raises the event with the level the player already has, so the popup appears without a
        // change of level.
        EventLocator.Find<XPSystemEvents>().LevelChanged.Raise(me.UserLevel);
        await Show<GUILevelUp>("over-hub");
        await Tap("OnOk");
        await Closed<GUILevelUp>();
    }

    /// <summary>Delivers a leaderboard of the current league in which the player has that rank.</summary>
    private static void ShowRank(GmEndlessEvent current, int rank)
    {
        EndlessLeaderboardRecord record = new(GameState.Me.ID, score: 1000, rank: 0, characterId: 0, playerNametag: 0, playerIcon: 0);
        EndlessLeaderboard leaderboard = new(current.GetLeague()!, [record], GameState.Me, current.LiveOpsEndlessData);
        // The leaderboard is built while the record still has rank 0; the wanted rank is set
        // afterwards, before the event delivers it.
        record.Rank = rank;
        EventLocator.Find<EndlessLeaderboardEvents>().LeaderboardArriveSuccess.Raise(leaderboard);
    }
}
