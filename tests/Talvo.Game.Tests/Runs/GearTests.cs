/*
 * Starts seeded endless runs with a gadget or a car that lasts for the whole test and lets the
 * runner cover a set distance. Start equips the agent and passes a change to the run's data, the
 * test then activates the gear, and RunTo advances the game step by step and ends the run.
 */
using Talvo.Character;
using Talvo.GameLogic;

namespace Talvo.Game.Tests.Runs;

/// <summary>Gadgets and cars on the real roads. Any logged error fails a test.</summary>
public sealed class GearTests : GameTest
{
    private const int Distance = 1000;

    /// <summary>For runs on foot, in which nobody steers and an unsteered runner soon reaches a dead end.</summary>
    private const int ShortDistance = 150;

    [Theory]
    [InlineData(CharacterSkinType.Rennik1, GadgetType.Vacuum_01, typeof(GadgetVacuum), "Suction")]
    [InlineData(CharacterSkinType.Dravel1, GadgetType.FlameThrowerUmbrella_01, typeof(GadgetUmbrella), "Flames")]
    [InlineData(CharacterSkinType.Yarla1, GadgetType.FreezeGun_01, typeof(GadgetFreezeGun), "Unfold")]
    [InlineData(CharacterSkinType.Rennik2, GadgetType.Jetpack_01, typeof(GadgetGlideSuit), "Rockets")]
    [InlineData(CharacterSkinType.Yarla2, GadgetType.Glide_01, typeof(GadgetGlideSuit), "Wind")]
    public void Each_agent_carries_the_right_gadget_which_is_heard_at_once_and_can_run_with_it_active(
        CharacterSkinType agent,
        GadgetType type,
        Type gadget,
        string sound
    )
    {
        // The change is made through the start callback, and the duration of 1000 keeps the gadget
        // from running out before the distance is reached.
        var run = Start(agent, data => (data.AbilityData.Gadget!.HasGadget, data.AbilityData.Gadget.Duration) = (true, 1000));
        Assert.Equal(type, (GadgetType)run._abilityManager.Gadget.ID);
        Assert.IsType(gadget, Objects.Find<IGadget>());
        // On foot nobody steers, so a crash would end the run early.
        run._character.CharacterControl!.Invulnerable = true;
        run._abilityManager.Gadget.Activate();
        // One step is all the sound gets to begin; a later start fails the test.
        Run();
        Assert.Contains(sound, SoundWorld.Playing.Select(source => source.Clip!.Name));
        // Only agents that fly can go the long way without steering.
        RunTo(run, run._abilityManager.HasFlyGadget ? Distance : ShortDistance);
    }

    [Fact]
    public void A_car_drives_a_long_way()
    {
        var run = Start(CharacterSkinType.Rennik1, data => data.VehicleGameModeData.Duration = 1000, GameEnvironmentType.Washington);
        run._abilityManager.Vehicle.Activate();
        RunTo(run, Distance);
        // Shows that the whole way was driven and that the car did not run out.
        Assert.True(run._character.IsVehicleMode());
    }

    private GameLogicBase Start(
        CharacterSkinType type,
        Action<InGameData> change,
        GameEnvironmentType environment = GameEnvironmentType.Venice
    )
    {
        WaitUntilIdle();
        FreeRuns.SelectEquippedAgent(type);
        return StartFreeRun(seed: 1, change, FreeRuns.Endless(environment));
    }

    private static void RunTo(GameLogicBase run, float distance)
    {
        // The limit turns a runner who no longer moves into a failure with a position instead of
        // an endless loop.
        for (var frame = 0; run._character.Distance < distance; frame++)
        {
            Assert.True(frame < 10000, $"The runner is stuck at {run._character.Distance} m.");
            Run();
        }
        Run();
        EndFreeRun(run);
    }
}
