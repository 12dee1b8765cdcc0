using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>A formant synthesizer for one speaker: the harmonics of a gliding pitch, weighted by the resonances of a vowel.</summary>
/// <param name="Pitch">The speaking pitch in hertz.</param>
/// <param name="FormantScale">Above 1 for a smaller vocal tract.</param>
public sealed record Voice(string Name, float Pitch, float FormantScale)
{
    public static readonly Voice Tenor = new("Tenor", Pitch: 150, FormantScale: 1.02f);
    public static readonly Voice Bass = new("Bass", Pitch: 105, FormantScale: 0.93f);
    public static readonly Voice Alto = new("Alto", Pitch: 245, FormantScale: 1.17f);

    private const float HighestHarmonic = 4500;
    private const float BreathSeconds = 0.05f;

    // The first three formants of each vowel, in hertz.
    private static readonly Vector3 Ah = new(760, 1200, 2500);
    private static readonly Vector3 Uh = new(600, 1150, 2450);
    private static readonly Vector3 Oo = new(340, 760, 2350);
    private static readonly Vector3 Ee = new(300, 2200, 2950);
    private static readonly Vector3 Hum = new(260, 1050, 2300);

    /// <param name="Vowels">The vowel glides from the first to the second.</param>
    /// <param name="Semitones">The pitch at the start, in the middle and at the end, relative to the speaking pitch.</param>
    /// <param name="Breath">The level of the "h" that precedes the vowel.</param>
    private readonly record struct Syllable(float Seconds, (Vector3 From, Vector3 To) Vowels, Vector3 Semitones, float Breath = 0);

    internal AudioTrack Sing(VoiceCall call)
    {
        var syllables = SyllablesOf(call);
        var track = new AudioTrack(syllables.Sum(syllable => BreathSeconds + syllable.Seconds) + 0.2f);
        var start = 0f;
        foreach (var syllable in syllables)
        {
            track.Add(start, syllable.Breath, Breath(syllable));
            var envelope = Vowel(syllable).Swelling(0.025f, syllable.Seconds - 0.025f);
            track.Add(start + (syllable.Breath > 0 ? BreathSeconds : 0), syllable.Seconds, 1, envelope);
            start += BreathSeconds + syllable.Seconds;
        }
        return track.Reverb(wet: 0.12f, length: 0.25f);
    }

    private static Syllable[] SyllablesOf(VoiceCall call) =>
        call switch
        {
            VoiceCall.Ready => [new(0.14f, (Hum, Hum), new(0, 0, -1)), new(0.26f, (Hum, Hum), new(3, 6, 7), Breath: 0.4f)],
            VoiceCall.Effort => [new(0.22f, (Ah, Uh), new(6, 4, -1), Breath: 1.4f)],
            VoiceCall.Discovery => [new(0.13f, (Uh, Ah), new(1, 2, 2)), new(0.32f, (Ah, Ah), new(8, 8, 3), Breath: 1)],
            VoiceCall.Cheer => [new(0.2f, (Oo, Oo), new(4, 10, 12)), new(0.36f, (Oo, Oo), new(13, 12, 6), Breath: 0.8f)],
            VoiceCall.Thrill => [new(0.55f, (Oo, Ee), new(4, 13, 10))],
            VoiceCall.Hurt => [new(0.3f, (Uh, Oo), new(5, -1, -7))],
            VoiceCall.Relief => [new(0.42f, (Ee, Oo), new(7, 3, -3), Breath: 1.8f)],
            _ => throw new ArgumentOutOfRangeException(nameof(call), call, "No recipe exists for this call."),
        };

    private AudioTrack Breath(Syllable syllable) =>
        Track(syllable.Seconds, Noise(31).Swelling(0.015f, syllable.Seconds / 2)).BandPass(_ => syllable.Vowels.From.Y * FormantScale);

    /// <summary>The returned oscillator integrates its phase, so it must be sampled once and in order.</summary>
    private Func<float, float> Vowel(Syllable syllable)
    {
        var phase = 0f;
        return time =>
        {
            var progress = time / syllable.Seconds;
            var (first, middle, last) = (syllable.Semitones.X, syllable.Semitones.Y, syllable.Semitones.Z);
            var semitones = progress < 0.5f ? float.Lerp(first, middle, 2 * progress) : float.Lerp(middle, last, 2 * progress - 1);
            var vibrato = 0.2f * MathF.Sin(MathF.Tau * 6.5f * time);
            var pitch = Pitch * MathF.Pow(2, (semitones + vibrato) / 12);
            phase = (phase + pitch / AudioTrack.SampleRate) % 1;

            var formants = Vector3.Lerp(syllable.Vowels.From, syllable.Vowels.To, MathF.Min(1, 2 * progress)) * FormantScale;
            var sample = 0f;
            for (var harmonic = 1; harmonic * pitch < HighestHarmonic; harmonic++)
                sample += Gain(harmonic * pitch, formants) / harmonic * MathF.Sin(MathF.Tau * harmonic * phase);
            return sample;
        };
    }

    private static float Gain(float frequency, Vector3 formants)
    {
        return Resonance(formants.X, width: 130) + 0.9f * Resonance(formants.Y, width: 150) + 0.6f * Resonance(formants.Z, width: 200);

        float Resonance(float centre, float width) => 1 / (1 + MathF.Pow((frequency - centre) / width, 2));
    }
}
