/*
 * Lets a tester complete the next level without playing it. OnCompleteNextLevel builds statistics
 * from the level's objectives, submits them through the mode like a run's result, then rebuilds
 * the tab and replays the opening sequence. InitTestControls connects the buttons and hides them,
 * while OnTestCompleteLevel starts the same path from code.
 */
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.Objectives;

namespace Talvo.GUI;

/// <content>Hidden controls for testing.</content>
public partial class SelectLevelController
{
    private const int SimulatedScore = 1000;
    private const int SimulatedDistance = 1000;
    private const int SimulatedCoins = 100;

    /// <summary>
    /// False while a simulated run is in progress, so that a second call returns at once.
    /// </summary>
    private bool _isCompleteLevelEnabled = true;

    public void OnTestCompleteLevel() => TaskRunner.Run(OnCompleteNextLevel(this), MainThread.Scheduler);

    /// <summary>Submits a made-up run that earns at least one star in the level to play next.</summary>
    public async Task OnCompleteNextLevel(object sender)
    {
        var difficulty = Mode.LevelDifficulty;
        if (!_isCompleteLevelEnabled || Progress.GetLastLevelInEpisode(Episode, difficulty) is not { } level)
            return;

        _isCompleteLevelEnabled = false;
        var stats = SimulateRun(level.GetObjectives(difficulty));
        // Read before the run is submitted, because the mode needs the earlier star count.
        var lastStars = Progress.GetLevelStars(difficulty, Episode.ID, level.ID);
        await Model.UserData.Settings.SetSelectedLevel(level.ID);
        Mode.SelectLevel(level);
        await Mode.CompleteLevel(stats, SimulatedScore, lastStars, ObjectiveUtils.CheckLevel(stats, level, difficulty));
        // The rows must show the new progress before the completion sequence looks them up and
        // animates them.
        SelectTab(difficulty);
        await InitializeExAsync(difficulty);
        _isCompleteLevelEnabled = true;
    }

    /// <summary>
    /// Gives each objective half its value, but at least the value of the first in its row. A row
    /// of 100, 200 and 300 writes 100, 100 and 150 in turn. These come after the fixed entries and
    /// replace one with the same key.
    /// </summary>
    private static ObjectiveStats SimulateRun(Objective?[,] objectives)
    {
        var stats = ObjectiveStats.CreateZeroed();
        stats[new(ObjectiveKeys.Distance)] = new() { Value = SimulatedDistance };
        stats[new(ObjectiveKeys.ActionScore)] = new() { Value = SimulatedScore };
        stats[new(ObjectiveKeys.CollectSoftCurrency)] = new() { Value = SimulatedCoins };
        for (var row = 0; row < objectives.GetLength(0); row++)
        for (var star = 0; star < objectives.GetLength(1); star++)
            if (objectives[row, star] is { } objective)
                stats[objective] = new() { Value = MathF.Max(objective.Value / 2, objectives[row, 0]?.Value ?? 0) };
        return stats;
    }

    private void InitTestControls()
    {
        _gui.CompleteLevel?.SceneObject.IsActive = false;
        Fields.OnStartGame.SetOnClickTask(_ => CloseAsync());
        Fields.OnLevelEditor.SetOnClick(_ => Scenes.Load("LevelEditor"));
        Fields.OnCompleteLevel.SetOnClickTask(OnCompleteNextLevel);
        foreach (var control in (ReadOnlySpan<EventField>)[Fields.OnStartGame, Fields.OnLevelEditor, Fields.OnCompleteLevel])
            control.SetVisible(false);
    }
}
