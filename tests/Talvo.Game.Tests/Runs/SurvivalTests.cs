using System.Numerics;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

public sealed class SurvivalTests : GameTest
{
    private const float Distance = 3000;

    private static readonly CharacterSkinType[] Agents =
    [
        CharacterSkinType.Rennik1,
        CharacterSkinType.Dravel1,
        CharacterSkinType.Yarla1,
        CharacterSkinType.Rennik2,
        CharacterSkinType.Yarla2,
    ];

    [Theory]
    [InlineData(GameEnvironmentType.Venice)]
    [InlineData(GameEnvironmentType.Washington)]
    [InlineData(GameEnvironmentType.Mayan)]
    public void The_auto_player_survives_a_long_run(GameEnvironmentType environment)
    {
        WaitUntilIdle();
        List<string> deaths = [];
        for (var seed = 1; seed <= Soak.Rounds(1); seed++)
        {
            FreeRuns.SelectEquippedAgent(Agents[(seed - 1) % Agents.Length]);
            var run = StartFreeRun(seed, data => data.LevelData.StartDifficulty = 1 + seed * 4 % 9, FreeRuns.Endless(environment));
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
                    $"seed {seed}: {runner.Distance:0} m, {position.Road!.Name} at {position.GetDistanceOnRoad():0.0} m, {position.Lane}, among {ObstaclesAround(runner.transform.Position)}"
                );
            EndFreeRun(run);
        }
        Assert.True(deaths.Count == 0, string.Join('\n', deaths));
    }

    private static string ObstaclesAround(Vector3 runner)
    {
        List<LaneObjectObstacle> obstacles = [];
        Objects.FindAll(obstacles);
        return string.Join(
            ' ',
            obstacles
                .Select(obstacle => (obstacle.Name, Offset: obstacle.Transform.Position - runner))
                .Where(obstacle => obstacle.Offset.Z is > -25 and < 5)
                .OrderBy(obstacle => obstacle.Offset.Z)
                .Select(obstacle => $"{obstacle.Name.Replace("(Clone)", "")}({obstacle.Offset.X:0},{obstacle.Offset.Z:0})")
        );
    }
}
