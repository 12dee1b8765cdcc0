namespace Talvo.Art.Sounds.Music;

/// <param name="Play">Returns the sound of a note, given its frequency in hertz.</param>
internal sealed record Instrument(float Volume, Func<float, Func<float, float>> Play)
{
    /// <summary>-1 is left, 1 is right.</summary>
    public float Pan { get; init; }

    /// <summary>Half of the distance between two slightly detuned copies of each note; 0 plays one copy.</summary>
    public float Width { get; init; }

    /// <summary>Seconds in which a note fades out after its written end.</summary>
    public float Release { get; init; } = 0.06f;

    /// <summary>Whether the instrument is heard in the room's reverb.</summary>
    public bool HasReverb { get; init; } = true;

    public static readonly Instrument DoubleBass = new(
        0.5f,
        Struck((1, 1, 1.6f), (2, 0.55f, 0.9f), (3, 0.3f, 0.5f), (4, 0.2f, 0.3f), (5, 0.1f, 0.2f), (7, 0.06f, 0.1f))
    )
    {
        HasReverb = false,
    };

    /// <summary>Plucked near the bridge, so that it cuts through fast drums.</summary>
    public static readonly Instrument BassGuitar = new(
        0.46f,
        Struck((1, 1, 1.2f), (2, 0.6f, 0.8f), (3, 0.4f, 0.5f), (4, 0.28f, 0.35f), (5, 0.18f, 0.25f), (6, 0.1f, 0.2f), (8, 0.06f, 0.1f))
    )
    {
        HasReverb = false,
    };

    public static readonly Instrument Vibraphone = new(
        0.38f,
        Trembling(5.2f, 0.2f, Struck((1, 1, 2.6f), (2, 0.35f, 1.2f), (4, 0.55f, 0.8f), (10, 0.16f, 0.2f)))
    )
    {
        Width = 0.6f,
        Release = 0.5f,
    };

    public static readonly Instrument Marimba = new(0.62f, Struck((1, 1, 0.7f), (2, 0.35f, 0.5f), (3.9f, 0.5f, 0.3f), (9.2f, 0.2f, 0.08f)))
    {
        Width = 0.5f,
        Release = 0.3f,
    };

    public static readonly Instrument ElectricPiano = new(
        0.19f,
        Struck((1, 1, 2), (2, -0.5f, 1), (3, 0.3f, 0.7f), (4, -0.25f, 0.5f), (6, 0.15f, 0.3f), (14, 0.07f, 0.1f))
    )
    {
        Pan = -0.45f,
        Width = 0.4f,
        Release = 0.12f,
    };

    public static readonly Instrument Guitar = new(0.26f, Struck([.. Enumerable.Range(1, 12).Select(PluckedPartial)]))
    {
        Pan = -0.4f,
        Width = 0.5f,
        Release = 0.15f,
    };

    /// <summary>Played with a soft mute.</summary>
    public static readonly Instrument Trumpet = new(0.145f, Blown(0.05f, 0.005f, 1, 0.85f, 0.7f, 0.5f, 0.28f, 0.15f, 0.07f))
    {
        Pan = 0.2f,
        Width = 0.6f,
        Release = 0.1f,
    };

    public static readonly Instrument Brass = new(0.08f, Blown(0.025f, 0, 1, 0.9f, 0.7f, 0.5f, 0.35f, 0.22f, 0.14f, 0.08f))
    {
        Pan = 0.4f,
        Width = 0.4f,
    };

    public static readonly Instrument Organ = new(0.125f, Trembling(6.3f, 0.18f, Blown(0.01f, 0, 1, 0.8f, 0.45f, 0.35f, 0, 0.2f, 0, 0.15f)))
    {
        Pan = 0.35f,
        Width = 0.5f,
    };

    private static (float, float, float) PluckedPartial(int number) =>
        (number, MathF.Abs(MathF.Sin(number * 0.45f)) * 2 / number, 2.8f / (1 + 0.6f * number));

    /// <summary>A struck or plucked body. The decay times are those for 60 dB.</summary>
    private static Func<float, Func<float, float>> Struck(params (float Ratio, float Level, float Decay)[] partials) =>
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

    /// <summary>A sustained sound whose overtones enter after the fundamental.</summary>
    /// <param name="onset">In seconds.</param>
    /// <param name="vibrato">As a fraction of the frequency.</param>
    private static Func<float, Func<float, float>> Blown(float onset, float vibrato, params float[] harmonics) =>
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

    private static Func<float, Func<float, float>> Trembling(float rate, float depth, Func<float, Func<float, float>> instrument) =>
        frequency =>
        {
            var sound = instrument(frequency);
            return at => sound(at) * (1 - depth + depth * MathF.Sin(MathF.Tau * rate * at));
        };

    /// <summary>A sine wave that decays exponentially.</summary>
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
