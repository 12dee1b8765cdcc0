using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.GUI;

namespace Talvo;

/// <summary>A long-term goal with a one-time reward.</summary>
public class Achievement(BalanceService balanceService, AchievementData achievementData, float progress, bool claimed)
    : TrackedTask(achievementData, progress, claimed)
{
    public AchievementData AchievementData { get; } = achievementData;

    /// <summary>From 0 to 100, rounded down.</summary>
    public int ProgressPercentage => (int)(ProgressRatio * 100);

    /// <summary>The first of the rewards, or null if there is none.</summary>
    public ItemDisplayModel? Reward { get; } =
        achievementData.Reward1Types[0] == 0
            ? null
            : new(balanceService.GetBalanceData(achievementData.Reward1Types[0]), achievementData.Reward1Values[0]);
}
