using Talvo.GameLogic;
using Talvo.GUI.Plain;

namespace Talvo.GUI;

/// <summary>Creates the result screen for a run.</summary>
public static class ResultFactory
{
    public static IResultController CreateResultController(IGameResult result) => new PlainResultController(result);
}
