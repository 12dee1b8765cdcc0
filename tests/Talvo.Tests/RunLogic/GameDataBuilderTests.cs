/*
 * Builds the data of a run from the player's unlocks, the chosen mode and the balance tables, and
 * checks what arrives in it. Each test changes one of these inputs first and then calls Build,
 * which reads them anew. The lookups are shared with the builder, so a change made through them is
 * seen by the next Build.
 */
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Tests.RunLogic;

public class GameDataBuilderTests : StreetRunTest
{
    [Fact]
    public void Unlocked_abilities_reach_the_run_data()
    {
        Unlock("9.1.1.1");
        Unlock("6.1.1.1");
        Unlock("1.1.1.1");
        var data = Build();
        // Only the three listed members are compared, so the gadget may have others without
        // failing the test.
        Assert.Equivalent(
            new
            {
                HasGadget = true,
                Duration = 5f,
                CoolDown = 20f,
            },
            data.AbilityData.Gadget
        );
        Assert.True(data.VehicleGameModeData.IsVehicleModeEnabled);
        Assert.Equal(11, data.LevelData.PigeonProvider.StartPigeon!.Duration);
        Assert.Equal(12, data.LevelData.PigeonProvider.Get(PigeonType.PigeonMurtle)!.Duration);
    }

    /// <summary>
    /// The neutral values differ by kind: a multiplier has to be 1 to leave the score unchanged,
    /// while a percentage on top has to be 0.
    /// </summary>
    [Fact]
    public void Without_skills_bonuses_are_0_and_multipliers_are_1()
    {
        var data = Build();
        Assert.Equal((1, 0), (data.AbilityData.ScoreMultiplier, data.AbilityData.CoinMultiplierPercent));
        Assert.False(data.AbilityData.Gadget!.HasGadget);
        Assert.False(data.LevelData.PigeonProvider.HasStartPigeon);
    }

    [Fact]
    public void A_vehicle_is_unavailable_in_other_environments()
    {
        Unlock("6.1.1.1");
        // The car is unlocked, but its class is moved to an environment other than that of the
        // run. The mode is then off and no asset is handed out.
        VehicleClassData.GetData(VehicleClassType.Car)!.Environment = GameEnvironmentType.Mayan;
        var vehicle = Build().VehicleGameModeData;
        Assert.False(vehicle.IsVehicleModeEnabled);
        Assert.False(vehicle.CanUseVehicleOnEnvironment);
        Assert.Null(vehicle.VehicleAsset);
    }

    [Fact]
    public void A_level_uses_its_own_setup_or_that_of_its_environment()
    {
        var tracks = LevelDataSet.GetDataSet();
        // The first level has no setup of its own and falls back to the endless one of Venice. The
        // second brings the setup stored under "docks".
        Assert.Same(tracks.EndlessSetups[GameEnvironmentType.Venice], Build().LevelData.LevelSetup);
        Mode.LevelData = Balance.Levels.SortedData[1];
        Assert.Same(tracks.LevelSetups["docks"], Build().LevelData.LevelSetup);
    }

    /// <summary>
    /// One bad entry must not stop the build: the valid coin is still there, and each fault leaves
    /// one error, the broken scheme first and the unknown object second.
    /// </summary>
    [Fact]
    public void Invalid_schemes_and_unknown_lane_objects_are_logged_and_skipped()
    {
        Mode.LevelData = Balance.Levels.SortedData[2];
        var level = Build().LevelData;
        Assert.Equal("LO_Coin", Assert.Single(level.LaneObjects).Key.Name);
        Assert.Collection(
            TakeErrors(),
            error => Assert.Contains("Broken", error),
            error => Assert.Equal("LaneObjectData is null: LO_Ghost", error)
        );
    }

    /// <summary>
    /// Build is not free of side effects here: the first call notes that the environment was
    /// introduced, so a second call with the same player gives a different answer.
    /// </summary>
    [Fact]
    public void A_new_environment_is_introduced_once()
    {
        Me.Settings.TutorialFlags = 1;
        Assert.True(Build().Cinematics.IsCallout);
        Assert.False(Build().Cinematics.IsCallout);
    }
}
