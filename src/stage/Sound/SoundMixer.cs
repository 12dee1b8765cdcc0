using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// Mixes voices into one stereo stream, which another thread may pull. Volume changes are smoothed over a few milliseconds to avoid clicks.
/// </summary>
internal sealed class SoundMixer(int sampleRate)
{
    /// <summary>
    /// Minimum seconds between two starts of the same clip. Copies that play simultaneously would only be louder and distorted.
    /// </summary>
    private const float CopyInterval = 0.04f;

    /// <summary>Fraction of a volume change that remains after each sample.</summary>
    private readonly float _smoothing = MathF.Exp(-1 / (0.002f * sampleRate));
    private readonly Lock _lock = new();
    private readonly Dictionary<int, Voice> _voices = [];
    private readonly List<Voice> _playing = [];

    public void Start(int voice, AudioClip clip, bool loops, int from)
    {
        lock (_lock)
        {
            Fade(voice);
            if (!loops && HasJustStarted(clip))
                return;
            _voices[voice] = new Voice(clip, loops, from);
            _playing.Add(_voices[voice]);
        }
    }

    public void Set(int voice, float volume, float pitch, float pan)
    {
        lock (_lock)
        {
            if (!_voices.TryGetValue(voice, out var playing))
                return;
            playing.Step = pitch * playing.Clip.SampleRate / sampleRate;
            playing.TargetVolume = new Vector2(Math.Min(1, 1 - pan), Math.Min(1, 1 + pan)) * volume;
            if (playing.IsNew)
                playing.Volume = playing.TargetVolume;
            playing.IsNew = false;
        }
    }

    public void Stop(int voice)
    {
        lock (_lock)
            Fade(voice);
    }

    /// <summary>Fills the buffer with interleaved stereo samples.</summary>
    public void Mix(Span<float> samples)
    {
        samples.Clear();
        lock (_lock)
        {
            for (var i = _playing.Count - 1; i >= 0; i--)
                if (!_playing[i].AddTo(samples, _smoothing))
                    _playing.RemoveAt(i);
        }
        foreach (ref var sample in samples)
            sample = MathF.Tanh(sample);
    }

    private bool HasJustStarted(AudioClip clip)
    {
        foreach (var playing in _playing)
            if (playing.Clip == clip && playing.IsAudible && playing.MixedSamples < CopyInterval * sampleRate)
                return true;
        return false;
    }

    private void Fade(int voice)
    {
        if (!_voices.Remove(voice, out var playing))
            return;
        if (playing.MixedSamples == 0)
            _playing.Remove(playing);
        else
            playing.End();
    }

    private sealed class Voice(AudioClip clip, bool loops, int from)
    {
        private readonly Task<byte[]> _data = clip.LoadData();
        private double _position = from;
        private bool _isEnding;

        public AudioClip Clip => clip;
        public long MixedSamples { get; private set; }

        /// <summary>False for voices that are muted or fading out.</summary>
        public bool IsAudible => TargetVolume != Vector2.Zero;
        public bool IsNew { get; set; } = true;
        public double Step { get; set; }
        public Vector2 Volume { get; set; }
        public Vector2 TargetVolume { get; set; }

        public void End()
        {
            _isEnding = true;
            TargetVolume = Vector2.Zero;
        }

        /// <summary>Returns false once the voice has finished.</summary>
        public bool AddTo(Span<float> samples, float smoothing)
        {
            if (!_data.IsCompleted)
                return true;
            // The engine logs a failed read as an unobserved task exception.
            if (_data.IsFaulted)
                return false;
            var data = MemoryMarshal.Cast<byte, short>(_data.GetAwaiter().GetResult());
            MixedSamples += samples.Length / 2;
            for (var i = 0; i < samples.Length; i += 2)
            {
                if (_position >= clip.Samples)
                {
                    if (!loops)
                        return false;
                    _position %= clip.Samples;
                }
                Volume = TargetVolume + (Volume - TargetVolume) * smoothing;
                var output = At(data) * Volume;
                samples[i] += output.X;
                samples[i + 1] += output.Y;
                _position += Step;
            }
            return !_isEnding || Volume.LengthSquared() > 1e-8f;
        }

        /// <summary>Interpolates linearly between two samples.</summary>
        private Vector2 At(ReadOnlySpan<short> data)
        {
            var at = (int)_position;
            var next =
                at + 1 < clip.Samples ? at + 1
                : loops ? 0
                : at;
            return Vector2.Lerp(Sample(data, at), Sample(data, next), (float)(_position - at));
        }

        private Vector2 Sample(ReadOnlySpan<short> data, int at) =>
            clip.Channels == 2 ? new Vector2(data[2 * at], data[2 * at + 1]) / 32768 : new Vector2(data[at] / 32768f);
    }
}
