/*
 * Shows the four star rewards and replays the gain of the last run. SetRewards first shows the
 * star count from before that run. ShowJustCompleted then takes the completed level out of the
 * mode, and PlayCompletion animates the row's stars, counts the episode's stars up while claiming
 * rewards that come due, and unlocks the next row. Because requests and waits can outlast the
 * screen, _isClosed is checked between steps.
 */
using Korvat.Core;
using Korvat.Util;
using Stage;
using Talvo.Definitions;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <content>The star rewards, and the sequence that plays after a run that has earned stars.</content>
public partial class SelectLevelController
{
    private const float CountStepSeconds = 0.2f;

    private readonly EpisodeService _episodeService = ServiceLocator.Get<EpisodeService>();

    private int CollectedStars => Progress.GetStageCollectedStars(Episode);

    private void SetRewards()
    {
        foreach (var (index, step) in Fields.GetRewardSteps().Index())
        {
            step.Effect.SetVisible(false);
            step.Threshold.Set(FormatUtil.FormatNumber(Episode.Stars[index], shorten: false));
            step.Slot.Set(new ItemDisplayModel(_balanceService.GetBalanceData(Episode.Rewards[index]), Episode.RewardAmounts[index]));
        }

        // Leaves out the stars of the run just completed, so that AnimateRewards can count them
        // up: with 7 collected and 2 of them new, it starts at 5.
        SetRewardProgress(CollectedStars - (Mode.JustCompletedLevelData?.GetCollectedStars() ?? 0));
        ShowClaimed();
    }

    private void ShowClaimed()
    {
        foreach (var (index, step) in Fields.GetRewardSteps().Index())
            step.Claimed.SetVisible(_episodeService.IsRewardClaimed(Episode.ID, index));
    }

    /// <summary>
    /// Measures each step from the threshold before it. With thresholds 5, 12 and 20 and 8 stars,
    /// the first gives 8/5 and is reached, the second gives 3/7, and the third gives -4/8.
    /// </summary>
    private void SetRewardProgress(int stars)
    {
        Fields.CollectedStars.Set($"{stars}/{Progress.GetStageAllStars(Episode)}");
        foreach (var (index, step) in Fields.GetRewardSteps().Index())
        {
            var start = index == 0 ? 0 : Episode.Stars[index - 1];
            var progress = (float)(stars - start) / (Episode.Stars[index] - start);
            step.Progress.Set(progress);
            step.Reached.SetVisible(progress >= 1);
        }
    }

    /// <param name="playedDifficulty">Differs from the open tab's difficulty after a normal level if hard mode is unlocked.</param>
    private async Task ShowJustCompleted(LevelDifficulty playedDifficulty)
    {
        if (Mode.JustCompletedLevelData is { } completed)
        {
            // Cleared before the first wait so that the sequence plays once. SetRewards and the
            // scrolling read this value, so they must run earlier.
            Mode.JustCompletedLevelData = null;
            await PlayCompletion(completed, playedDifficulty);
        }

        // Also covers an opening without a completed run, where a reward may still be due.
        await CheckRewards(CollectedStars);
    }

    private async Task PlayCompletion(JustCompletedLevel completed, LevelDifficulty difficulty)
    {
        var (completedRow, nextRow) = (GetLevelField(completed.LevelData, difficulty), GetLevelField(Mode.LevelData!, difficulty));
        // A level unlocks the next one only on its first stars. If the other difficulty's tab is
        // open, both rows are null and therefore equal, so no unlock is played and only the reward
        // count runs.
        var unlocks = completed.LastStars == 0 && nextRow != completedRow;
        if (unlocks)
        {
            completedRow?.PrepareForUnlockAnimLastLevel();
            nextRow?.PrepareForUnlockAnimNewLevel();
        }

        if (completedRow != null)
            await completedRow.PlayStarCollectedAnim(completed.LastStars, completed.NewStars);
        await AnimateRewards(CollectedStars - completed.GetCollectedStars(), CollectedStars);
        if (!unlocks || _isClosed)
            return;

        _gui.UnlockSound.Play();
        completedRow?.PlayCompletedAnim();
        if (nextRow != null)
            await nextRow.PlayUnlockAnim();
    }

    /// <summary>
    /// The first pass repeats the old count without a sound. Going from 4 to 6 makes three passes
    /// and two sounds.
    /// </summary>
    private async Task AnimateRewards(int lastStars, int actualStars)
    {
        for (var stars = lastStars; stars <= actualStars; stars++)
        {
            await CheckRewards(stars);
            if (_isClosed)
                return;

            if (stars > lastStars)
                _gui.StarSound.Play();
            SetRewardProgress(stars);
            await Wait.RealSeconds(CountStepSeconds);
        }
    }

    /// <summary>Claims the next reward, if the star count has reached it. A closed screen leaves it to the next opening.</summary>
    private async Task CheckRewards(int stars)
    {
        // Claims at most one reward per call, in order. If the last claimed index is 0, the next
        // is 1, and GetStarIndex must return at least 1 for it to be claimed.
        var next = _episodeService.GetLastClaimedRewardIndex(Episode.ID) + 1;
        if (_isClosed || Episode.GetStarIndex(stars) < next)
            return;

        var changes = (await _episodeService.ClaimReward(Episode.ID, next)).InventoryChanges;
        if (changes?.SeparatedChangedItems.GetValueOrDefault(InventoryChangeType.ClaimEpisodeReward) is { } items)
            await _guiService.ShowRewardAsync(changes.Id, items, forceShowPopup: false);
        ShowClaimed();
    }
}
