/*
 * Shows the outcome of a run as plain text and answers without any input. ShowAsync builds the
 * lines and opens the board, WaitForResponse returns true after a fixed delay, and CloseAsync
 * removes the board. GetResultQuitType works from the result alone, so it does not depend on the
 * wait.
 */
using Korvat.Util;
using Stage;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.GUI.Plain;

/// <summary>Placeholder result screen. It shows a few lines and then starts the next run.</summary>
internal sealed class PlainResultController(IGameResult result) : IResultController
{
    private const float DisplaySeconds = 3;
    private Board? _board;

    public Task ShowAsync(bool alignZpos)
    {
        _board = Board.Show("Result", Lines());
        return Task.CompletedTask;
    }

    public async Task<bool> WaitForResponse()
    {
        await Wait.RealSeconds(DisplaySeconds);
        return true;
    }

    /// <summary>One star unlocks the next level.</summary>
    public ResultEndType GetResultQuitType() =>
        result is GameResult level && Math.Max(level.Stars, level.LastStars) > 0 ? ResultEndType.Next : ResultEndType.Restart;

    /// <summary>
    /// Does nothing if the board was never shown.
    /// </summary>
    public Task CloseAsync()
    {
        _board?.Close();
        return Task.CompletedTask;
    }

    /// <summary>Title, stars, score, coins and rewards.</summary>
    private string[] Lines()
    {
        // Each cast leaves null if the run is of the other type, and the lines below use that null
        // to choose their content.
        var (level, endless) = (result as GameResult, result as GameResultEndless);
        var gains = level?.InventoryChanges ?? endless?.InventoryChanges;
        // Parts that a run lacks become empty strings instead of being dropped, so the other lines
        // keep their positions. A run without a multiplier is scored with 1.
        return
        [
            level is null ? endless?.GmEndlessEvent.GetTitle() ?? "" : TitleOf(level),
            level is null ? "" : PlainStars.Format(level.Stars),
            $"{ScoreController.GetScore(result.Stats, endless?.ScoreMultiplierPercent ?? 1)}",
            $"<sprite=0> {(int)(result.Stats[new Objective(ObjectiveKeys.CollectSoftCurrency)]?.GetFullValue() ?? 0)}",
            gains is null ? "" : GUIService.FormatItems(gains.GetAllChangedItems()),
        ];
    }

    /// <summary>
    /// Adds 1 to the level index for display, so index 0 reads as mission 1.
    /// </summary>
    private static string TitleOf(GameResult level) =>
        FormatUtil.FormatText(
            ErrorHandler.LocalizeOrDefault(LocalizationKeys.EPISODEMISSON, ""),
            level.GmEpisode.GetTitle(),
            level.GmEpisode.GetLevelIndex(level.LevelData.ID) + 1
        );
}
