namespace Talvo.Art.Sounds;

/// <summary>Oscillators and envelopes, as functions of time in seconds.</summary>
internal static class Tones
{
    /// <summary>A sine wave, plus overtones with the given amplitudes.</summary>
    public static Func<float, float> Tone(float frequency, params float[] overtones) =>
        at =>
        {
            var sum = MathF.Sin(MathF.Tau * frequency * at);
            for (var i = 0; i < overtones.Length; i++)
                sum += overtones[i] * MathF.Sin(MathF.Tau * frequency * (i + 2) * at);
            return sum;
        };

    /// <summary>A sine wave that sweeps from one frequency to another and holds it.</summary>
    public static Func<float, float> Glide(float from, float to, float seconds) =>
        at =>
        {
            var gliding = MathF.Min(at, seconds);
            var cycles = from * gliding + (to - from) * gliding * gliding / (2 * seconds) + to * (at - gliding);
            return MathF.Sin(MathF.Tau * cycles);
        };

    /// <summary>Seeded white noise.</summary>
    public static Func<float, float> Noise(int seed)
    {
        var random = new Random(seed);
        return _ => random.NextSingle() * 2 - 1;
    }

    /// <summary>A track that plays one sound from start to end.</summary>
    public static AudioTrack Track(float seconds, Func<float, float> sound) => new AudioTrack(seconds).Add(0, seconds, 1, sound);

    /// <summary>A looping track of white noise.</summary>
    public static AudioTrack Hiss(float seconds, int seed) => new AudioTrack(seconds, loops: true).Add(0, seconds, 1, Noise(seed));

    /// <summary>A percussive envelope that decays by 60 dB in the given time.</summary>
    public static Func<float, float> Struck(this Func<float, float> sound, float seconds) =>
        at => sound(at) * MathF.Exp(-6.9f * at / seconds) * MathF.Min(1, at / 0.002f);

    /// <summary>A smooth attack and release envelope.</summary>
    public static Func<float, float> Swelling(this Func<float, float> sound, float rise, float fall) =>
        at => sound(at) * (at < rise ? Ease(at / rise) : Ease(1 - (at - rise) / fall));

    /// <summary>The frequency of a note, given in semitones from A4.</summary>
    public static float Key(float semitones) => 440 * MathF.Pow(2, semitones / 12);

    private static float Ease(float t) =>
        t is > 0 and < 1 ? t * t * (3 - 2 * t)
        : t <= 0 ? 0
        : 1;
}
