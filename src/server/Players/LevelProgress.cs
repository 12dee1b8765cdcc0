namespace Talvo.Server.Players;

/// <summary>A player's best results in a level.</summary>
internal sealed class LevelProgress
{
    public BestRun Normal { get; set; } = new();
    public BestRun Hard { get; set; } = new();

    public BestRun this[LevelDifficulty difficulty] => difficulty == LevelDifficulty.Hard ? Hard : Normal;
}
