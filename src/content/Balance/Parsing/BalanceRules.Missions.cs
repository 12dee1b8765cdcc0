/*
 * Checks that what players are asked to achieve can be counted and reached. Episodes and Targets
 * cover the star thresholds of episodes and the objectives of their levels, Tasks covers daily
 * tasks and achievements, and Endless covers leagues and their events. CountsInRuns and
 * CountsOutsideOfRuns decide which objective keys are accepted: levels may use only the first
 * group, tasks may use both. IsRising is shared by the two star checks.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Objectives;

namespace Talvo.Content.Balance;

/// <content>Rules for missions, tasks and endless events.</content>
internal static partial class BalanceRules
{
    private const int StarRewards = 4;

    /// <summary>Three stars per difficulty.</summary>
    private const int StarsOfLevel = 6;

    /// <summary>
    /// An episode lists its levels, and each of them references that episode. Levels that players cannot select are in no list.
    /// </summary>
    private static IEnumerable<(uint, string)> Episodes(BalanceService balance)
    {
        // This finds levels whose 'ref' differs from the episode that lists them. A level in the
        // lists of two episodes is therefore reported for at least one of them.
        foreach (var episode in balance.Episodes.Rows.Values)
        foreach (var level in balance.Levels.GetDataByIds(episode.LevelReferences).Where(level => level.Reference != episode.ID))
            yield return (level.ID, $"is in the 'levels' of {BalanceUtils.FormatId(episode.ID)}, but has another 'ref'");
        // A list of just 0 means that the episode has no levels, so its stars are not checked. The
        // 0 put in front makes the first threshold at least 1. The second branch runs only when
        // there are four thresholds, so the last one exists: with 5 levels it may be at most 5 * 6
        // = 30.
        foreach (var episode in balance.Episodes.Rows.Values.Where(episode => episode.LevelReferences is not [0]))
            if (!IsRising(episode.Stars.Prepend(0)) || episode.Stars.Length != StarRewards || episode.Rewards.Length != StarRewards)
                yield return (episode.ID, $"needs {StarRewards} rising 'stars' with a reward for each");
            else if (episode.Stars[^1] > episode.LevelReferences.Length * StarsOfLevel)
                yield return (episode.ID, $"has no {episode.Stars[^1]} stars: a level has {StarsOfLevel}");
        // Goes through all level rows, including those in no episode's list, which the loops above
        // do not reach.
        foreach (var level in balance.Levels.Rows.Values)
        {
            if (balance.Episodes[level.Reference] == null)
                yield return (level.ID, "needs its episode in 'ref'");
            if (level.StartSpeedMultiplier <= 0)
                yield return (level.ID, "needs a 'startspeedmultiplier': without one the agent stands still");
        }
    }

    /// <summary>Checks the targets of each level's three stars.</summary>
    private static IEnumerable<(uint, string)> Targets(BalanceService balance)
    {
        // Starts from the episodes' lists, so levels that are in none are not checked here. The
        // normal and the hard objectives must each pass on their own.
        foreach (var level in balance.Episodes.Rows.Values.SelectMany(episode => balance.Levels.GetDataByIds(episode.LevelReferences)))
        foreach (var objectives in new[] { level.Objectives, level.HardObjectives })
        {
            // The first index is the objective and the second the star, so this takes the first
            // objective's target for each star.
            var targets = Enumerable.Range(0, objectives.GetLength(1)).Select(star => objectives[0, star]!).ToArray();
            if (!CountsInRuns(targets[0].Key))
                yield return (level.ID, $"asks for '{targets[0].Key}', which no run counts");
            // Targets are compared as whole numbers and start above 0: 100, 200, 300 passes, while
            // 100, 200, 200 fails.
            if (!IsRising(targets.Select(target => (int)target.Value).Prepend(0)))
                yield return (level.ID, $"needs three rising targets for '{targets[0].Key}'");
            if (objectives[1, 0]!.ID != 0)
                yield return (level.ID, "has a second objective, but the player is shown only the first");
        }
    }

    private static IEnumerable<(uint, string)> Tasks(BalanceService balance)
    {
        foreach (var task in balance.DailyTask.Rows.Values.Concat<TaskData>(balance.Achievement.Rows.Values))
        {
            // The row holds the objective as a plain value; the cast lets the key be tested
            // against the ranges and named in the error.
            var key = (ObjectiveKeys)task.Objective;
            if (!CountsInRuns(key) && !CountsOutsideOfRuns(key))
                yield return (task.ID, $"asks for '{key}', which nothing counts");
            if (task.ObjectiveValue <= 0)
                yield return (task.ID, "needs an 'objectivevalue'");
        }
        foreach (var achievement in balance.Achievement.Rows.Values.Where(row => row.Reward1Types.Length > 1))
            yield return (achievement.ID, "has several rewards, but the player is shown only the first");
        // Tasks with the same 'order' count once, since they are alternatives for one place in the
        // day. With a count of 3, tasks of order 1, 1 and 2 give only 2 and are reported.
        foreach (var settings in balance.DailyTaskSettings.Rows.Values)
            if (
                balance.DailyTask.Rows.Values.Where(task => task.Reference == settings.ID).DistinctBy(task => task.Order).Count()
                < settings.Count
            )
                yield return (settings.ID, $"needs {settings.Count} tasks that may come on the same day");
    }

    /// <summary>
    /// Pairs each value with the next and needs a strict rise: 0, 5, 5 fails at the pair 5, 5. A
    /// sequence of one value or none has no pairs and passes.
    /// </summary>
    private static bool IsRising(IEnumerable<int> values) => values.Zip(values.Skip(1)).All(pair => pair.First < pair.Second);

    /// <summary>The remaining keys are defined, but no run event raises them.</summary>
    private static bool CountsInRuns(ObjectiveKeys key) =>
        key
            is (>= ObjectiveKeys.Distance and <= ObjectiveKeys.VehicleScore)
                or (>= ObjectiveKeys.PigeonTimePipsa and <= ObjectiveKeys.PigeonTimeDravel)
        && key
            is not (
                ObjectiveKeys.Revive
                or ObjectiveKeys.VehicleTime
                or ObjectiveKeys.VehicleUse
                or ObjectiveKeys.CollectSoftCurrencyinAir
                or ObjectiveKeys.BeatBigBoss
            );

    /// <summary>
    /// The range goes by the numeric values of the enum, both ends included, so a key inserted
    /// between them is accepted too.
    /// </summary>
    private static bool CountsOutsideOfRuns(ObjectiveKeys key) =>
        key is >= ObjectiveKeys.UpgradeActiveAbility and <= ObjectiveKeys.CollectXCollectionItem;

    /// <summary>
    /// League numbers 1 and 5 are both valid. Player counts and rewards are parallel lists, so they
    /// must have the same length, and an event fails with a missing list of leagues as well as with
    /// an empty one.
    /// </summary>
    private static IEnumerable<(uint, string)> Endless(BalanceService balance) =>
        [
            .. balance
                .EndlessLeague.Rows.Values.Where(league => league.SubID is < 1 or > 5)
                .Select(league => (league.ID, "leagues end with 1 to 5")),
            .. balance
                .EndlessLeague.Rows.Values.Where(league => league.RewardPlayerCounts.Length != league.RewardReferences.Length)
                .Select(league => (league.ID, "needs a reward for each of its 'rewardplayercounts'")),
            .. balance
                .LiveOpsEndless.Rows.Values.Where(row => row.References is null or [])
                .Select(row => (row.ID, "needs its leagues in 'refs'")),
        ];
}
