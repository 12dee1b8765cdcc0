using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>Sounds of the opening of a briefcase.</content>
public static partial class SoundSynthesizer
{
    /// <summary>The times in <see cref="GameSound.CaseOpen"/> at which the case lands and its lid springs open.</summary>
    public const float CaseLandingSeconds = 1.02f;
    public const float CaseLidSeconds = 1.36f;

    /// <summary>A rattle that rises, a leap, a thud, and two latches.</summary>
    private static AudioTrack CaseOpen()
    {
        var track = new AudioTrack(CaseLidSeconds + 0.5f);
        for (var knock = 0; knock < 6; knock++)
            track.Add(knock * 0.07f, 0.08f, 0.3f + knock * 0.06f, Glide(260 + knock * 40, 150, 0.03f).Struck(0.07f));
        return track
            .Add(0.5f, 0.35f, 0.3f, Glide(220, 760, 0.25f).Struck(0.35f))
            .Add(CaseLandingSeconds, 1, Land())
            .Add(CaseLidSeconds - 0.13f, 0.7f, Button())
            .Add(CaseLidSeconds - 0.04f, 0.9f, Button());
    }

    /// <summary>A pop and a rising shimmer, then the reward's bells as the card turns over.</summary>
    private static AudioTrack CardReveal()
    {
        const float riseSeconds = 0.7f;
        var whoosh = Track(riseSeconds, Noise(37).Swelling(0.5f, 0.2f));
        return new AudioTrack(riseSeconds + 1.3f)
            .Add(0, 0.25f, 0.7f, Glide(240, 820, 0.1f).Struck(0.22f))
            .Add(0, 1, whoosh.BandPass(at => 700 + 7000 * at))
            .Add(riseSeconds, 1, Reward());
    }
}
