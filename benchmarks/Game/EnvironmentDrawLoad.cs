/*
 * Plays each environment up to a fixed distance on a counting render device and reports mean and
 * peak load per frame. MeasuredGame supplies the run and the frames, NullRenderDevice the totals.
 */
namespace Benchmarks;

/// <summary>Counts the triangles and draw calls per frame of a run in each environment.</summary>
internal sealed class EnvironmentDrawLoad : IBenchmark
{
    private const int Distance = 1400;

    public IEnumerable<Measurement> Measure()
    {
        foreach (var environment in MeasuredGame.Environments)
        {
            // A fresh device and game for each environment keep one run's scene and totals out of
            // the next.
            var device = new NullRenderDevice();
            using var game = new MeasuredGame(device);
            var runner = game.RunTo(20, environment);
            List<(long Triangles, long DrawCalls)> frames = [];
            while (runner.Distance < Distance)
            {
                // The device's counters only grow, so a frame's share is the difference between
                // the totals after and before it.
                var (triangles, drawCalls) = (device.Triangles, device.DrawCalls);
                game.Run();
                frames.Add((device.Triangles - triangles, device.DrawCalls - drawCalls));
            }
            yield return new($"Triangles per frame in {environment}, mean", frames.Average(frame => frame.Triangles), "triangles");
            yield return new($"Triangles per frame in {environment}, maximum", frames.Max(frame => frame.Triangles), "triangles");
            yield return new($"Draw calls per frame in {environment}, maximum", frames.Max(frame => frame.DrawCalls), "calls");
        }
    }
}
