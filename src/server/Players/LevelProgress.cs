namespace Talvo.Server.Players;

/// <summary>What a player has reached in a level.</summary>
internal sealed class LevelProgress
{
    public BestRun Normal { get; set; } = new();
    public BestRun Hard { get; set; } = new();

    public BestRun this[LevelDifficulty difficulty] => difficulty == LevelDifficulty.Hard ? Hard : Normal;
}
