/*
 * Finishes a level of an episode: the result goes to the episode service first, and the selection
 * moves on only after a successful response with a gain in stars. The response is returned on each
 * path, so the caller can handle a failure itself.
 */
using Korvat.Core;
using Talvo.Objectives;

namespace Talvo.GameMode;

/// <content>Level completion.</content>
public partial class GmEpisode
{
    public void SetJustCompletedLevelData(JustCompletedLevel level) => JustCompletedLevelData = level;

    /// <summary>Submits the result and advances to the next level if new stars were earned.</summary>
    public async Task<InventoryResponse> CompleteLevel(ObjectiveStats stats, int score, int lastStars, int newStars)
    {
        var response = await ServiceLocator.Get<EpisodeService>().CompleteLevel(this, stats, score);
        // Equal stars count as no gain: going from 2 to 2 keeps the current level selected, going
        // from 2 to 3 continues.
        if (!response.Success || newStars <= lastStars)
            return response;
        if (_userService.Me.Progress.GetLastLevelInEpisode(Episode, LevelDifficulty) is not { } next)
            return response;
        // Must come before SelectLevel, while LevelData is still the level just finished.
        SetJustCompletedLevelData(new(LevelData!, lastStars, newStars));
        SelectLevel(next);
        await _userService.Me.Settings.SetSelectedLevel(next.ID);
        return response;
    }
}
