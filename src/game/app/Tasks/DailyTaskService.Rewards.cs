/*
 * Builds the day's rewards from the balance, works out which of them can be claimed, and claims
 * them from the server. InitDailyTasks calls InitDailyTaskRewards first and then marks the claims
 * that the response lists, because the rebuild creates every reward unclaimed. The player's points
 * are not stored but summed from _dailyTasks on demand, so claiming a task can make a reward
 * claimable at once.
 */
using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo;

/// <content>The reward track, which the points of claimed tasks fill.</content>
public partial class DailyTaskService
{
    private const int TrackedRewardItems = 2;

    /// <summary>The balance must list the reward types with ascending thresholds.</summary>
    public List<DailyTaskReward> Rewards { get; } = [];

    private IEnumerable<DailyTaskReward> ClaimableRewards =>
        Rewards.Where(reward => !reward.IsClaimed && reward.Point <= GetCurrentDailyTaskPoints());

    /// <summary>
    /// A task that has reached its target adds nothing until its own points are claimed.
    /// </summary>
    public int GetCurrentDailyTaskPoints() =>
        _dailyTasks.Where(task => task.State == DailyTask.STATE_CLAIMED).Sum(task => task.SettingsData.Point);

    /// <summary>Returns the fill, from 0 to 1, of the track segment that ends at the reward with this index.</summary>
    public float GetProgressByIndex(float currentScore, int index)
    {
        // With thresholds 20 and 50, a score of 35 fills segment 1 to (35 - 20) / (50 - 20) = 0.5.
        // Equal thresholds cannot divide by zero, since every score then meets one of the first
        // two cases.
        var (from, to) = (index == 0 ? 0 : Rewards[index - 1].Point, Rewards[index].Point);
        return currentScore >= to ? 1
            : currentScore <= from ? 0
            : (currentScore - from) / (to - from);
    }

    public DailyTaskReward? GetRewardByPoint(int point) => Rewards.Find(reward => reward.Point == point);

    public DailyTaskReward? GetFirstClaimableReward() => ClaimableRewards.FirstOrDefault();

    public int GetUnclaimedRewardCount() => ClaimableRewards.Count();

    public void InitDailyTaskRewards(DateTime serverTime)
    {
        Rewards.Clear();
        foreach (var row in _balanceService.GetDailyTaskRewards(serverTime).Where(row => row.Reward1Types[0] != 0))
            Rewards.Add(new(row, new(_balanceService.GetBalanceData(row.Reward1Types[0]), row.Reward1Values[0])));
    }

    /// <summary>Claims the reward with this threshold. Returns true if the server accepted the claim; shows an error otherwise.</summary>
    public async Task<bool> ClaimReward(int point)
    {
        if (point <= 0)
            return false;
        var response = await _httpService.SendBlocking(
            ServerEndpointGroups.OBJECTIVES,
            ServerEndpoints.CLAIM_DAILY_TASK_REWARD,
            new() { [ServerFields.TASK_POINT] = point }
        );
        if (!await response.CheckSuccess(LocalizationKeys.FAILEDGETDTREWARD))
            return false;
        // Looked up only after the await, as a response may have rebuilt the list meanwhile.
        // Without a match the claim still counts as accepted, but no event is raised.
        if (GetRewardByPoint(point) is { } reward)
        {
            reward.SetClaimed();
            _dailyTaskEvents.DailyRewardClaimed.Raise();
            TrackClaim(reward.DailyTaskRewardData);
        }
        return true;
    }

    private void TrackClaim(DailyTaskRewardData reward)
    {
        JObject data = new()
        {
            ["Point"] = $"{reward.Point}",
            ["RewardID"] = reward.ID,
            ["RewardName"] = reward.Desc,
        };
        // Zip stops at the shorter list. The index starts at 0, so the keys run from Reward1Type
        // to Reward2Type at most.
        foreach (var (index, (item, amount)) in reward.Reward1Types.Zip(reward.Reward1Values).Take(TrackedRewardItems).Index())
        {
            data[$"Reward{index + 1}Type"] = item;
            data[$"Reward{index + 1}Value"] = amount;
            data[$"Reward{index + 1}Name"] = _balanceService.GetBalanceData(item)?.Desc ?? "";
        }
        _analyticsService.TrackEvent("DailyTaskRewardsClaimed", data);
    }
}
