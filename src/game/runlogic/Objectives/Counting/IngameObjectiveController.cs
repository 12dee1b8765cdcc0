/*
 * Compares the run's statistics with a grid of objectives, one row per objective and one column
 * per star. OnEvent updates the matching statistic, then CheckObjective reports progress for the
 * current star's column and adds the stars that were reached. Stars doubles as the index of the
 * column being worked on and equals StarCount once the last star is earned. Endless modes report
 * progress but gain no stars, so their counts are not held at a target.
 */
using Talvo.GameMode;

namespace Talvo.Objectives;

/// <summary>
/// Tracks the level's objectives and awards stars. An objective that has reached the current star's target stops counting until the others
/// reach theirs.
/// </summary>
public class IngameObjectiveController : ObjectiveController
{
    private readonly GmBase _gameMode;
    private readonly Objective?[,] _objectives;
    /// <summary>
    /// Keeps LastObjectiveCompleted to a single raise, since events go on arriving after the last
    /// star.
    /// </summary>
    private bool _isLastObjectiveChecked;

    public IngameObjectiveController(GmBase gameMode)
    {
        _gameMode = gameMode;
        _objectives = gameMode.LevelData!.GetObjectives(gameMode.LevelDifficulty);
        foreach (var objective in _objectives)
            _stats.SetStats(objective, new());
    }

    /// <summary>Stars earned in this run.</summary>
    public int Stars { get; private set; }

    private int Rows => _objectives.GetLength(0);
    private int StarCount => _objectives.GetLength(1);

    public int GetLevelStars() => ObjectiveUtils.CheckLevel(_stats, _gameMode.LevelData!, _gameMode.LevelDifficulty);

    public override void OnEvent(Objective objective, bool additive, bool show)
    {
        // Events that match no objective of the level end here.
        if (_stats[objective] is not { } values)
            return;
        // The target is tested before the value is added, so the event that crosses it counts in
        // full: with a target of 10, a count of 9 plus 5 becomes 14 and then holds until the star
        // is awarded.
        SetValue(objective, objective.IsCompleted || IsStarReached(objective, values), additive);
        CheckObjective(objective, values);
        if (_isLastObjectiveChecked || Stars != StarCount)
            return;
        _isLastObjectiveChecked = true;
        _objectiveEvents.LastObjectiveCompleted.Raise();
    }

    /// <summary>The progress from the previous star's target to this star's target. Not clamped to 1.</summary>
    public static float GetProgress(int index1, int index2, ObjectiveValues newValue, Objective?[,] objectives)
    {
        // With targets 10 and 25, a value of 16 gives (16 - 10) / (25 - 10) = 0.4 for the second
        // star, and a value of 4 gives -0.4. A step of zero or less gives 0 and avoids the
        // division.
        var before = index2 == 0 ? 0 : objectives[index1, index2 - 1]!.GetFullValue();
        var step = objectives[index1, index2]!.GetFullValue() - before;
        return step > 0 ? (newValue.GetFullValue() - before) / step : 0;
    }

    private bool IsStarReached(Objective objective, ObjectiveValues values)
    {
        // After the last star no column is left to compare with, so this check no longer stops the
        // counting.
        if (_gameMode.IsEndless() || Stars >= StarCount)
            return false;
        for (var row = 0; row < Rows; row++)
            if (objective.Equals(_objectives[row, Stars]) && values.GetFullValue() >= _objectives[row, Stars]!.GetFullValue())
                return true;
        return false;
    }

    private void CheckObjective(Objective objective, ObjectiveValues values)
    {
        if (Stars >= StarCount)
            return;
        var gained = 0;
        for (var row = 0; row < Rows; row++)
        {
            // Equals returns false for null, which skips the empty cells of the grid.
            if (!objective.Equals(_objectives[row, Stars]))
                continue;
            RaiseChanged(row, Stars, values);
            if (!_gameMode.IsEndless())
                gained += CompleteStars(row, values);
        }
        if (gained == 0)
            return;
        // Raised only after the loop, so that the rows are all compared in the same column.
        Stars += gained;
        _objectiveEvents.StarChanged.Raise(Stars);
    }

    /// <summary>Returns the number of further stars whose targets all objectives have reached.</summary>
    private int CompleteStars(int row, ObjectiveValues values)
    {
        var gained = 0;
        // One event can pass several targets: with 10 and 20 in a row and no other objectives, a
        // jump to 22 gains two stars.
        for (var star = Stars; star < StarCount; star++)
        {
            if (!ObjectiveUtils.CheckObjective(_stats, _objectives, star + 1))
                continue;
            // CheckObjective has already reported the current star, so only later ones are
            // reported here.
            if (star != Stars)
                RaiseChanged(row, star, values);
            _objectiveEvents.ObjectiveCompleted.Raise(_objectives[row, star]!, star + 1 < StarCount ? _objectives[row, star + 1] : null);
            gained++;
        }
        return gained;
    }

    private void RaiseChanged(int row, int star, ObjectiveValues values) =>
        _objectiveEvents.ObjectiveChanged.Raise(_objectives[row, star]!, values, GetProgress(row, star, values, _objectives));
}
