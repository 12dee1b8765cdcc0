/*
 * Mixes the boss sounds from layers of tones and noise. Roar and Laugh share the voice of Growl,
 * so a change there alters both. Add changes the track in place, which is why the loops can ignore
 * its result.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>The sounds of the boss fight.</content>
public static partial class SoundSynthesizer
{
    private static AudioTrack Roar() => Growl(length: 1.1f, from: 150, to: 82).Reverb(0.2f, 0.5f);

    /// <summary>Five hoots that fall in pitch.</summary>
    private static AudioTrack Laugh()
    {
        var laugh = new AudioTrack(1.4f);
        // Hoots start 0.22 s apart but last 0.17 s, which separates them. The last one starts at
        // 0.88 s and glides from 166 to 114 Hz.
        for (var hoot = 0; hoot < 5; hoot++)
            laugh.Add(hoot * 0.22f, 1, Growl(length: 0.17f, from: 230 - hoot * 16, to: 170 - hoot * 14));
        return laugh.Reverb(0.2f, 0.5f);
    }

    /// <summary>
    /// Noise is filtered in tracks of its own before mixing, so the filters leave the glide
    /// untouched.
    /// </summary>
    private static AudioTrack Explosion() =>
        new AudioTrack(1.1f)
            .Add(0, 0.6f, 0.5f, Glide(130, 42, 0.3f).Struck(0.55f))
            .Add(0, 2, Track(1.1f, Noise(80).Struck(1)).LowPass(700))
            .Add(0, 5, Track(1.1f, Noise(83).Struck(0.8f)).BandPass(at => 1100 - 800 * at).LowPass(1800))
            .Add(0, 0.15f, 0.4f, Noise(81).Struck(0.12f));

    /// <summary>A rising whine.</summary>
    private static AudioTrack ChargeUp() =>
        new AudioTrack(0.9f)
            .Add(0, 0.9f, 1, Glide(220, 1500, 0.9f).Swelling(0.04f, 0.86f))
            .Add(0, 0.9f, 0.7f, Glide(226, 1540, 0.9f).Swelling(0.7f, 0.2f));

    /// <summary>A rough voice whose pitch glides between two frequencies.</summary>
    private static AudioTrack Growl(float length, float from, float to)
    {
        var voice = new AudioTrack(length + 0.1f).Add(0, length, 0.35f, Noise(82).Swelling(0.04f, length - 0.04f));
        for (var overtone = 1; overtone <= 8; overtone++)
        {
            var tone = Glide(from * overtone, to * overtone, length).Swelling(0.04f, length - 0.04f);
            // A 31 Hz tremor moves the level between 0.3 and 1, which makes the voice rough.
            voice.Add(0, length, 1 / MathF.Sqrt(overtone), at => tone(at) * (0.65f + 0.35f * MathF.Sin(MathF.Tau * 31 * at)));
        }
        return voice.LowPass(1300);
    }
}
