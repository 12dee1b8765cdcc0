namespace Talvo.Art.Sounds.Music;

/// <summary>
/// Waveforms of instruments. Each method returns a function that maps a frequency in hertz to a function of time in seconds.
/// </summary>
internal static class Timbres
{
    /// <summary>A struck or plucked sound: a sum of sine waves, each with its decay time to -60 dB in seconds.</summary>
    public static Func<float, Func<float, float>> Percussive(params (float Ratio, float Level, float Decay)[] partials) =>
        frequency =>
        {
            var ringing = Array.ConvertAll(partials, partial => new Resonance(frequency * partial.Ratio, partial.Level, partial.Decay));
            return _ =>
            {
                float sum = 0;
                foreach (var resonance in ringing)
                    sum += resonance.Next();
                return sum;
            };
        };

    /// <summary>A wind instrument or organ, whose overtones fade in after the fundamental.</summary>
    /// <param name="onset">Seconds until the full volume.</param>
    /// <param name="vibrato">Depth as a fraction of the frequency.</param>
    public static Func<float, Func<float, float>> Sustained(float onset, float vibrato, params float[] harmonics) =>
        frequency =>
        {
            float phase = 0;
            return at =>
            {
                var swell = MathF.Min(1, at / onset);
                var depth = vibrato * Math.Clamp(at * 3 - 0.6f, 0, 1);
                phase = (phase + frequency / AudioTrack.SampleRate * (1 + depth * MathF.Sin(MathF.Tau * 5.3f * at))) % 1;
                var (sine, cosine) = MathF.SinCos(MathF.Tau * phase);
                float sum = 0,
                    last = 0,
                    level = swell;
                foreach (var harmonic in harmonics)
                {
                    sum += harmonic * level * sine;
                    level *= 0.4f + 0.6f * swell;
                    (last, sine) = (sine, 2 * cosine * sine - last);
                }
                return sum;
            };
        };

    public static Func<float, Func<float, float>> PluckedString() =>
        Percussive([
            .. Enumerable
                .Range(1, 12)
                .Select(number => ((float)number, 2 * MathF.Abs(MathF.Sin(number * 0.45f)) / number, 2.8f / (1 + 0.6f * number))),
        ]);

    public static Func<float, Func<float, float>> Tremolo(float rate, float depth, Func<float, Func<float, float>> instrument) =>
        frequency =>
        {
            var sound = instrument(frequency);
            return at => sound(at) * (1 - depth + depth * MathF.Sin(MathF.Tau * rate * at));
        };

    /// <summary>An exponentially decaying sine wave, calculated recursively.</summary>
    private sealed class Resonance
    {
        private readonly double _feedback;
        private readonly double _loss;
        private double _last;
        private double _beforeLast;

        public Resonance(float frequency, float level, float decay)
        {
            var step = Math.Tau * frequency / AudioTrack.SampleRate;
            var damping = Math.Exp(-6.9 / (decay * AudioTrack.SampleRate));
            (_feedback, _loss) = (2 * damping * Math.Cos(step), damping * damping);
            _beforeLast = -level * Math.Sin(step) / damping;
        }

        public float Next()
        {
            var next = _feedback * _last - _loss * _beforeLast;
            (_beforeLast, _last) = (_last, next);
            return (float)next;
        }
    }
}
