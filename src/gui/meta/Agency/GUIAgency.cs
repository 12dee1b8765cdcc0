/*
 * Holds the bound fields and buttons of the hub and plays its animations. AgencyController fills
 * the fields and calls the methods here; the view decides nothing itself. BeforeEndlessResults and
 * AfterEndlessResults form a pair around the results popup, and the second is skipped if the hub
 * has closed meanwhile.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The view of the hub. Tutorials point at its children "ButtonStart" and "sprTasksButton".</summary>
public class GUIAgency : GUITabScreen
{
    public DataModel<AgencyFields> Fields = new();
    public DataModel<AgencyEvents> Events = new();
    public DataModel<AgencyWarFields> AgencyWarFields = new();

    /// <summary>Hidden while the results of the last event are shown.</summary>
    public List<SceneObject> EndlessEventObjects = [];
    public ClipPlayer TaskAnimation = null!;

    /// <summary>
    /// Called on each badge refresh with unclaimed rewards, so a clip that is already playing is
    /// left to run on.
    /// </summary>
    public void StartTaskAnimation()
    {
        if (!TaskAnimation.IsPlayingClip(GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT))
            TaskAnimation.Play(GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT);
    }

    public void StopTaskAnimation()
    {
        if (!TaskAnimation.IsPlayingClip(GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT))
            return;

        // The first frame has the button upright.
        TaskAnimation[GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT]!.Time = 0;
        // Applies the pose of time 0 while the clip is still playing. Stopping without this could
        // leave the button tilted.
        TaskAnimation.Sample();
        TaskAnimation.Stop(GUIAnimationStrings.AGENCY_TASK_BUTTON_HIGHLIGHT);
    }

    public void BeforeEndlessResults()
    {
        MainAnimation?.Stop(GUIAnimationStrings.AGENCY_SHOW);
        EndlessEventObjects.ForEach(part => part.IsActive = false);
    }

    public void AfterEndlessResults()
    {
        // Replays the opening animation that BeforeEndlessResults stopped, so the event's parts
        // come back as on opening.
        MainAnimation?.Play(GUIAnimationStrings.AGENCY_SHOW);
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
    /// <summary>
    /// Visible only while no event is running.
    /// </summary>
    public DataField NextEventTimeValue = null!;
    public DataField CurrentRank = null!;
    /// <summary>
    /// Shown once a leaderboard with a league is known, with the first reward of that league.
    /// </summary>
    public EventField RewardSlot = null!;
    public DataField TasksBadge = null!;
}

/// <summary>
/// The controller attaches a handler to each of these once, in InitializeEx.
/// </summary>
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
