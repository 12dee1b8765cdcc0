/*
 * Hosts the three task pages and keeps their badges current. InitializeEx listens to the task,
 * achievement and inventory events, attaches a handler to each tab button and then sets the badges
 * for the first time. Each tab handler passes a fresh model to ChangeTab, which hands it to
 * GuiTabChanger with the view's container. The sender in the model affects both the default button
 * and where going back leads.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Events;

namespace Talvo.GUI;

/// <param name="Sender">The controller that opens the tab, or null.</param>
public sealed record TasksModel(object? Sender) : IGUIModel;

/// <summary>
/// The tab with the daily tasks, the login rewards and the achievements. Opened from the profile, it starts on the achievements and
/// returns to the profile.
/// </summary>
public class TasksController(TasksModel model) : GUIBaseTabScreenController<TasksModel, GUITasks>(model)
{
    private readonly DailyTaskService _dailyTaskService = ServiceLocator.Get<DailyTaskService>();
    private readonly AchievementService _achievementService = ServiceLocator.Get<AchievementService>();
    private readonly DailyTaskEvents _dailyTaskEvents = EventLocator.Find<DailyTaskEvents>();
    private readonly AchievementEvents _achievementEvents = EventLocator.Find<AchievementEvents>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    /// <summary>
    /// False for a null sender, so going back then takes the base class's route.
    /// </summary>
    private bool IsFromProfile => Model.Sender is PlayerProfileController;

    public override Task OnBack() => IsFromProfile ? _guiService.MainNavigator.OnPlayerProfile(this) : base.OnBack();

    protected override void InitializeEx()
    {
        // All five events lead to the same full recount, so their order does not matter.
        Listen(_dailyTaskEvents.DailyRewardClaimed, RefreshBadges);
        Listen(_dailyTaskEvents.TaskPointClaimed, RefreshBadges);
        Listen(_dailyTaskEvents.DailyTasksUpdated, RefreshBadges);
        Listen(_achievementEvents.AchievementsUpdated, RefreshBadges);
        Listen(_userEvents.InventoryUpdated, RefreshBadges);

        var buttons = _gui.TabMethods.DataRow;
        buttons.OnDailyTasks.SetOnClickTask(OnDailyTasks);
        buttons.OnDailyLoginRewards.SetOnClickTask(OnDailyLoginRewards);
        buttons.OnAchievements.SetOnClickTask(OnAchievements);
        buttons.OnClose.SetOnClickTask(_ => OnBack());
        // If the button has no scene object or no GUIButton, the default button stays as it was.
        if (IsFromProfile && buttons.OnAchievements.SceneObject?.Get<GUIButton>() is { } achievements)
            _gui.DefaultButton = achievements;
        RefreshBadges();
    }

    private void RefreshBadges()
    {
        var fields = _gui.Fields.DataRow;
        // Adds unclaimed tasks and unclaimed milestones: two and one give a badge of 3.
        fields.DailyTaskBadge.Set(new BadgeModel(_dailyTaskService.GetUnclaimedTaskCount() + _dailyTaskService.GetUnclaimedRewardCount()));
        fields.AchievementBadge.Set(new BadgeModel(_achievementService.GetUnclaimedRewarCount()));
    }

    private Task OnDailyTasks(object sender) => ChangeTab<DailyTasksController>(new DailyTasksModel());

    private Task OnDailyLoginRewards(object sender) => ChangeTab<DailyLoginRewardsController>(new DailyLoginRewardsModel());

    private Task OnAchievements(object sender) => ChangeTab<AchievementsController>(new AchievementsModel());

    /// <summary>
    /// The caller must pair the controller type with its own model, since IGUIModel lets the
    /// compiler accept a mismatch.
    /// </summary>
    private Task ChangeTab<T>(IGUIModel model)
        where T : IGUIController => GuiTabChanger.ChangeTab<T>(_gui.tabContainer, model, _gui);
}
