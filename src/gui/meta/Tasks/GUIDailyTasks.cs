/*
 * Declares the view of the daily tasks page: the header fields, the task rows and the milestone
 * rows, each list with its own container. DailyTasksController clears and refills both lists when
 * it refreshes.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

public class GUIDailyTasks : GUITab
{
    public DataModel<DailyTaskFields> Fields = new();
    public DataModel<DailyTasksData> DailyTaskList = new();
    public DataModel<RewardData> RewardList = new();
    public GUIContainer DailyTaskContainer = null!;
    public GUIContainer RewardContainer = null!;

    /// <summary>The target of the animation of claimed points.</summary>
    public Transform PointRewardAnimEnd = null!;
}

public class DailyTaskFields : DataRow
{
    public DataField OverallProgressText = null!;
    public DataField TimeLeft = null!;
}

/// <summary>One milestone of the point track.</summary>
public class RewardData : DataRow
{
    /// <summary>
    /// Used to find where the reward animation starts when this milestone is claimed.
    /// </summary>
    public SceneObject Entry = null!;
    /// <summary>
    /// Compared with the claimable reward to find the milestone's row.
    /// </summary>
    public DailyTaskReward DailyTaskReward = null!;
    public DataField Reward = null!;
    public DataField Score = null!;
    public DataField IsClaimable = null!;
    public DataField Progress = null!;
    public DataField ProgressCompleted = null!;
}
