namespace Talvo.Game.Tests.Runs;

public sealed class SurvivalTests : GameTest
{
    private const float Distance = 3000;

    [Fact]
    public void The_auto_player_survives_a_long_run()
    {
        WaitUntilIdle();
        List<string> deaths = [];
        for (var seed = 1; seed <= Soak.Rounds(3); seed++)
        {
            var run = StartFreeRun(seed);
            var runner = run._character;
            var player = new AutoPlayer(run);
            while (runner.Distance < Distance && !runner.IsCharacterDead())
            {
                if (player.Decide() is { } key)
                    Press(key);
                Run(3);
            }
            var position = runner.PathTransform;
            if (runner.IsCharacterDead())
                deaths.Add(
                    $"seed {seed}: {runner.Distance:0} m, {position.Road!.Name} at {position.GetDistanceOnRoad():0.0} m, {position.Lane}"
                );
            EndFreeRun(run);
        }
        Assert.True(deaths.Count == 0, string.Join('\n', deaths));
    }
}
