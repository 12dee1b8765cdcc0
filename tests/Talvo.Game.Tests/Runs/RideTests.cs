/*
 * Compares two runs with the same seed, one that takes the car and one that passes it, to check
 * that the track continues where the ride interrupted it. Each run yields the types of the first
 * two roads after the car's.
 */
namespace Talvo.Game.Tests.Runs;

/// <summary>Rides that start at the car beside the road, as they do for a player.</summary>
public sealed class RideTests : GameTest
{
    private const float MaxCameraOffset = 1.5f;

    [Fact]
    public void After_a_ride_the_track_resumes_behind_the_road_where_the_car_waited()
    {
        WaitUntilIdle();
        FreeRuns.SelectEquippedAgent(CharacterSkinType.Rennik1);
        var uninterrupted = RoadTypesAfterPlatform(takesCar: false);

        // The ride inserts one starting road, after which comes the road that directly followed
        // the car in the other run.
        Assert.Equal([RoadType.First, uninterrupted[0]], RoadTypesAfterPlatform(takesCar: true));
    }

    private List<RoadType> RoadTypesAfterPlatform(bool takesCar)
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Washington));
        var runner = run._character;
        runner.SetCharacterProtection(true);
        WaitFor(() => runner.GetCurrentRoad()?.Type == RoadType.VehicleTurn);
        if (takesCar)
        {
            Press(KeyCode.Right);
            Run(2);
            Press(KeyCode.Right);
            WaitFor(runner.IsVehicleMode);
        }
        // Skips the car's own road and moments without a road, so the first type is one behind it.
        WaitFor(() => runner.IsRunMode() && runner.GetCurrentRoad()?.Type is not (null or RoadType.VehicleTurn));
        var first = runner.GetCurrentRoad()!;
        Run(2);
        Assert.InRange(Camera.Main!.Transform.Position.X - first.Transform.Position.X, -MaxCameraOffset, MaxCameraOffset);
        run.ClearLanes();
        WaitFor(() => runner.GetCurrentRoad() != first);
        List<RoadType> types = [first.Type, runner.GetCurrentRoad()!.Type];
        EndFreeRun(run);
        return types;
    }
}
