/*
 * Lets the automatic player run through real levels and checks their stars, their time limit and
 * the roads they are made of. Start chooses the agent and the mode for a level and resets
 * _hasEnded, which an event sets when the game ends and which the tests poll as a stop condition.
 * The level lists are read from the balance data, so a change there also changes what is tested.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Track;
using Xunit.Abstractions;

namespace Talvo.Game.Tests.Runs;

/// <summary>Plays the levels of the campaign and the spy missions with the agent that a player has after the tutorials.</summary>
public sealed class LevelTests(ITestOutputHelper output) : GameTest
{
    private const int AllStars = 3;

    /// <summary>The distance limit. A level that needs more has an objective for which its route offers too few chances.</summary>
    private const float MaxDistance = 5000;

    /// <summary>
    /// Belongs to the latest run; Start clears it for each new one.
    /// </summary>
    private bool _hasEnded;

    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    /// <summary>
    /// Follows the sorted episodes and, within each, the order of its level references.
    /// </summary>
    private static IEnumerable<LevelData> Levels =>
        Balance.Episodes.SortedData.SelectMany(episode => Balance.Levels.GetDataByIds(episode.LevelReferences));

    /// <summary>
    /// Throws if the first campaign episode has no level with a normal time limit.
    /// </summary>
    private static LevelData FirstTimedLevel =>
        Levels.First(level => level.Reference == Balance.GetEpisodeCampaignID && level.TimeNormal > 0);

    /// <summary>Under ./soak, every level is played with several seeds.</summary>
    [Theory]
    [InlineData(LevelDifficulty.Normal)]
    [InlineData(LevelDifficulty.Hard)]
    public void The_auto_player_wins_three_stars(LevelDifficulty difficulty)
    {
        WaitUntilIdle();
        // Zero in an ordinary test run, which then plays only the first timed level with one seed.
        var seeds = Soak.Rounds(0);
        List<string> losses = [];
        foreach (var level in seeds > 0 ? Levels : [FirstTimedLevel])
        {
            var name = $"{BalanceUtils.FormatId(level.ID)} {level.Desc}, {difficulty}";
            List<int> distances = [];
            // With zero rounds, Math.Max still gives one seed.
            for (var seed = 1; seed <= Math.Max(seeds, 1); seed++)
            {
                // Gives each level its own range of seeds: ID 12 with seed 3 plays 1203. Large IDs
                // may overflow, which is harmless for a seed and therefore unchecked.
                var run = Start(level, difficulty, unchecked((int)level.ID * 100 + seed));
                // Stops at the third star, because playing on could not improve the result.
                AutoPlay(run, until: () => _hasEnded || StarsOf(run) == AllStars || run._character.Distance > MaxDistance);
                distances.Add((int)run._character.Distance);
                // Losses are collected and reported together at the end, so a long soak is not cut
                // short by the first one.
                if (StarsOf(run) < AllStars)
                    losses.Add($"{name}, seed {seed}: {StarsOf(run)} stars at {RunPosition.Describe(run)}");
                EndFreeRun(run);
            }
            output.WriteLine($"{name}: {distances.Min()} to {distances.Max()} m");
        }
        Assert.True(losses.Count == 0, string.Join('\n', losses));
    }

    [Fact]
    public void Without_stopwatches_a_timed_level_ends_after_its_first_star()
    {
        WaitUntilIdle();
        var run = Start(FirstTimedLevel, LevelDifficulty.Normal, seed: 1);

        WaitFor(() =>
        {
            // Clearing at each check removes the stopwatches before the runner can reach them,
            // along with the obstacles that would end the run sooner.
            run.ClearLanes();
            return _hasEnded;
        });

        // One star and no pending revive: the time ran out, and the run ended without offering to
        // go on.
        Assert.Equal((1, false), (StarsOf(run), run.NeedRevive));
    }

    [Theory]
    [InlineData(1, "LO_JumpBarrier", "LO_Guard")]
    [InlineData(2, "LO_Guard", "LO_CargoDeck")]
    [InlineData(5, "LO_HighDrone", "LO_Springboard")]
    public void Two_runs_of_an_early_level_differ_and_neither_shows_what_a_later_level_introduces(int number, string shown, string later)
    {
        const float distance = 600;
        WaitUntilIdle();
        // Orders are unique only within an episode, hence the extra condition on the campaign.
        var level = Levels.Single(level => level.Reference == Balance.GetEpisodeCampaignID && level.Order == number);
        HashSet<string> met = [];

        // Has to come before the two checks below, because playing the two runs is what fills the
        // set of names.
        Assert.NotEqual(RoadsOfRun(seed: 1), RoadsOfRun(seed: 2));
        // Objects made from a prefab carry this suffix in their names.
        Assert.Contains($"{shown}(Clone)", met);
        Assert.DoesNotContain($"{later}(Clone)", met);

        List<RoadType> RoadsOfRun(int seed)
        {
            var run = Start(level, LevelDifficulty.Normal, seed);
            // Nobody steers, so the runner must not be stopped by anything on the way.
            run._character.CollideToLaneObjects = false;
            run._character.SetCharacterProtection(true);
            List<RoadType> roads = [];
            List<LaneObjectObstacle> obstacles = [];
            while (run._character.Distance < distance && !_hasEnded)
            {
                // Samples the road and the loaded obstacles every 100 steps. Obstacles are found
                // ahead of the runner too, so few slip through between samples.
                Run(100);
                roads.Add(run._character.GetCurrentRoad()!.Type);
                Objects.FindAll(obstacles);
                met.UnionWith(obstacles.Select(obstacle => obstacle.Name));
            }
            EndFreeRun(run);
            return roads;
        }
    }

    private GameLogicBase Start(LevelData level, LevelDifficulty difficulty, int seed)
    {
        // Takes the agent that the level demands. A missing reference or zero falls back to the
        // first character in the balance data.
        var agent = level.CharacterRestrictionReference is > 0 and var required
            ? required
            : Balance.General[General.FirstCharacter].Reference;
        // Agent and tutorials have to be settled before the run is created below.
        FreeRuns.SelectEquippedAgent((CharacterSkinType)agent);
        FreeRuns.SkipGadgetTutorials();
        var episode = Balance.Episodes.Get(level.Reference);
        var run = StartFreeRun(
            seed,
            mode: episode.IsCampaign() ? new GmCampaign(episode, level, difficulty) : new GmSpyMission(episode, level, difficulty)
        );
        // Cleared after the start, since ending the previous run may have set it through that
        // run's listener.
        _hasEnded = false;
        run.GameEndedEvent.AddListener(_ => _hasEnded = true);
        return run;
    }

    private static int StarsOf(GameLogicBase run) => run._objectiveManager.IngameObjectiveController.Stars;
}
