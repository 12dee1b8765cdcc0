/*
 * Checks the tutorial that a run shows for a gadget the player has not used yet. PlayTutorial
 * starts a run through the game service, collects the text bubbles, activates the gadget after the
 * first and waits for the run's FreeRevive flag to fall, which the tests treat as the sign that
 * the tutorial is over. The tests cover the combinations of gadget and environment, the memory of
 * a finished tutorial across a restart, and the spacing of obstacles after the first text.
 */
using Talvo.Balance;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>The roads that introduce a gadget in the first run with it.</summary>
public sealed class GadgetTutorialTests : GameTest
{
    [Fact]
    public void Every_gadget_but_the_umbrella_is_taught_in_every_environment()
    {
        WaitUntilIdle();
        var balance = ServiceLocator.Get<BalanceService>();
        var environments = balance.Environments.Rows.Keys.Select(id => (GameEnvironmentType)id).ToArray();
        SetType[] sets = [SetType.Common, SetType.Campaign, SetType.FieldTraining];
        // The query is lazy and runs again at each use; only abilities that have a gadget row
        // count.
        var skills = balance.CharacterSkinAbilities.Rows.Values.Where(skill => balance.GadgetSkins[skill.AbilityReference] is not null);
        var taught = skills.Where(skill => AbilityTutorialsData.HasAbilityTutorial(skill.ID)).ToArray();
        // Exactly one gadget skill may lack a tutorial, and it must belong to Dravel1. A new
        // gadget without a tutorial fails here.
        Assert.Equal((uint)CharacterSkinType.Dravel1, Assert.Single(skills.Except(taught)).Reference);

        foreach (var environment in environments)
        foreach (var (index, skill) in taught.Index())
        {
            FreeRuns.SelectEquippedAgent((CharacterSkinType)skill.Reference);
            // Level and finished tutorials are reset on each pass, because the same agent returns
            // in the next environment and would otherwise count as taught.
            GameState.Me.Settings.SelectedCharacter.GetAbilityById(skill.ID)!.SetLevel(0);
            GameState.Me.Settings.AbilityTutorialsFinished.Clear();
            var mode = FreeRuns.Endless(environment);
            var level = mode.LevelData!;
            // Rebuilds the level data with the same objectives, but with a set type that rotates
            // over the skills: indexes 0 and 3 get Common, 1 gets Campaign, 2 gets FieldTraining.
            mode.LevelData = new(
                0,
                0,
                0,
                0,
                "",
                0,
                0,
                level.Objectives,
                level.Objectives,
                0,
                (uint)environment,
                0,
                1,
                sets[index % sets.Length]
            );
            PlayTutorial(skill.Reference, mode);
        }
    }

    [Fact]
    public void A_tutorial_is_played_once()
    {
        PlayCampaign();
        // The flag is set while a tutorial is being played, so it tells the first run from the
        // second.
        Assert.True(GameState.Run!.FreeRevive);
        GameState.Run.EndGame(GameEnd.Normal);
        WaitForResult();

        // The restart makes the second run depend on what was saved, not on what was still in
        // memory.
        RestartProgram();
        PlayCampaign();
        Assert.False(GameState.Run!.FreeRevive);
    }

    /// <summary>
    /// The first run after the tutorial run is a field training in the capital. It begins with the vacuum's tutorial, whose first text asks
    /// the player to use the gadget.
    /// </summary>
    [Fact]
    public void In_the_first_own_run_the_next_obstacle_is_never_more_than_five_seconds_away()
    {
        const float firstText = 26;
        WaitUntilIdle();
        // Each round seeds the shared random numbers differently, and the failure message names
        // the seed so that a gap can be replayed.
        for (var seed = 1; seed <= Soak.Rounds(10); seed++)
        {
            SharedRandom.Seed(seed);
            var mode = FreeRuns.Endless(GameEnvironmentType.Washington);
            Finish(ServiceLocator.Get<GameService>().StartGame((uint)CharacterSkinType.Rennik1, mode, tutorialService: null));
            var run = GameState.Run!;
            var runner = run._character;
            // Nobody steers, so the runner has to pass through obstacles to get as far as 400.
            runner.CollideToLaneObjects = false;
            WaitFor(() => runner.Distance >= firstText);

            List<LaneObjectObstacle> obstacles = [];
            // The loop advances the game by one step per pass. The clock starts at the first text,
            // so the wait for the first obstacle counts too.
            for (var last = Clock.Time; runner.Distance < 400; Run())
            {
                Objects.FindAll(obstacles);
                // Only the distance along the road matters: an obstacle in any lane within 1 of
                // the runner restarts the five seconds.
                if (obstacles.Exists(obstacle => MathF.Abs(obstacle.Transform.Position.Z - runner.transform.Position.Z) < 1))
                    last = Clock.Time;
                Assert.True(Clock.Time - last <= 5, $"No obstacle for five seconds, seed {seed}: {RunPosition.Describe(run)}");
            }
            run.EndGame(GameEnd.Aborted);
            WaitFor(() => GameState.Run is null);
        }
    }

    /// <summary>Activates the gadget at the first text, as the player is told to, and does not steer.</summary>
    private static void PlayTutorial(uint agent, GmBase mode)
    {
        Finish(ServiceLocator.Get<GameService>().StartGame(agent, mode, tutorialService: null));
        var run = GameState.Run!;
        List<string> texts = [];
        // Must be set before the game runs on, or the first text would be missed.
        run._abilityTutorialManager.ShowTextBubble = bubble => texts.Add(bubble.LocalizationId);

        WaitFor(() => texts.Count == 1);
        Run(50);
        Assert.True(run._abilityManager.Gadget.Activate());
        WaitFor(() => !run.FreeRevive);

        // Skipping the first text leaves exactly one, so a repeated or an extra hint fails the
        // test as well.
        Assert.Equal("AbilityTutorial_Done", Assert.Single(texts.Skip(1)));
        Assert.Equal(RoadType.First, run._character.GetCurrentRoad()!.Type);
        run.EndGame(GameEnd.Aborted);
        WaitFor(() => GameState.Run is null);
    }
}
