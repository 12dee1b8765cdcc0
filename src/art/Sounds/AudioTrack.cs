using System.Runtime.InteropServices;

namespace Talvo.Art.Sounds;

/// <summary>
/// A stereo buffer for mixing sounds and applying effects. In a looping track, samples past the end wrap to the start, so that the loop is
/// seamless.
/// </summary>
internal sealed class AudioTrack(float seconds, bool loops = false)
{
    public const int SampleRate = 44100;
    private float[] _left = new float[(int)(seconds * SampleRate)];
    private float[] _right = new float[(int)(seconds * SampleRate)];

    /// <param name="pan">-1 is left, 1 is right.</param>
    public AudioTrack Add(float at, float length, float volume, Func<float, float> sound, float pan = 0) =>
        Add(at, length, sound, volume * MathF.Min(1, 1 - pan), volume * MathF.Min(1, 1 + pan));

    /// <summary>
    /// Adds a sound with opposite polarity on the left and right. It widens the stereo image and cancels out on a mono speaker.
    /// </summary>
    public AudioTrack AddSide(float at, float length, float volume, Func<float, float> sound) => Add(at, length, sound, volume, -volume);

    public AudioTrack Add(float at, float volume, AudioTrack other)
    {
        var first = (int)(at * SampleRate);
        for (var i = 0; i < other._left.Length; i++)
            Put(first + i, other._left[i] * volume, other._right[i] * volume);
        return this;
    }

    public AudioTrack LowPass(float frequency) => Run(() => Filters.LowPass(frequency));

    public AudioTrack HighPass(float frequency) => Run(() => Filters.HighPass(frequency));

    /// <summary>The centre frequency is a function of time.</summary>
    public AudioTrack BandPass(Func<float, float> frequency) => Run(() => Filters.BandPass(frequency));

    /// <param name="wet">The reverb's level.</param>
    /// <param name="length">Seconds until the reverb has decayed by 60 dB.</param>
    public AudioTrack Reverb(float wet, float length)
    {
        var side = 0;
        return Run(() => Filters.Reverb(wet, length, spread: 23 * side++));
    }

    /// <summary>Returns interleaved 16-bit samples of the given loudness in LUFS, with limited peaks.</summary>
    public byte[] Master(float loudness)
    {
        // Limiting the peaks lowers the loudness again, so the right gain is found iteratively.
        const int corrections = 5;
        var gain = 1f;
        var (left, right) = (_left, _right);
        for (var i = 0; i < corrections; i++)
        {
            gain *= MathF.Pow(10, (loudness - Loudness.Of(left, right)) / 20);
            left = Array.ConvertAll(_left, sample => Limit(sample * gain));
            right = Array.ConvertAll(_right, sample => Limit(sample * gain));
        }
        var samples = new short[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            samples[2 * i] = (short)MathF.Round(left[i] * short.MaxValue);
            samples[2 * i + 1] = (short)MathF.Round(right[i] * short.MaxValue);
        }
        return MemoryMarshal.AsBytes<short>(samples).ToArray();
    }

    /// <summary>Soft clipping: compresses the part of a sample above a threshold, so that it stays below full scale.</summary>
    private static float Limit(float sample)
    {
        const float threshold = 0.7f,
            headroom = 0.25f;
        var excess = MathF.Abs(sample) - threshold;
        return excess <= 0 ? sample : MathF.CopySign(threshold + headroom * MathF.Tanh(excess / headroom), sample);
    }

    private AudioTrack Add(float at, float length, Func<float, float> sound, float left, float right)
    {
        var first = (int)(at * SampleRate);
        for (var i = 0; i < (int)(length * SampleRate); i++)
        {
            var sample = sound((float)i / SampleRate);
            Put(first + i, sample * left, sample * right);
        }
        return this;
    }

    private void Put(int at, float left, float right)
    {
        if (loops)
            at %= _left.Length;
        if (at >= _left.Length)
            return;
        _left[at] += left;
        _right[at] += right;
    }

    private AudioTrack Run(Func<Filter> make)
    {
        _left = Run(_left, make());
        _right = Run(_right, make());
        return this;
    }

    /// <summary>A loop is filtered twice, so that the filter state at its end carries into its start.</summary>
    private float[] Run(float[] samples, Filter filter)
    {
        var filtered = new float[samples.Length];
        for (var pass = loops ? 0 : 1; pass < 2; pass++)
        for (var i = 0; i < samples.Length; i++)
            filtered[i] = filter(samples[i], (float)i / SampleRate);
        return filtered;
    }
}
