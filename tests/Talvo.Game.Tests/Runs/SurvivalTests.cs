/*
 * Lets the automatic player cover a distance of 4000 in each listed environment over a series of
 * seeds, and collects the deaths so that one failure lists all of them with their position.
 */
namespace Talvo.Game.Tests.Runs;

public sealed class SurvivalTests : GameTest
{
    private const float Distance = 4000;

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
            // The product is taken before the remainder, so the difficulty stays within 1 to 9:
            // seeds 1, 2 and 3 give 5, 9 and 4, and nine seeds in a row cover each level once.
            var run = StartFreeRun(seed, data => data.LevelData.StartDifficulty = 1 + seed * 4 % 9, FreeRuns.Endless(environment));
            AutoPlay(run, until: () => run._character.Distance >= Distance);
            if (run._character.IsCharacterDead())
                deaths.Add($"seed {seed}: {RunPosition.Describe(run)}");
            EndFreeRun(run);
        }
        Assert.True(deaths.Count == 0, string.Join('\n', deaths));
    }
}
