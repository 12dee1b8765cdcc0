/*
 * Runs the story on the shared episode logic, with a fixed title, its own on/off switch and no
 * time limit.
 */
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>The story mode; its runs cost no energy.</summary>
public class GmStory(EpisodeData episode, LevelData? level, LevelDifficulty difficulty)
    : GmEpisode(GameModeType.Story, episode, level, difficulty)
{
    public override string GetTitle() => "Story campaign";

    public override bool IsAvailable() => IsOn(General.GamemodeStoryEnable);

    /// <summary>
    /// Ignores the episode's dates, so the story stays open whatever its row contains.
    /// </summary>
    public override bool IsAvailableInTime() => true;
}
