/*
 * Shows what the level asks for and how far the player has come. Init must have filled _objectives
 * before InitObjectives or ShowStartObjectives runs, because both read its first entry.
 * InitObjectives fills the star fields and the first target, then subscribes to the objective
 * events. Progress events update the value and one star; completion events move the target on,
 * light the stars and show a banner.
 */
using Korvat.GUIEngine;
using Korvat.Util;
using Stage;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.GUI;

/// <content>The level's first objective, its stars and its banners.</content>
public abstract partial class IngameControllerBase<T>
{
    private const float StartBannerSeconds = 3;
    private const float CompletionBannerSeconds = 2;

    private readonly GuiText _objective1ValueText = new();

    /// <summary>One row for each objective and one column for each star. The HUD shows row 0.</summary>
    private Objective?[,] _objectives = null!;
    /// <summary>
    /// The position in this array is the star's column in _objectives and matches Objective.Index2.
    /// It is empty until InitObjectives runs.
    /// </summary>
    private (DataField Target, DataField Progress, DataField Earned)[] _stars = [];

    /// <summary>
    /// Ends at once if the screen is gone or a level has no first objective; otherwise it ends when
    /// the banner is hidden again. Endless modes need no objective, since they show a general text.
    /// </summary>
    public Task ShowStartObjectives()
    {
        var isEndless = _gameData.GameMode.IsEndless();
        if (!_gui.Exists() || (!isEndless && _objectives[0, 0] == null))
            return Task.CompletedTask;
        Row.ObjectiveStartText.Set(isEndless ? _localizationService.Localize(LocalizationKeys.ENDLESSOBJECTIVE) : DescribeLevel());
        return ShowBannerAsync(Row.ObjectiveStartComponent, StartBannerSeconds);
    }

    public void DisableObjectiveDisplay() => SetVisible(false, Row.ObjectiveCompleteComponent, Row.ObjectiveStartComponent);

    private void InitObjectives()
    {
        var mode = _gameData.GameMode;
        DisableObjectiveDisplay();
        // A level without a first objective shows neither these components nor the training one,
        // which is for endless modes.
        SetVisible(!mode.IsEndless() && _objectives[0, 0] != null, Row.ScoreProgressComponent, Row.EpisodeComponent);
        Row.FieldTrainingComponent.SetVisible(mode.IsEndless());
        // Without a first objective, the icon comes from the entry with ID 0.
        Row.ActualObjective1Icon.Set(_guiService.LoadSpriteAsset(_balanceService.Objectives[_objectives[0, 0]?.ID ?? 0]));
        _stars =
        [
            (Row.ActualObjective1Value1, Row.ActualObjective1Progress1, Row.ActualObjective1Star1),
            (Row.ActualObjective1Value2, Row.ActualObjective1Progress2, Row.ActualObjective1Star2),
            (Row.ActualObjective1Value3, Row.ActualObjective1Progress3, Row.ActualObjective1Star3),
        ];
        foreach (var (index, star) in _stars.Index())
        {
            star.Target.SetSingleValue(_objectives[0, index]?.Value);
            star.Earned.SetVisible(false);
        }
        SetNextTarget(mode.IsEndless() ? mode.GetFirstObjectiveValue() : _objectives[0, 0]?.Value ?? 0);
        // Has to come after _stars is filled, or the first star's progress would not be reset.
        SetActualObjective(_objectives[0, 0], new(), progress: 0);
        Listen(_objectiveEvents.ObjectiveChanged, OnActualObjectiveValueChanged);
        Listen(_objectiveEvents.ObjectiveCompleted, OnObjectiveCompleted);
    }

    private string DescribeLevel()
    {
        var description = _objectives[0, 0].GetDescription(needEnvironment: false);
        var timeLimit = _gameData.LevelData.Time;
        // A time limit goes on a second line; zero or less leaves the description alone.
        return timeLimit > 0
            ? $"{description}\n{_localizationService.Format(LocalizationKeys.INGAMEREMAININGTIME, timeLimit)}"
            : description;
    }

    private void OnActualObjectiveValueChanged(Objective objective, ObjectiveValues values, float progress)
    {
        // Objectives of other rows also raise this event and must not overwrite the displayed one.
        if (objective is { Index1: 0 })
            SetActualObjective(objective, values, progress);
    }

    private void SetActualObjective(Objective? objective, ObjectiveValues values, float progress)
    {
        Row.Objective1Value.SetSingleValue(Grouped(_objective1ValueText, (int)values.GetFullValue()));
        // With a null objective the comparison is false, so only the value is written. The same
        // test skips a column that has no star.
        if (objective?.Index2 < _stars.Length)
            _stars[objective.Index2].Progress.SetSingleValue(progress);
    }

    private void OnObjectiveCompleted(Objective objective, Objective? next)
    {
        // The second objective can be the one that completes a star, but the HUD counts the first.
        if (next != null && _objectives[0, next.Index2] is { } shown)
            SetNextTarget(shown.Value);
        // Completing column 1 shows stars 0 and 1 and hides star 2.
        foreach (var (index, star) in _stars.Index())
            star.Earned.SetVisible(index <= objective.Index2);
        _characterEvents.MileStoneCompleted.Raise();
        Row.ObjectiveText.Set(
            _localizationService.Format(LocalizationKeys.OBJECTIVECOMPLETED, objective.GetDescription(needEnvironment: false))
        );
        // Does not wait for the banner, so the event handler returns while it is still visible.
        ShowBanner(Row.ObjectiveCompleteComponent, CompletionBannerSeconds);
    }

    private void SetNextTarget(float target) => Row.Objective1ValueNext.Set(FormatUtil.FormatNumber(target, shorten: false));
}
