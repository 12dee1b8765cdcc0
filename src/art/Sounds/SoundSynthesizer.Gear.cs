/*
 * Builds gadget and car sounds by layering tones and noise on a track. Noise that needs its own
 * filter gets a separate track first, so that the filter does not touch the other layers. In the
 * looping tracks, tones and slow modulations fit a whole number of cycles into the loop, and a new
 * length or pitch has to keep it so.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>Gadget and car sounds.</content>
public static partial class SoundSynthesizer
{
    /// <summary>A rising three-note arpeggio.</summary>
    private static AudioTrack PowerUp() =>
        new AudioTrack(0.7f)
            .Add(0, 0.3f, 0.7f, Tone(Key(-5), 0.3f, 0.2f).Struck(0.25f), -0.2f)
            .Add(0.06f, 0.3f, 0.8f, Tone(Key(2), 0.3f, 0.2f).Struck(0.3f))
            .Add(0.12f, 0.55f, 1, Tone(Key(7), 0.3f, 0.2f).Struck(0.5f), 0.2f)
            .Add(0, 0.8f, new AudioTrack(0.7f).Add(0, 0.5f, 1, Noise(11).Swelling(0.12f, 0.35f)).BandPass(at => 1200 + 7000 * at))
            .Reverb(0.25f, 0.6f);

    /// <summary>
    /// The second glide runs about an octave above the first, while the noise band climbs from 800
    /// to 2800 Hz during its 0.4 s.
    /// </summary>
    private static AudioTrack Spring() =>
        new AudioTrack(0.5f)
            .Add(0, 0.4f, 1, Glide(150, 620, 0.25f).Struck(0.45f))
            .Add(0.02f, 0.35f, 0.5f, Glide(310, 1240, 0.25f).Struck(0.3f))
            .Add(0, 0.8f, new AudioTrack(0.5f).Add(0, 0.4f, 1, Noise(12).Swelling(0.05f, 0.3f)).BandPass(at => 800 + 5000 * at));

    /// <summary>A bright falling sweep with a hiss.</summary>
    private static AudioTrack FreezeShot() =>
        new AudioTrack(0.45f)
            .Add(0, 0.25f, 0.8f, Glide(2400, 380, 0.14f).Struck(0.2f))
            .Add(0, 0.25f, 0.4f, Glide(3650, 700, 0.12f).Struck(0.14f))
            .Add(0.01f, 1, Track(0.4f, Noise(13).Struck(0.35f)).HighPass(3000));

    /// <summary>A cascade of small bells.</summary>
    private static AudioTrack Freeze()
    {
        var ice = new AudioTrack(0.9f).Add(0, 1.2f, new AudioTrack(0.5f).Add(0, 0.4f, 1, Noise(14).Struck(0.3f)).HighPass(4200));
        // i * 17 % 5 runs through 0, 2, 4, 1, 3, so the pitches leap about while i * 90 slowly
        // lifts them: 2100, 3050, 4000, 2800, 3750 Hz and so on.
        for (var i = 0; i < 9; i++)
            ice.Add(i * 0.028f, 0.4f, 0.35f, Tone(2100 + i * 17 % 5 * 430 + i * 90, 0.3f).Struck(0.16f + i * 0.02f), (i % 3 - 1) * 0.5f);
        return ice.Reverb(0.3f, 0.7f);
    }

    /// <summary>A roaring, crackling loop.</summary>
    private static AudioTrack Flames()
    {
        var fire = new AudioTrack(1.6f, loops: true).Add(0, 1, Hiss(1.6f, 15).LowPass(750));
        // The last crackle ends at 13 * 0.113 + 0.05 = 1.519 s, before the loop point, so none is
        // cut off. i * 7 % 5 scatters the levels between 0.16 and 0.36.
        for (var i = 0; i < 14; i++)
            fire.Add(i * 0.113f, 0.05f, 0.16f + i * 7 % 5 * 0.05f, Noise(40 + i).Struck(0.03f), (i % 5 - 2) * 0.3f);
        return fire;
    }

    /// <summary>
    /// The 1.2 s loop holds 228 cycles of 190 Hz, 342 of 285 Hz and 2 of the filter sweep, so none
    /// of them jumps when it repeats.
    /// </summary>
    private static AudioTrack Suction() =>
        new AudioTrack(1.2f, loops: true)
            .Add(0, 1.2f, 0.16f, Tone(190, 0.5f, 0.3f, 0.2f))
            .Add(0, 1.2f, 0.09f, Tone(285, 0.4f))
            .Add(0, 1.4f, Hiss(1.2f, 16).BandPass(at => 1500 + 350 * MathF.Sin(MathF.Tau * at / 0.6f)));

    /// <summary>Cloth snapping open.</summary>
    private static AudioTrack Unfold() =>
        new AudioTrack(0.4f)
            .Add(0, 1, new AudioTrack(0.4f).Add(0, 0.14f, 2.5f, Noise(17).Swelling(0.015f, 0.12f)).BandPass(at => 900 + 9000 * at))
            .Add(0.08f, 1, Track(0.2f, Noise(18).Struck(0.1f)).LowPass(2600))
            .Add(0.08f, 0.2f, 0.6f, Glide(240, 110, 0.06f).Struck(0.14f));

    /// <summary>
    /// The sweeps take 1.2 s and 0.8 s, so exactly 2 and 3 of them fit into the 2.4 s loop.
    /// </summary>
    private static AudioTrack Wind() =>
        new AudioTrack(2.4f, loops: true)
            .Add(0, 1.6f, Hiss(2.4f, 19).BandPass(at => 620 + 260 * MathF.Sin(MathF.Tau * at / 1.2f)))
            .Add(0, 0.5f, Hiss(2.4f, 20).BandPass(at => 1700 + 500 * MathF.Sin(MathF.Tau * at / 0.8f)));

    /// <summary>
    /// The 74 Hz tone completes 111 cycles in 1.5 s.
    /// </summary>
    private static AudioTrack Rockets() =>
        new AudioTrack(1.5f, loops: true)
            .Add(0, 1, Hiss(1.5f, 21).LowPass(420))
            .Add(0, 0.5f, Hiss(1.5f, 22).BandPass(_ => 1900))
            .Add(0, 1.5f, 0.05f, Tone(74, 0.6f, 0.5f, 0.3f))
            .HighPass(40);

    /// <summary>A four-cylinder engine. The loop point lies between two strokes.</summary>
    private static AudioTrack Engine()
    {
        // The one-second loop holds 92 strokes, and the 23 Hz modulation below spans four of them,
        // one for each cylinder. Both rates must stay whole numbers for the loop to close.
        const float stroke = 1 / 92f;
        var cylinders = Tone(1 / stroke, 0.8f, 0.45f, 0.5f, 0.2f, 0.2f);
        return new AudioTrack(1, loops: true)
            .Add(0, 1, 0.5f, at => cylinders(at + stroke / 2) * (0.8f + 0.2f * MathF.Sin(MathF.Tau * 23 * at)))
            .Add(0, 0.35f, Hiss(1, 23).LowPass(900))
            .LowPass(1800);
    }

    /// <summary>An engine that revs up.</summary>
    private static AudioTrack EngineRev()
    {
        var engine = new AudioTrack(1).Add(0, 0.5f, Track(1, Noise(25).Swelling(0.6f, 0.4f)).LowPass(1100));
        // Both ends of a glide are multiplied by the overtone number, so the overtones stay in
        // tune as the pitch rises. The level needs 1f, because integer division would give 0 from
        // the second overtone on.
        for (var overtone = 1; overtone <= 6; overtone++)
            engine.Add(0, 1, 1f / overtone, Glide(80 * overtone, 210 * overtone, 0.5f).Swelling(0.05f, 0.95f));
        return engine;
    }

    /// <summary>Squealing tyres.</summary>
    private static AudioTrack Skid() =>
        new AudioTrack(1)
            .Add(0, 1, 0.5f, Glide(1150, 860, 0.9f).Swelling(0.05f, 0.9f))
            .Add(0, 1, 0.35f, Glide(1185, 900, 0.9f).Swelling(0.05f, 0.9f))
            .Add(0, 2, Track(1, Noise(26).Swelling(0.1f, 0.85f)).BandPass(at => 2300 - 700 * at));

    /// <summary>
    /// The band rises from 500 to 2660 Hz over the 0.6 s.
    /// </summary>
    private static AudioTrack Whoosh() => Track(0.6f, Noise(27).Swelling(0.04f, 0.54f)).BandPass(at => 500 + 3600 * at);

    /// <summary>A metal impact with falling debris.</summary>
    private static AudioTrack Crash() =>
        new AudioTrack(0.9f)
            .Add(0, 0.4f, 0.5f, Glide(150, 38, 0.14f).Struck(0.4f))
            .Add(0, 5, Track(0.5f, Noise(24).Struck(0.4f)).BandPass(_ => 1000))
            .Add(0.01f, 0.5f, 0.4f, Tone(430, 0, 0.6f, 0, 0.5f).Struck(0.4f), -0.3f)
            .Add(0.05f, 0.5f, 0.34f, Tone(655, 0, 0.5f, 0.4f).Struck(0.45f), 0.4f)
            .Add(0.19f, 0.3f, 0.24f, Tone(1180, 0.5f).Struck(0.25f), -0.4f)
            .Reverb(0.3f, 0.6f);
}
