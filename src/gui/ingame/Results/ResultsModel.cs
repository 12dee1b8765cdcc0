/*
 * Carries a run's GameResult to the results screen that shows it.
 */
using Korvat.GUIEngine;
using Talvo.GameLogic;

namespace Talvo.GUI;

public sealed class ResultsModel(GameResult gameResult) : IGUIModel
{
    public GameResult GameResult { get; set; } = gameResult;
}
