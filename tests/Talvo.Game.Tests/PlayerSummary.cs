using Talvo.Balance;
using Talvo.Player;
using static Korvat.Core.ServiceLocator;

namespace Talvo.Game.Tests;

/// <summary>Describes the client's copy of the player's items and progress, for comparisons with the server's state.</summary>
internal static class PlayerSummary
{
    /// <summary>Everything that must survive a restart, except the energy.</summary>
    public static string[] Create() => [.. DescribeItems(), .. DescribeDay()];

    /// <summary>The items, the achievements and the progress, which only the player's actions change.</summary>
    public static string[] DescribeItems() =>
        [
            .. GameState
                .Me.Inventory.GetCurrencies()
                .Where(item => item.Amount > 0 && !Get<BalanceService>().Currencies.Get(item.ID).IsEnergy())
                .Select(item => $"{item.GetDefaultName()} {item.ID}: {item.Amount}")
                .Order(),
            .. GameState
                .Me.Inventory.GetAllItem<CharacterSkin>()!
                .Select(agent =>
                    $"agent {agent.ID}: {agent.Amount} rank {agent.CurrentLevelIndex} skills {string.Join(' ', agent.Abilities.Select(skill => skill.CurrentLevelIndex))}"
                ),
            .. Get<BalanceService>()
                .Episodes.SortedData.Where(episode => !episode.IsSpyMission() || episode.IsAvailableInTime(Clock.UtcNow))
                .Select(episode => $"{episode.ID}: {GameState.Me.Progress.GetStageCollectedStars(episode)} stars"),
            $"level {GameState.Me.UserLevel}",
            .. Get<AchievementService>().GetAchievements().Select(entry => $"{entry.ID}: {entry.State} {entry.ProgressPercentage}"),
        ];

    /// <summary>The daily tasks and their rewards, which end at midnight.</summary>
    private static string[] DescribeDay() =>
        [
            .. Get<DailyTaskService>().GetSortedDailyTasks().Select(task => $"{task.ID}: {task.State} {task.ProgressRatio}"),
            .. Get<DailyTaskService>().Rewards.Select(reward => $"{reward.Point}: {reward.IsClaimed}"),
        ];
}
