using System.Diagnostics;
using Korvat.Core;
using Talvo;
using Talvo.Automation;
using Talvo.Balance;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GameMode;

namespace Benchmarks;

/// <summary>
/// Measures the time from starting the first run to its first rendered frame. Run it alone, since other benchmarks warm up the JIT. Skipped
/// without a display.
/// </summary>
internal sealed class RunStart : IBenchmark
{
    /// <summary>The loading screen's two fixed half-second delays, in milliseconds.</summary>
    private const double FixedDelays = 1000;

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer, isRealTime: true);
        var agent = ServiceLocator.Get<UserService>().Me.Settings.SelectedCharacter;
        var mode = ServiceLocator.Get<GameModeService>().CreateCampaign(ServiceLocator.Get<BalanceService>().GetEpisodeCampaignID);

        game.Finish(GameActions.LeaveHub());
        var start = Stopwatch.GetTimestamp();
        game.Finish(ServiceLocator.Get<GameService>().StartGame(agent.ID, mode, tutorialService: null));
        game.Run();
        yield return new(
            "Start of the first run, without its waits",
            Stopwatch.GetElapsedTime(start).TotalMilliseconds - FixedDelays,
            "ms"
        );
    }
}
