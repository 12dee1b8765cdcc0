/*
 * Creates filters as closures that keep their state in captured variables. A filter therefore
 * belongs to one channel and must receive that channel's samples in order, which is why AudioTrack
 * makes a new one for each side. The simple filters are also building blocks: the high-pass is
 * derived from the low-pass, and the reverb combines combs, which contain low-passes, with
 * all-passes.
 */
namespace Talvo.Art.Sounds;

/// <summary>Processes one channel sample by sample, given each sample's time.</summary>
internal delegate float Filter(float sample, float at);

internal static class Filters
{
    /// <summary>
    /// In samples, about 29 to 37 milliseconds. The lengths differ so that the echoes do not pile
    /// up at the same moments.
    /// </summary>
    private static readonly int[] CombDelays = [1557, 1617, 1491, 1422, 1277, 1356];
    private static readonly int[] AllPassDelays = [225, 556, 441];

    public static Filter LowPass(float frequency)
    {
        // The share of the gap to the input that each sample closes: at 260 Hz it is about 0.036.
        var amount = 1 - MathF.Exp(-MathF.Tau * frequency / AudioTrack.SampleRate);
        float output = 0;
        return (sample, _) => output += (sample - output) * amount;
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
            // Recomputed for each sample, because the centre may move. The low state is updated
            // first and the band state uses its new value; the final factor offsets the resonance,
            // so the level at the centre stays near 1.
            var speed = 2 * MathF.Sin(MathF.PI * frequency(at) / AudioTrack.SampleRate);
            low += speed * band;
            band += speed * (sample - low - damping * band);
            return band * damping;
        };
    }

    /// <summary>
    /// The K-weighting of loudness meters (ITU-R BS.1770) at 44.1 kHz. It boosts treble by 4 dB and cuts the lowest bass.
    /// </summary>
    public static Filter KWeighting()
    {
        var shelf = Biquad(1.5308412, -2.6509800, 1.1690791, -1.6636551, 0.7125954);
        var highPass = Biquad(1, -2, 1, -1.9891697, 0.9891990);
        return (sample, at) => highPass(shelf(sample, at), at);
    }

    /// <summary>A biquad filter with coefficients normalized to a0 = 1.</summary>
    private static Filter Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first = 0,
            second = 0;
        return (sample, _) =>
        {
            var output = b0 * sample + first;
            // Must run before the next line, since it needs the previous value of second.
            first = b1 * sample - a1 * output + second;
            second = b2 * sample - a2 * output;
            return (float)output;
        };
    }

    /// <summary>A Schroeder reverb: parallel comb filters followed by all-pass filters in series.</summary>
    public static Filter Reverb(float amount, float length, int spread)
    {
        // The spread lengthens every delay, so that channels given different spreads get different
        // echoes.
        var combs = CombDelays.Select(delay => Comb(delay + spread, length)).ToArray();
        var allPasses = AllPassDelays.Select(delay => AllPass(delay + spread)).ToArray();
        return (sample, at) =>
        {
            float room = 0;
            foreach (var comb in combs)
                room += comb(sample, at) / combs.Length;
            foreach (var allPass in allPasses)
                room = allPass(room, at);
            return sample + room * amount;
        };
    }

    private static Filter Comb(int delay, float length)
    {
        var line = new float[delay];
        // Chosen so that the repeats fall to 0.001, or -60 dB, after the given seconds. A delay of
        // 1557 and a length of 1.8 give about 0.873 per round. The length must be above zero.
        var feedback = MathF.Pow(0.001f, delay / (length * AudioTrack.SampleRate));
        // Sits inside the feedback loop, so treble fades faster with every round.
        var soften = LowPass(5000);
        var next = 0;
        return (sample, at) =>
        {
            // Read before it is overwritten: the slot still holds what was stored a full delay
            // ago.
            var output = line[next];
            line[next] = sample + soften(output, at) * feedback;
            next = (next + 1) % delay;
            return output;
        };
    }

    private static Filter AllPass(int delay)
    {
        var line = new float[delay];
        var next = 0;
        return (sample, _) =>
        {
            // A single sample of 1 comes out as -0.5 at once, 1 after one delay, 0.5 after two and
            // so on, which blurs the separate echoes of the combs.
            var late = line[next];
            line[next] = sample + late * 0.5f;
            next = (next + 1) % delay;
            return late - sample * 0.5f;
        };
    }
}
