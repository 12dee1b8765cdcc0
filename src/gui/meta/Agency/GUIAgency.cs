using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The view of the hub. Tutorials point at its children "ButtonStart" and "sprTasksButton".</summary>
public class GUIAgency : GUITabScreen
{
    public const string ShowClip = "GUI_Anim_Agency_Show";
    public const string TaskClip = "VFX_GUI_TaskButtonHighLight";

    public DataModel<AgencyFields> Fields = new();
    public DataModel<AgencyEvents> Events = new();
    public DataModel<AgencyWarFields> AgencyWarFields = new();

    /// <summary>Hidden while the results of the last event are shown.</summary>
    public List<SceneObject> EndlessEventObjects = [];
    public ClipPlayer TaskAnimation = null!;

    public void StartTaskAnimation()
    {
        if (!TaskAnimation.IsPlayingClip(TaskClip))
            TaskAnimation.Play(TaskClip);
    }

    public void StopTaskAnimation()
    {
        if (!TaskAnimation.IsPlayingClip(TaskClip))
            return;

        // The first frame has the button upright.
        TaskAnimation[TaskClip]!.Time = 0;
        TaskAnimation.Sample();
        TaskAnimation.Stop(TaskClip);
    }

    public void BeforeEndlessResults()
    {
        MainAnimation?.Stop(ShowClip);
        EndlessEventObjects.ForEach(part => part.IsActive = false);
    }

    public void AfterEndlessResults()
    {
        MainAnimation?.Play(ShowClip);
        EndlessEventObjects.ForEach(part => part.IsActive = true);
    }
}

public class AgencyFields : DataRow
{
    public Item3DAsyncField Character3D = null!;
    public DataField EnvironmentComponent = null!;
    public DataField EnvironmentArt = null!;
    public DataField EnvironmentName = null!;
    public DataField EndsInTimeComponent = null!;
    public DataField EndsInTimeValue = null!;
    public DataField EndsInProgress = null!;
    public DataField NextEventTimeValue = null!;
    public DataField CurrentRank = null!;
    public EventField RewardSlot = null!;
    public DataField TasksBadge = null!;
}

public class AgencyEvents : DataRow
{
    public EventField TasksButton = null!;
    public EventField MissionsButton = null!;
    public EventField LeaderboardButton = null!;
    public EventField PlayButton = null!;
}

public class AgencyWarFields : DataRow
{
    public EventField AgencyInfos = null!;
    public DataField AgencyIcon = null!;
    public DataField AgencyName = null!;
    public DataField AgencyPlacement = null!;
    public EventField AgencyMoreInfo = null!;
}
