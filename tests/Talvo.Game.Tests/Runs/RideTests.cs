using Talvo.Balance;
using Talvo.GameMode;
using Talvo.Player;
using Talvo.Tutorials;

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

        Assert.Equal([RoadType.First, uninterrupted[0]], RoadTypesAfterPlatform(takesCar: true));
    }

    [Fact]
    public void A_player_who_follows_the_tutorial_rides_the_car_and_reaches_the_end()
    {
        WaitUntilIdle();
        var balance = ServiceLocator.Get<BalanceService>();
        var level = balance.Levels.SortedData.Single(level => level.SetType == SetType.Tutorial);
        var mode = new GmCampaign(balance.Episodes[level.Reference]!, level, LevelDifficulty.Normal);
        var tutorial = new FollowedTutorial(Driver.Input);
        Finish(ServiceLocator.Get<GameService>().StartGame((uint)CharacterSkinType.Dravel1, mode, tutorial));
        var runner = GameState.Run!._character;
        runner.SetCharacterProtection(true);

        WaitFor(() => runner.IsVehicleMode() || tutorial.HasEnded);
        Assert.False(tutorial.HasEnded);
        WaitFor(() => tutorial.HasEnded);
        Assert.True(runner.IsRunMode());
    }

    private List<RoadType> RoadTypesAfterPlatform(bool takesCar)
    {
        var run = StartFreeRun(seed: 1, mode: FreeRuns.Endless(GameEnvironmentType.Washington));
        var runner = run._character;
        runner.SetCharacterProtection(true);
        WaitFor(() => runner.GetCurrentRoad()?.Type == RoadType.VehicleTurn);
        while (takesCar && !runner.IsVehicleMode())
        {
            Assert.Equal(RoadType.VehicleTurn, runner.GetCurrentRoad()!.Type);
            Press(KeyCode.Right);
            Run(10);
        }
        WaitFor(() => runner.IsRunMode() && runner.GetCurrentRoad()?.Type is not (null or RoadType.VehicleTurn));
        var first = runner.GetCurrentRoad()!;
        Run(2);
        Assert.InRange(Camera.Main!.Transform.Position.X - first.Transform.Position.X, -MaxCameraOffset, MaxCameraOffset);
        WaitFor(() => runner.GetCurrentRoad() != first);
        List<RoadType> types = [first.Type, runner.GetCurrentRoad()!.Type];
        EndFreeRun(run);
        return types;
    }

    /// <summary>Makes each lane change that the tutorial asks for.</summary>
    private sealed class FollowedTutorial(VirtualInput input) : ITutorialServiceIngame
    {
        public bool HasEnded { get; private set; }

        public CharacterSkin GetTutorialCharacter() => GameState.Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Dravel1)!;

        public bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent) => true;

        public void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent)
        {
            HasEnded |= tutorialEvent == IngameTutorialStep.Events.End;
            if (tutorialEvent is IngameTutorialStep.Events.SwipeLeft or IngameTutorialStep.Events.SwipeRight)
                input.Press(tutorialEvent == IngameTutorialStep.Events.SwipeLeft ? KeyCode.Left : KeyCode.Right);
        }
    }
}
