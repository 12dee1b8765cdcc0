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
    public AudioTrack Add(float at, float length, float volume, Func<float, float> sound, float pan = 0)
    {
        var first = (int)(at * SampleRate);
        for (var i = 0; i < (int)(length * SampleRate); i++)
        {
            var sample = sound((float)i / SampleRate) * volume;
            Put(first + i, sample * MathF.Min(1, 1 - pan), sample * MathF.Min(1, 1 + pan));
        }
        return this;
    }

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

    /// <summary>Normalizes to an RMS level and soft-clips the peaks.</summary>
    public AudioTrack Compress(float loudness)
    {
        var scale = loudness / MathF.Sqrt(_left.Concat(_right).Average(sample => sample * sample));
        return Run(() => (sample, _) => MathF.Tanh(sample * scale));
    }

    /// <summary>Returns interleaved 16-bit samples, normalized to the given peak.</summary>
    public byte[] ToBytes(float peak)
    {
        var scale = peak * short.MaxValue / MathF.Max(_left.Max(MathF.Abs), _right.Max(MathF.Abs));
        var samples = new short[_left.Length * 2];
        for (var i = 0; i < _left.Length; i++)
        {
            samples[2 * i] = (short)MathF.Round(_left[i] * scale);
            samples[2 * i + 1] = (short)MathF.Round(_right[i] * scale);
        }
        return MemoryMarshal.AsBytes<short>(samples).ToArray();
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
