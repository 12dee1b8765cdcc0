/*
 * Runs an AutoPlayer through prepared situations and checks the outcome: a guard kicked, a row of
 * coins collected, a car ride without a crash. Start selects the agent before it begins an endless
 * free run, and Play asks a new AutoPlayer for a key at each poll until its condition holds. The
 * first two tests clear the lanes and place their own objects, while the car test relies on its
 * seed for the traffic.
 */
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

public sealed class AutoPlayerTests : GameTest
{
    [Fact]
    public void The_auto_player_changes_lanes_to_kick_a_guard()
    {
        var run = Start(CharacterSkinType.Rennik1, GameEnvironmentType.Venice);
        run.ClearLanes();
        var guard = run.Place("LO_Guard", ahead: 30, Lane.Left1);

        Play(run, until: () => run._character.Distance > 35);

        Assert.False(guard.Root!.IsActive);
    }

    [Fact]
    public void The_auto_player_flies_through_a_row_of_coins()
    {
        var run = Start(CharacterSkinType.Yarla2, GameEnvironmentType.Venice);
        run.ClearLanes();
        // The row spans 40 to 53.5 (40 + 9 * 1.5), so a run to 60 leaves the last coin behind.
        var coins = Enumerable.Range(0, 10).Select(i => run.Place("LO_Coin", ahead: 40 + i * 1.5f, Lane.Right1, height: 3.6f)).ToList();

        Play(run, until: () => run._character.Distance > 60);

        Assert.InRange(coins.Count(coin => coin.IsAlive), 0, 1);
    }

    /// <summary>One ride passes a single van on a straight road, the other one two vans side by side in a bend.</summary>
    [Theory]
    [InlineData(31)]
    [InlineData(46)]
    public void The_auto_player_takes_the_car_and_drives_around_the_traffic(int seed)
    {
        var run = Start(CharacterSkinType.Rennik1, GameEnvironmentType.Washington, seed);
        var crashes = 0;
        EventLocator.Find<CharacterEvents>().CarCrash.AddListener(_ => crashes++);

        Play(run, until: run._character.IsVehicleMode);
        var start = run._character.Distance;
        Play(run, until: run._character.IsRunMode);

        // The lower bound rules out a ride that ended early, which could also pass without a
        // crash.
        Assert.InRange(run._character.Distance - start, 200, 5000);
        Assert.Equal(0, crashes);
    }

    private GameLogicBase Start(CharacterSkinType agent, GameEnvironmentType environment, int seed = 1)
    {
        WaitUntilIdle();
        FreeRuns.SelectEquippedAgent(agent);
        return StartFreeRun(seed, mode: FreeRuns.Endless(environment));
    }

    private void Play(GameLogicBase run, Func<bool> until)
    {
        var player = new AutoPlayer(run);
        WaitFor(() =>
        {
            if (player.Decide() is { } key)
                Press(key);
            return until();
        });
    }
}
