/*
 * Fills the loading screen and keeps its tip changing. InitializeEx loads the tips, marks the
 * route to the environment, picks one recommendation and then registers with the frame scheduler,
 * which calls FixedIntervalTick at each interval. The tips must be loaded before that
 * registration, since a tick indexes into them. Destroy ends the registration.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Util;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Tutorials;

namespace Talvo.GUI;

public class LoadingModel(EnvironmentData environmentData) : IGUIModel
{
    public EnvironmentData EnvironmentData { get; set; } = environmentData;
}

/// <summary>Shown while a run is built: the environment's name, changing tips and a goal to play for.</summary>
public class LoadingController(LoadingModel model) : GUIBaseScreenController<LoadingModel, GUILoading>(model), IFixedIntervalUpdatable
{
    private static readonly TimeSpan TipInterval = TimeSpan.FromSeconds(5);

    /// <summary>Index of the last tip. Static, so that the next loading screen begins with a different one.</summary>
    private static int _tip;

    /// <summary>Chooses the tips. It is not <see cref="SharedRandom"/>, whose sequence determines the track of the next run.</summary>
    private readonly Random _random = new(Clock.UtcNow.Millisecond);
    private readonly FrameScheduler _frameScheduler = ServiceLocator.Get<FrameScheduler>();
    private string[] _tips = [];

    private LoadingFields Fields => _gui.Fields.DataRow;

    public void FixedIntervalTick() => SetRandomTip();

    /// <summary>
    /// Ignores the back key, so the player cannot dismiss the screen while the run is built.
    /// </summary>
    public override Task OnBack() => Task.CompletedTask;

    public override Task Destroy()
    {
        // Unregisters before the base class tears down, so that no later tick writes to a
        // destroyed screen.
        _frameScheduler.UnscheduleFixedInterval(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _tips = _localizationService.Localize(LocalizationKeys.INGAMELOADING_TIPS).Split('#');
        Fields.EnvironmentName.Set(_localizationService.GetLocalizationName(_model.EnvironmentData.ID));
        // The data ID doubles as the enum value, whose name selects the route. An ID that the enum
        // does not define turns into its digits, which match no route named after an enum member.
        var environment = (GameEnvironmentType)_model.EnvironmentData.ID;
        foreach (var route in _gui.Routes)
            route.IsActive = route.Name == environment.ToString();
        InitTaskRecommendation();
        // The first run is due now and not after one interval, so the screen does not stay without
        // a tip for five seconds.
        _frameScheduler.ScheduleFixedInterval(Clock.UtcNow, nextRun: Clock.UtcNow, TipInterval, this);
    }

    private void SetRandomTip()
    {
        // Next excludes its upper bound, so with 4 tips the step is 1 to 3, and index 3 moves to
        // 0, 1 or 2 but not to itself. With a single tip, Max raises the bound to 2, the step is 1
        // and the remainder is 0.
        _tip = (_tip + _random.Next(1, Math.Max(2, _tips.Length))) % _tips.Length;
        Fields.Tip.Set(_tips[_tip]);
    }

    private void InitTaskRecommendation()
    {
        _gui.DailyTask?.IsActive = false;
        _gui.Achievement?.IsActive = false;
        _gui.DailyTaskTimer?.IsActive = false;
        // A missing tutorial service gives null, which is not true, so the player counts as
        // untrained and sees no recommendation.
        var isTrained = ServiceLocator.Find<TutorialService>()?.IsTutorialCompleted() == true;
        _gui.BottomPanel?.IsActive = isTrained;
        if (!isTrained)
            return;

        // A daily task comes first, but only if the layout has a panel for it. Next comes an
        // achievement, and if neither is available the timer shows the time left.
        if (_gui.DailyTask != null && ServiceLocator.Find<DailyTaskService>()?.GetRecommendedDailyTask() is { } task)
        {
            _gui.DailyTask.IsActive = true;
            _gui.DailyTaskData.DataRow.InitDailyTask(task, _balanceService, _localizationService, _guiService);
        }
        else if (ServiceLocator.Find<AchievementService>()?.GetRecommendedAchievement() is { } achievement)
        {
            _gui.Achievement?.IsActive = true;
            _gui.AchievementData.DataRow.InitAchievement(achievement, _balanceService, _localizationService, _guiService);
        }
        else
        {
            _gui.DailyTaskTimer?.IsActive = true;
            Fields.DailyTaskStaticTimer.Set(FormatUtil.FormatTimeSpan(ServiceLocator.Get<DailyTaskService>().TimeLeft));
        }
    }
}
