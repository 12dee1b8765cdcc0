/*
 * Plays one run in which blocks of frames with the HUD alternate with blocks without it, and
 * compares the medians of the two lists of frame times. Short blocks spread background load and
 * changes in the scenery over both lists.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Definitions;
using Talvo.Desktop;
using Talvo.Desktop.Drawing;
using Talvo.GUI;

namespace Benchmarks;

/// <summary>Measures what the HUD adds to a rendered frame, by switching it on and off during one run. Skipped without a display.</summary>
internal sealed class HudOverhead : IBenchmark
{
    private const int Blocks = 60;
    private const int BlockFrames = 30;

    public IEnumerable<Measurement> Measure()
    {
        using var window = GameWindow.Open("Benchmarks");
        if (window == null)
            yield break;
        window.Resize(540, 960);
        using var game = new MeasuredGame(new RaylibRenderer(), Raylib_cs.Raylib.SwapScreenBuffer);
        game.RunTo(60, GameEnvironmentType.Venice);
        var hud = ServiceLocator.Get<GUIManager>().Get<GUIIngame>()!;
        List<double> shown = new(Blocks * BlockFrames);
        List<double> hidden = new(Blocks * BlockFrames);
        for (var block = 0; block < Blocks; block++)
        {
            hud.SetActive(block % 2 == 0);
            // The HUD's state, read just before the frame runs, picks the list, so a frame counts
            // by what was active and not by its block number.
            for (var frame = 0; frame < BlockFrames; frame++)
                (hud.IsActive() ? shown : hidden).Add(game.Run());
        }
        yield return new("Rendered frame without the HUD, median", hidden.Median(), "ms");
        // Medians of 5.5 ms shown and 5 ms hidden give 10%.
        yield return new("Frame time that the HUD adds", 100 * (shown.Median() / hidden.Median() - 1), "%");
    }
}
