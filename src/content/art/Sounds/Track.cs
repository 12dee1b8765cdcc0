using System.Runtime.InteropServices;

namespace Talvo.Art.Sounds;

/// <summary>
/// A stereo recording in the making: sounds are added at their times, then effects go over all of it.
/// What reaches beyond the end of a looping one goes on at its beginning, so that the seam is not heard.
/// </summary>
internal sealed class Track(float seconds, bool loops = false)
{
    public const int Rate = 44100;
    private float[] _left = new float[(int)(seconds * Rate)];
    private float[] _right = new float[(int)(seconds * Rate)];

    /// <param name="pan">-1 is left, 1 is right.</param>
    public Track Add(float at, float length, float volume, Func<float, float> sound, float pan = 0)
    {
        var first = (int)(at * Rate);
        for (var i = 0; i < (int)(length * Rate); i++)
        {
            var sample = sound((float)i / Rate) * volume;
            Put(first + i, sample * MathF.Min(1, 1 - pan), sample * MathF.Min(1, 1 + pan));
        }
        return this;
    }

    public Track Add(float at, float volume, Track other)
    {
        var first = (int)(at * Rate);
        for (var i = 0; i < other._left.Length; i++)
            Put(first + i, other._left[i] * volume, other._right[i] * volume);
        return this;
    }

    /// <summary>Takes away what lies above a pitch.</summary>
    public Track LowPass(float frequency) => Run(() => Filters.LowPass(frequency));

    /// <summary>Takes away what lies below a pitch.</summary>
    public Track HighPass(float frequency) => Run(() => Filters.HighPass(frequency));

    /// <summary>Leaves a band around a pitch, which may change with time.</summary>
    public Track BandPass(Func<float, float> frequency) => Run(() => Filters.BandPass(frequency));

    /// <summary>Puts the sound into a room.</summary>
    /// <param name="share">How loud the room answers.</param>
    /// <param name="length">Until a thousandth of the answer is left.</param>
    public Track Reverb(float share, float length)
    {
        var side = 0;
        return Run(() => Filters.Reverb(share, length, spread: 23 * side++));
    }

    /// <summary>Lifts all of it to a loudness and holds down what would be too loud then, as a tape does.</summary>
    public Track Press(float loudness)
    {
        var scale = loudness / MathF.Sqrt(_left.Concat(_right).Average(sample => sample * sample));
        return Run(() => (sample, _) => MathF.Tanh(sample * scale));
    }

    /// <summary>The recording, so loud that its highest peak reaches the given one.</summary>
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

    private Track Run(Func<Filter> make)
    {
        _left = Run(_left, make());
        _right = Run(_right, make());
        return this;
    }

    /// <summary>A loop goes through twice, so that its beginning hears what its end left behind.</summary>
    private float[] Run(float[] samples, Filter filter)
    {
        var filtered = new float[samples.Length];
        for (var pass = loops ? 0 : 1; pass < 2; pass++)
        for (var i = 0; i < samples.Length; i++)
            filtered[i] = filter(samples[i], (float)i / Rate);
        return filtered;
    }
}
