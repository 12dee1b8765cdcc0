using System.Diagnostics;
using Korvat.Core;
using Stage;
using Talvo;
using Talvo.Balance;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GameMode;

namespace Benchmarks;

/// <summary>
/// What the first run of a program takes until its first picture. Measure it alone: after other benchmarks the code is compiled
/// already. Measures nothing without a display.
/// </summary>
internal sealed class RunStart : IBenchmark
{
    /// <summary>The loading screen has two half seconds to itself.</summary>
    private const double Waits = 1000;

    public IEnumerable<Figure> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer, isRealTime: true);
        var agent = ServiceLocator.Find<UserService>()!.Me.Settings.SelectedCharacter;
        var mode = ServiceLocator.Find<GameModeService>()!.CreateCampaign(ServiceLocator.Find<BalanceService>()!.GetEpisodeCampaignID);

        var start = Stopwatch.GetTimestamp();
        game.Finish(ServiceLocator.Find<GameService>()!.StartGame(agent.ID, mode, tutorialService: null));
        game.Run();
        yield return new("Start of the first run, without its waits", Stopwatch.GetElapsedTime(start).TotalMilliseconds - Waits, "ms");
    }
}
