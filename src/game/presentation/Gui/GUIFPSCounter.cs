/*
 * Averages frame times as whole ticks and shows the inverse as frames per second.
 */
using Korvat.GUIEngine;
using Stage;

namespace Talvo.Rendering;

/// <summary>Shows the average frame rate in a label, without allocating.</summary>
public class GUIFPSCounter : Script
{
    private const int TicksPerSecond = 10_000;

    public int sampleFrames = 60;
    public TextLabel? textMesh;
    private readonly GuiText _text = new();
    private FastAverage _frameTicks = null!;

    protected override void OnStart() => _frameTicks = new(sampleFrames);

    protected override void OnFrame()
    {
        // At 60 frames per second a frame lasts 166 ticks after truncation, and 10,000 / 166 gives
        // 60 again.
        _frameTicks.Add((int)(Clock.UnscaledDelta * TicksPerSecond));
        // Prevents a division by zero.
        if (_frameTicks.Avg > 0)
            textMesh?.SetCharacters(_text.Append(TicksPerSecond / _frameTicks.Avg, startIdx: 0).GetBuffer());
    }
}
