/*
 * Makes audio filters as closures that remember what they heard before. A filter therefore serves
 * one channel and must get its samples in order; Track asks for a new one for each side. Reverb is
 * put together from Echo and Blur, and Echo uses LowPass in its feedback.
 */
namespace Talvo.Art.Sounds;

/// <summary>Processes one channel sample by sample, given each sample's time.</summary>
internal delegate float Filter(float sample, float at);

internal static class Filters
{
    /// <summary>
    /// Delays in samples; 1557 is about 35 ms at the track's rate. They differ so that the repeats
    /// do not fall together.
    /// </summary>
    private static readonly int[] Echoes = [1557, 1617, 1491, 1422, 1277, 1356];
    private static readonly int[] Blurs = [225, 556, 441];

    public static Filter LowPass(float frequency)
    {
        // The part of the gap to the new sample that is closed at each step: about 0.51 for 5000
        // Hz.
        var share = 1 - MathF.Exp(-MathF.Tau * frequency / Track.Rate);
        float heard = 0;
        return (sample, _) => heard += (sample - heard) * share;
    }

    public static Filter HighPass(float frequency)
    {
        var low = LowPass(frequency);
        return (sample, at) => sample - low(sample, at);
    }

    public static Filter BandPass(Func<float, float> frequency)
    {
        const float damping = 0.35f;
        float low = 0,
            band = 0;
        return (sample, at) =>
        {
            // The pitch is read anew for each sample, so it can glide. Band must be updated after
            // low, as it uses the new value.
            var speed = 2 * MathF.Sin(MathF.PI * frequency(at) / Track.Rate);
            low += speed * band;
            band += speed * (sample - low - damping * band);
            // At the centre pitch band swells to about 1 / damping, which this factor evens out.
            return band * damping;
        };
    }

    /// <summary>A Schroeder reverb: parallel comb filters followed by all-pass filters in series.</summary>
    public static Filter Reverb(float share, float length, int spread)
    {
        var echoes = Echoes.Select(delay => Echo(delay + spread, length)).ToArray();
        var blurs = Blurs.Select(delay => Blur(delay + spread)).ToArray();
        return (sample, at) =>
        {
            float room = 0;
            foreach (var echo in echoes)
                room += echo(sample, at) / echoes.Length;
            foreach (var blur in blurs)
                room = blur(room, at);
            return sample + room * share;
        };
    }

    private static Filter Echo(int delay, float length)
    {
        var line = new float[delay];
        // The echo shrinks by this on each trip, so that a thousandth is left after length
        // seconds. For delay 1557 and one second it is about 0.78, over some 28 trips.
        var kept = MathF.Pow(0.001f, delay / (length * Track.Rate));
        var soften = LowPass(5000);
        var next = 0;
        return (sample, at) =>
        {
            var heard = line[next];
            line[next] = sample + soften(heard, at) * kept;
            next = (next + 1) % delay;
            return heard;
        };
    }

    private static Filter Blur(int delay)
    {
        var line = new float[delay];
        var next = 0;
        return (sample, _) =>
        {
            var late = line[next];
            line[next] = sample + late * 0.5f;
            next = (next + 1) % delay;
            // A single click of 1 comes out as -0.5 at once, then as 1, 0.5, 0.25 and so on, one
            // delay apart.
            return late - sample * 0.5f;
        };
    }
}
