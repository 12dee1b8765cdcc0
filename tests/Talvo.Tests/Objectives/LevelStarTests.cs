/*
 * Tests how actions during a run become progress, completed objectives and stars. The constructor
 * clears the shared event groups and writes each objective event as text to one list, so a test
 * can compare the kind and the order of events at once. Start builds a controller for a level with
 * one or two rows of three targets, and Do feeds actions into it.
 */
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Tests.Objectives;

/// <summary>Uses a level with jump and coin objectives.</summary>
public class LevelStarTests
{
    private const int NoTarget = 0;
    private readonly List<string> _events = [];

    public LevelStarTests()
    {
        // The groups are static, so listeners left by an earlier test have to go before new ones
        // are added.
        EventLocator.Destroy();
        var events = EventLocator.Find<ObjectiveEvents>();
        events.ObjectiveChanged.AddListener(
            (objective, _, progress) => _events.Add($"{objective.Key} {objective.Index2 + 1}: {progress:0.##}")
        );
        events.ObjectiveCompleted.AddListener((done, next) => _events.Add($"{done.Key} {done.Index2 + 1} done, next {next?.Value}"));
        events.StarChanged.AddListener(stars => _events.Add($"{stars} stars"));
        events.LastObjectiveCompleted.AddListener(() => _events.Add("all"));
    }

    /// <summary>
    /// Progress is measured between the previous target and the current one. 12 jumps give 12 / 10
    /// = 1.2, and the 100 made while the coin row is open are not added. After the star, 4 more
    /// give (16 - 10) / (20 - 10) = 0.6. Slides have no row and raise nothing.
    /// </summary>
    [Fact]
    public void A_star_needs_both_rows_and_the_one_that_is_ready_waits()
    {
        var level = Start([10, 20, 30], [1, 2, 3]);
        Do(level, ObjectiveKeys.Jump, 12);
        Do(level, ObjectiveKeys.Jump, 100);
        Do(level, ObjectiveKeys.Slide, 100);
        Assert.Equal(["Jump 1: 1.2", "Jump 1: 1.2"], _events);

        _events.Clear();
        Do(level, ObjectiveKeys.CollectSoftCurrency, 1);
        Do(level, ObjectiveKeys.Jump, 4);
        Assert.Equal(["CollectSoftCurrency 1: 1", "CollectSoftCurrency 1 done, next 2", "1 stars", "Jump 2: 0.6"], _events);
        Assert.Equal(1, level.Stars);
    }

    /// <summary>
    /// 25 jumps pass the targets 10 and 20, so two objectives complete, but StarChanged is raised
    /// once with the total. Five more reach 30 and end the level; the next five raise nothing, and
    /// the last completion has no next objective.
    /// </summary>
    [Fact]
    public void One_action_can_earn_several_stars_and_the_last_one_ends_the_level_once()
    {
        var level = Start([10, 20, 30], null);
        Do(level, ObjectiveKeys.Jump, 25);
        Assert.Equal(["Jump 1: 2.5", "Jump 1 done, next 20", "Jump 2: 1.5", "Jump 2 done, next 30", "2 stars"], _events);

        _events.Clear();
        Do(level, ObjectiveKeys.Jump, 5);
        Do(level, ObjectiveKeys.Jump, 5);
        Assert.Equal(["Jump 3: 1", "Jump 3 done, next ", "3 stars", "all"], _events);
        Assert.Equal(3, level.GetLevelStars());
    }

    /// <summary>
    /// Dividing by a target of 0 would not give a finite number, so the progress has to come out as
    /// 0. The 50 jumps exceed the later targets 20 and 30 and still earn no star.
    /// </summary>
    [Fact]
    public void An_endless_event_has_no_stars_and_its_progress_is_a_number()
    {
        var level = Start([NoTarget, 20, 30], null, isEndless: true);
        Do(level, ObjectiveKeys.Jump, 50);
        Assert.Equal(["Jump 1: 0"], _events);
        Assert.Equal(0, level.Stars);
    }

    private static void Do(IngameObjectiveController level, ObjectiveKeys key, float value) =>
        level.OnEvent(new(key) { Value = value }, additive: true, show: true);

    /// <summary>
    /// Rows of the grid are objectives and columns are stars. Without coins the second row stays
    /// null, which means that it is not required.
    /// </summary>
    private static IngameObjectiveController Start(int[] jumps, int[]? coins, bool isEndless = false)
    {
        var grid = new Objective?[2, 3];
        for (var star = 0; star < 3; star++)
        {
            grid[0, star] = Objective.CreateObjective(0, star, (uint)ObjectiveKeys.Jump, 0, 0, 0, jumps[star]);
            if (coins is not null)
                grid[1, star] = Objective.CreateObjective(1, star, (uint)ObjectiveKeys.CollectSoftCurrency, 0, 0, 0, coins[star]);
        }
        var level = new LevelData(0, 0, 0, 0, "", 0, 0, grid, grid, 0, 0, 0, 1, SetType.Common);
        return new(new Mode(isEndless) { LevelData = level });
    }

    /// <summary>
    /// Lets a test choose the endless rule without a real event or episode.
    /// </summary>
    private sealed class Mode(bool isEndless) : GmBase(null, LevelDifficulty.Normal)
    {
        public override bool IsEndless() => isEndless;
    }
}
