using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>Sounds of the reward screens.</content>
public static partial class SoundSynthesizer
{
    /// <summary>The time in <see cref="GameSound.RewardFlight"/> at which the item arrives.</summary>
    public const float RewardFlightSeconds = 0.6f;

    /// <summary>A quick major arpeggio of bells.</summary>
    private static AudioTrack Reward()
    {
        var chime = new AudioTrack(1.1f);
        foreach (var (index, note) in new[] { 3, 7, 10, 15, 19 }.Index())
            chime.Add(index * 0.06f, 0.7f, 0.6f, Tone(Key(note), 0.25f, 0.15f).Struck(0.65f), (index - 2) * 0.15f);
        return chime.Reverb(0.3f, 0.6f);
    }

    /// <summary>A pop and a rising whoosh that ends in the coin sound.</summary>
    private static AudioTrack RewardFlight()
    {
        var whoosh = new AudioTrack(RewardFlightSeconds).Add(0, RewardFlightSeconds, 1, Noise(31).Swelling(0.4f, 0.2f));
        return new AudioTrack(RewardFlightSeconds + 0.45f)
            .Add(0, 0.2f, 0.5f, Glide(380, 900, 0.08f).Struck(0.16f))
            .Add(0, 1, whoosh.BandPass(at => 500 + 6000 * at))
            .Add(RewardFlightSeconds - 0.04f, 1, Coin(semitones: 5));
    }

    /// <summary>A brass fanfare: three short notes and a held chord.</summary>
    private static AudioTrack LevelUp()
    {
        var fanfare = new AudioTrack(1.8f);
        foreach (var (index, note) in new[] { -2, 3, 7 }.Index())
            fanfare.Add(index * 0.11f, 0.25f, 0.8f, Brass(note).Struck(0.24f));
        foreach (var note in new[] { -9, 3, 7, 10 })
            fanfare.Add(0.33f, 1, 0.4f, Brass(note).Swelling(0.03f, 0.9f));
        return fanfare.Add(0.33f, 0.5f, Reward()).Reverb(0.25f, 0.6f);

        static Func<float, float> Brass(int note) => Tone(Key(note), 0.7f, 0.5f, 0.3f, 0.15f);
    }
}
