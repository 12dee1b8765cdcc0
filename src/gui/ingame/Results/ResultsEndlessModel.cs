/*
 * Carries an endless run's result to ResultsEndlessController, which reads scores and rewards from
 * it.
 */
using Korvat.GUIEngine;
using Talvo.GameLogic;

namespace Talvo.GUI;

public sealed class ResultsEndlessModel(GameResultEndless gameResult) : IGUIModel
{
    public GameResultEndless GameResult { get; set; } = gameResult;
}
