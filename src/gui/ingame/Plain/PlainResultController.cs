using Korvat.Util;
using Stage;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.GUI.Plain;

/// <summary>Tells in a few lines what a run has brought. After a moment the next one begins.</summary>
internal sealed class PlainResultController(IGameResult result) : IResultController
{
    private const float Moment = 3;
    private Board? _board;

    public Task ShowAsync(bool alignZpos)
    {
        _board = Board.Show("Result", string.Join("\n\n", Lines()));
        return Task.CompletedTask;
    }

    public async Task<bool> WaitForResponse()
    {
        await Wait.RealSeconds(Moment);
        return true;
    }

    /// <summary>The next level opens with the first star.</summary>
    public ResultEndType GetResultQuitType() =>
        result is GameResult level && Math.Max(level.Stars, level.LastStars) > 0 ? ResultEndType.Next : ResultEndType.Restart;

    public Task CloseAsync()
    {
        _board?.Close();
        return Task.CompletedTask;
    }

    private IEnumerable<string> Lines()
    {
        var gains = (result as GameResult)?.InventoryChanges ?? (result as GameResultEndless)?.InventoryChanges;
        if (result is GameResult level)
        {
            var mission = ErrorHandler.LocalizeOrDefault(LocalizationKeys.EPISODEMISSON, "");
            yield return FormatUtil.FormatText(mission, level.GmEpisode.GetTitle(), level.GmEpisode.GetLevelIndex(level.LevelData.ID) + 1);
            yield return PlainStars.Show(level.Stars);
        }
        yield return $"{ScoreController.GetScore(result.Stats, (result as GameResultEndless)?.ScoreMultiplierPercent ?? 1)}";
        yield return $"<sprite=0> {(int)(result.Stats[new Objective(ObjectiveKeys.CollectSoftCurrency)]?.GetFullValue() ?? 0)}";
        if (gains is not null)
            yield return GUIService.Describe(gains.GetAllChangedItems());
    }
}
