/*
 * Composes four effects as tracks that Compose then masters to their loudness. Each method layers
 * functions of time on a new AudioTrack and shapes the mix. A layer counts time from its own
 * start, so its envelope needs no offset.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>The sounds of the pigeons.</content>
public static partial class SoundSynthesizer
{
    /// <summary>A short rising syllable and a long, rolled, falling one.</summary>
    private static AudioTrack Coo()
    {
        var coo = new AudioTrack(0.9f);
        foreach (var (overtone, volume) in (ReadOnlySpan<(int, float)>)[(1, 1), (2, 0.3f), (3, 0.08f)])
        {
            var falling = Glide(560 * overtone, 400 * overtone, 0.45f).Swelling(0.1f, 0.4f);
            coo.Add(0, 0.16f, volume * 0.7f, Glide(380 * overtone, 520 * overtone, 0.12f).Swelling(0.05f, 0.1f));
            // The roll is a 27 Hz tremolo whose factor swings between 0.4 and 1.
            coo.Add(0.18f, 0.5f, volume, at => falling(at) * (0.7f + 0.3f * MathF.Sin(MathF.Tau * 27 * at)));
        }
        return coo.Reverb(0.15f, 0.4f);
    }

    private static AudioTrack Wingbeats()
    {
        const int beats = 12;
        var wings = new AudioTrack(2);
        // The sine gives 0.24 for the first and last beats and 0.99 in the middle, so neither end
        // is silent. A seed per beat varies the noise.
        for (var beat = 0; beat < beats; beat++)
            wings.Add(
                beat * 0.155f,
                0.12f,
                MathF.Sin(MathF.PI * (beat + 1) / (beats + 1)),
                Noise(60 + beat).Swelling(0.03f, 0.08f),
                beat % 2 * 0.4f - 0.2f
            );
        return wings.BandPass(_ => 750);
    }

    /// <summary>A loop of two hums that beat against each other.</summary>
    private static AudioTrack Magnet()
    {
        // Both hums complete whole cycles in the 1 s loop, so its ends join smoothly. They beat
        // 114 - 110 = 4 times per second.
        return new AudioTrack(1, loops: true).Add(0, 1, 1, Hum(110)).Add(0, 1, 0.7f, Hum(114));

        static Func<float, float> Hum(float frequency) => Tone(frequency, 0.5f, -0.6f, 0.5f, -0.4f, 0.3f, -0.2f);
    }

    /// <summary>A harp run up to a held chord.</summary>
    private static AudioTrack Revive()
    {
        var harp = new AudioTrack(1.9f);
        foreach (var (i, note) in ((int[])[-10, -7, -2, 2, 5, 10, 14, 17]).Index())
            harp.Add(i * 0.07f, 0.9f, 0.6f, Tone(Key(note), 0.3f, 0.1f).Struck(0.9f), i * 0.1f - 0.35f);
        foreach (var note in (ReadOnlySpan<int>)[-2, 2, 5, 10])
            harp.Add(0.45f, 1.3f, 0.25f, Tone(Key(note), 0.15f).Swelling(0.35f, 0.9f));
        return harp.Reverb(0.3f, 0.8f);
    }
}
