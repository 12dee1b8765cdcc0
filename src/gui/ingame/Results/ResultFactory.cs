using Talvo.GameLogic;

namespace Talvo.GUI;

/// <summary>Creates the result screen for a run.</summary>
public static class ResultFactory
{
    public static IResultController CreateResultController(IGameResult result) =>
        result is GameResult level ? new ResultsController(new(level)) : new ResultsEndlessController(new((GameResultEndless)result));
}
