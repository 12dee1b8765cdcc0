/*
 * Guides the player through three views, from GUIAgency over GUITasks to GUIAchievements, by
 * highlighting one object in each. The first two legs end when the next view opens, the last when
 * the tutorial achievement is claimed. Completion comes right after the claim, before the popup is
 * hidden and the reward animation is awaited.
 */
using Korvat.Core;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Leads from the hub to the achievements, and has the player claim the first one.</summary>
public sealed class AchievementTutorialBuilder : TutorialBuilderBase
{
    public override TutorialType Type => TutorialType.ClaimAchievement;

    /// <summary>
    /// An achievement that is not found gives null, which does not equal the claimed state, so the
    /// tutorial counts as not completed.
    /// </summary>
    public override bool CheckCompletedByClientData =>
        Achievements.GetAchievement(Achievements.TutorialAchievementID)?.State == Achievement.STATE_CLAIMED;

    private static AchievementService Achievements => ServiceLocator.Get<AchievementService>();

    /// <summary>
    /// DefaultTabRequirement is not overridden, so OpenTab falls back to the Agency tab.
    /// </summary>
    public override Tutorial BuildCondition() => ResumeOn(typeof(GUIAgency)).Build();

    public override Tutorial Build() =>
        Builder
            .AddShowPopupStep("Tutorial_Achievements1_Desc", positionY: 0)
            .AddHighlightStep(typeof(GUIAgency), "sprTasksButton", 0.5f, new(-430, 965))
            .AddWaitForOpenStep(typeof(GUITasks))
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUITasks), "ButtonAchievements", 0.5f, new(310, 980))
            .AddWaitForOpenStep(typeof(GUIAchievements))
            .AddShowPopupStep()
            .AddHighlightStep(typeof(GUIAchievements), "TutorialAchievement", 0.5f, new(355, 245))
            .AddTaskTutorialStep("Waiting for claiming achievement", WaitForAchievementClaim)
            .AddCompleteStep()
            .AddHidePopupStep()
            .AddWaitForOpenStep(typeof(GUIRewardAnim))
            .AddWaitForCloseStep(typeof(GUIRewardAnim))
            .Build();

    /// <summary>
    /// Listens only from the moment this step begins, and ignores claims of other achievements.
    /// </summary>
    private static Task WaitForAchievementClaim() =>
        WaitForEvent(
            EventLocator.Find<AchievementEvents>().AchievementClaimed,
            claimed => claimed.ID == Achievements.TutorialAchievementID
        );
}
