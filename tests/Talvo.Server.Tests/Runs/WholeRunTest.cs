using Talvo.GameLogic;

namespace Talvo.Server.Tests.Runs;

/// <summary>The base of tests in which a <see cref="WholeRun"/> goes on for long.</summary>
public abstract class WholeRunTest : GameTest
{
    private protected const float Distance = 3000;

    protected WholeRunTest() => WaitFor(WholeRun.IsGameReady);

    private protected static GameLogicBase Begin(int seed, Action<InGameData>? change = null) => Finish(WholeRun.Begin(seed, change));

    private protected static void End(GameLogicBase run)
    {
        run.Destroy();
        Run();
    }
}
