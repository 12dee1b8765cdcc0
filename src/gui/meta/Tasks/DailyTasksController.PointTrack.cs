using System.Numerics;
using Stage;

namespace Talvo.GUI;

/// <content>Fills the point track, and claims the rewards that the points have reached.</content>
public partial class DailyTasksController
{
    private const float SecondsPerPoint = 0.02f;

    /// <summary>The points that the track showed last.</summary>
    private int _lastRewardScore;

    private async Task RefreshPointTrack()
    {
        do
        {
            CreateMilestones();
            await CountPointsUp();
        } while (IsActive() && await ClaimNextReward() && IsActive());
    }

    private void CreateMilestones()
    {
        _gui.RewardList.Clear();
        foreach (var reward in _dailyTaskService.Rewards.Where(reward => reward.Point <= _dailyTaskService.MaxPoints))
        {
            var row = _gui.RewardList.Append();
            (row.DailyTaskReward, row.Entry) = (reward, _gui.RewardContainer.Entries[^1]);
            row.Reward.Set(reward.ItemModel);
            row.Score.Set(reward.Point);
            row.IsClaimable.SetVisible(false);
        }
    }

    /// <summary>If the points have dropped, as on a new day, the track is reset without animation.</summary>
    private async Task CountPointsUp()
    {
        var current = _dailyTaskService.GetCurrentDailyTaskPoints();
        for (var points = Math.Min(_lastRewardScore, current); points <= current && IsActive(); points++)
        {
            ShowPoints(points);
            await Wait.Seconds(SecondsPerPoint);
        }
        _lastRewardScore = current;
    }

    private void ShowPoints(int points)
    {
        Fields.OverallProgressText.Set($"{points}/{_dailyTaskService.MaxPoints}");
        // The rewards are sorted by points, so a row's index is also its reward's index.
        foreach (var (index, row) in _gui.RewardList.Index())
        {
            var progress = _dailyTaskService.GetProgressByIndex(points, index);
            row.Progress.Set(progress);
            row.ProgressCompleted.SetVisible(progress >= 1);
        }
    }

    /// <summary>Returns false if no reward is claimable or the claim fails.</summary>
    private async Task<bool> ClaimNextReward()
    {
        // A response may have replaced the service's rewards since the rows were made.
        var reward = _dailyTaskService.GetFirstClaimableReward();
        if (reward == null || _gui.RewardList.FirstOrDefault(row => row.DailyTaskReward == reward) is not { } milestone)
            return false;

        var start = _guiService.GetDatabindingObject(milestone.Entry, milestone.Reward)!.Position;
        if (!await _dailyTaskService.ClaimReward(reward.Point))
            return false;

        var data = reward.DailyTaskRewardData;
        var items = data.Reward1Types.Zip(data.Reward1Values).ToDictionary();
        await _guiService.ShowRewardAsync(0, items, forceShowPopup: false, start, Vector3.Zero, message: null);
        return true;
    }
}
