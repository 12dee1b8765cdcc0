/*
 * Each PlayAnimation call starts a coroutine that resets the line, waits for the delay and then
 * moves it a little per frame.
 */
using System.Collections;
using Stage;

namespace Talvo.Rendering;

/// <summary>Sweeps the scan line of a renderer's laser material once, in scaled time.</summary>
public class LaserWireAnimator : Script
{
    private static readonly ShaderId ProgressId = "_ScrollProgress";

    public Renderer renderer = null!;
    public float animDuration = 2;
    public float startDelay = 1;
    public float minMaterialProgress;
    public float maxMaterialProgress = 0.53f;

    public void PlayAnimation() => StartCoroutine(Reveal());

    private IEnumerator Reveal()
    {
        var values = renderer.Material!.Values;
        // Set before the delay, so that the line waits at its starting point.
        values.Set(ProgressId, minMaterialProgress);
        yield return Wait.Seconds(startDelay);
        for (var time = 0f; time < animDuration; time += Clock.Delta)
        {
            values.Set(ProgressId, float.Lerp(minMaterialProgress, maxMaterialProgress, time / animDuration));
            yield return Wait.NextFrame;
        }

        // The loop ends before writing the full value, so the end is set exactly; a zero duration
        // jumps straight here.
        values.Set(ProgressId, maxMaterialProgress);
    }
}
