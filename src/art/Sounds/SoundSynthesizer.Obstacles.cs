using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>Guards, drones, lasers and traffic.</content>
public static partial class SoundSynthesizer
{
    /// <summary>A short and a long blast on a pea whistle.</summary>
    private static AudioTrack Whistle()
    {
        var tone = Tone(2500, 0.1f);
        Func<float, float> trill = at => tone(at) * (0.65f + 0.35f * MathF.Sin(MathF.Tau * 38 * at));
        return new AudioTrack(0.9f)
            .Add(0, 0.12f, 1, trill.Swelling(0.02f, 0.1f))
            .Add(0.14f, 0.36f, 1, trill.Swelling(0.04f, 0.32f))
            .Reverb(0.2f, 0.5f);
    }

    /// <summary>Two rising beeps over the buzz of the rotors.</summary>
    private static AudioTrack DroneAlarm() =>
        new AudioTrack(1.1f)
            .Add(0, 0.12f, 0.7f, Glide(900, 1400, 0.08f).Swelling(0.02f, 0.1f))
            .Add(0.14f, 0.12f, 0.7f, Glide(900, 1400, 0.08f).Swelling(0.02f, 0.1f))
            .Add(0, 1.1f, 0.3f, Tone(185, 0.8f, 0.6f, 0.5f, 0.3f).Swelling(0.7f, 0.4f), -0.3f)
            .Add(0, 1.1f, 0.3f, Tone(191, 0.8f, 0.6f, 0.5f, 0.3f).Swelling(0.7f, 0.4f), 0.3f);

    /// <summary>A crackle, then a mains hum that swells as the runner passes.</summary>
    private static AudioTrack LaserHum() =>
        new AudioTrack(1.2f)
            .Add(0, 0.1f, 0.5f, Glide(2600, 700, 0.05f).Struck(0.09f))
            .Add(0, 1.2f, 1, Tone(100, 0.7f, 0.5f, 0.7f, 0.4f, 0.5f, 0.3f, 0.3f, 0.2f).Swelling(0.8f, 0.4f))
            .Add(0, 1.2f, 0.15f, Glide(1500, 1900, 1).Swelling(0.8f, 0.4f));

    /// <summary>An electric discharge with crackles.</summary>
    private static AudioTrack Zap()
    {
        var zap = new AudioTrack(0.8f)
            .Add(0, 0.2f, 0.6f, Glide(3200, 200, 0.12f).Struck(0.25f))
            .Add(0, 0.7f, 0.4f, Tone(110, 0.9f, 0.8f, 0.7f, 0.6f, 0.5f, 0.4f).Swelling(0.02f, 0.65f));
        for (var i = 0; i < 10; i++)
            zap.Add(i * 0.055f + i % 3 * 0.012f, 0.05f, 1 - i * 0.07f, Noise(60 + i).Struck(0.04f), (i % 3 - 1) * 0.4f);
        return zap;
    }

    /// <summary>A crack, followed by falling splinters of ice.</summary>
    private static AudioTrack Shatter()
    {
        var ice = new AudioTrack(0.8f)
            .Add(0, 0.2f, 0.7f, Glide(260, 90, 0.06f).Struck(0.16f))
            .Add(0, 1.6f, Track(0.4f, Noise(70).Struck(0.25f)).HighPass(2400));
        for (var i = 0; i < 11; i++)
            ice.Add(0.02f + i * i * 0.004f, 0.2f, 0.4f - i * 0.025f, Tone(4300 - i * 7 % 6 * 370, 0.3f).Struck(0.12f), (i % 3 - 1) * 0.6f);
        return ice.Reverb(0.25f, 0.6f);
    }

    /// <summary>Two honks of a two-tone car horn.</summary>
    private static AudioTrack Horn()
    {
        var horn = new AudioTrack(0.55f);
        foreach (var (start, length) in (ReadOnlySpan<(float, float)>)[(0, 0.14f), (0.17f, 0.32f)])
        foreach (var pitch in (ReadOnlySpan<float>)[Key(-2), Key(2)])
            horn.Add(start, length, 1, Tone(pitch, 0.7f, 0.5f, 0.3f).Swelling(0.02f, length - 0.02f));
        return horn.LowPass(2600);
    }

    /// <summary>A hand bell, rung twice.</summary>
    private static AudioTrack Bell() =>
        new AudioTrack(0.8f).Add(0, 0.4f, 1, Tone(1480, 0, 0.4f).Struck(0.4f)).Add(0.16f, 0.6f, 1, Tone(1480, 0, 0.4f).Struck(0.6f));
}
