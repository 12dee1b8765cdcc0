using Talvo.Balance.Data;
using Talvo.GUI;

namespace Talvo;

/// <summary>A reward on today's track. It can be claimed once the task points reach <see cref="Point"/>.</summary>
public class DailyTaskReward(DailyTaskRewardData data, ItemDisplayModel itemModel)
{
    public DailyTaskRewardData DailyTaskRewardData { get; } = data;
    public ItemDisplayModel ItemModel { get; } = itemModel;
    public int Point => DailyTaskRewardData.Point;
    public bool IsClaimed { get; private set; }

    public void SetClaimed() => IsClaimed = true;
}
