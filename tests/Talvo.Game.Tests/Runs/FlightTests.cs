/*
 * Plays seeded runs with the two flying agents and checks what a flight is worth. One test cuts a
 * long automatic run into parts on foot and parts in the air and compares their coins per second.
 * The other starts a single flight by key or by double tap and compares the recorded gadget time
 * with the gadget's duration.
 */
using Talvo.Objectives;

namespace Talvo.Game.Tests.Runs;

public sealed class FlightTests : GameTest
{
    [Theory]
    [InlineData(CharacterSkinType.Rennik2)]
    [InlineData(CharacterSkinType.Yarla2)]
    public void Wherever_a_flight_begins_it_earns_about_as_many_coins_a_second_as_running_or_more(CharacterSkinType agent)
    {
        const float distance = 3000;
        const float secondsOnFoot = 4;
        WaitUntilIdle();
        FreeRuns.SelectEquippedAgent(agent);
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Washington));
        var gadget = run._abilityManager.Gadget;
        List<(bool IsFlight, float Coins, double Time)> starts = [];
        AutoPlay(
            run,
            until: () =>
            {
                var isFlying = run._character.IsFlyMode();
                // An entry is added only when the mode changes, so it marks the start of a part
                // and the end of the one before.
                if (starts.Count == 0 || starts[^1].IsFlight != isFlying)
                    starts.Add(
                        (isFlying, run.ScoreController.Stats[new(ObjectiveKeys.CollectSoftCurrency)]!.GetFullValue(), Clock.RealTime)
                    );
                // Charging early packs many flights into the distance, begun at many different
                // places.
                if (gadget.ElapsedCooldown > secondsOnFoot)
                    gadget.ForceChargeForTutorial();
                return run._character.Distance >= distance;
            }
        );
        EndFreeRun(run);

        // Pairs each start with the next one, which drops the unfinished last part. From 100 coins
        // at 10 s to 160 coins at 14 s gives 15 a second.
        var incomes = starts
            .Zip(starts.Skip(1), (start, end) => (start.IsFlight, PerSecond: (end.Coins - start.Coins) / (end.Time - start.Time)))
            .ToLookup(part => part.IsFlight, part => part.PerSecond);
        var onFoot = incomes[false].Average();
        Assert.InRange(incomes[true].Average(), onFoot, double.MaxValue);
        // A single flight may earn up to a quarter less than the average on foot, although the
        // flights' average may not.
        Assert.All(incomes[true], income => Assert.InRange(income, onFoot * 0.75, double.MaxValue));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_flight_counts_for_all_the_seconds_that_its_gadget_lasts(bool usesKeyboard)
    {
        WaitUntilIdle();
        FreeRuns.SelectEquippedAgent(CharacterSkinType.Yarla2);
        var run = StartFreeRun(seed: 1);
        var gadget = run._abilityManager.Gadget;
        Run(60);

        if (usesKeyboard)
            Press(KeyCode.Space);
        else
            Driver.Input.DoubleTap(Driver.Input.Center);
        WaitFor(gadget.IsActive);
        WaitFor(() => !gadget.IsActive());

        Assert.InRange(run.ScoreController.Stats[new(ObjectiveKeys.GadgetTime)]!.GetFullValue(), gadget.Duration, gadget.Duration + 0.1f);
        EndFreeRun(run);
    }
}
