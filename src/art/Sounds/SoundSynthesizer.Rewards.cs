using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <content>Sounds of the reward screens.</content>
public static partial class SoundSynthesizer
{
    /// <summary>The time in <see cref="GameSound.RewardFlight"/> at which the item arrives.</summary>
    public const float RewardFlightSeconds = 0.6f;

    /// <summary>Two bell notes, each doubled an octave lower.</summary>
    private static AudioTrack Milestone()
    {
        var bells = new AudioTrack(0.9f);
        foreach (var (start, note) in (ReadOnlySpan<(float, int)>)[(0, 7), (0.13f, 10)])
            bells
                .Add(start, 0.6f, 0.7f, Tone(Key(note), 0.1f, 0.3f).Struck(0.5f), -0.2f)
                .Add(start, 0.6f, 0.5f, Tone(Key(note - 12), 0.2f, 0.2f).Struck(0.6f), 0.2f);
        return bells.Reverb(0.3f, 0.6f);
    }

    /// <summary>A quick major arpeggio of bells.</summary>
    private static AudioTrack Reward()
    {
        var chime = new AudioTrack(1.1f);
        foreach (var (index, note) in new[] { 2, 5, 10, 14, 17 }.Index())
            chime.Add(index * 0.06f, 0.7f, 0.6f, Tone(Key(note), 0.25f, 0.15f).Struck(0.65f), (index - 2) * 0.15f);
        return chime.Reverb(0.3f, 0.6f);
    }

    /// <summary>A pop and a rising whoosh that ends in the coin sound.</summary>
    private static AudioTrack RewardFlight()
    {
        var whoosh = Track(RewardFlightSeconds, Noise(31).Swelling(0.4f, 0.2f));
        return new AudioTrack(RewardFlightSeconds + 0.45f)
            .Add(0, 0.2f, 0.5f, Glide(380, 900, 0.08f).Struck(0.16f))
            .Add(0, 1, whoosh.BandPass(at => 500 + 6000 * at))
            .Add(RewardFlightSeconds - 0.04f, 1, Coin(semitones: 5));
    }

    /// <summary>A brass fanfare: three short notes and a held chord.</summary>
    private static AudioTrack LevelUp()
    {
        var fanfare = new AudioTrack(1.8f);
        foreach (var (index, note) in new[] { -7, -2, 2 }.Index())
            fanfare.Add(index * 0.11f, 0.25f, 0.8f, Brass(note).Struck(0.24f));
        foreach (var note in new[] { -14, -2, 2, 5 })
            fanfare.Add(0.33f, 1, 0.4f, Brass(note).Swelling(0.03f, 0.9f));
        return fanfare.Add(0.33f, 0.5f, Reward()).Reverb(0.25f, 0.6f);
    }

    /// <summary>A brass fanfare that ends in a held major chord and a cymbal.</summary>
    private static AudioTrack Victory()
    {
        const float chord = 0.54f;
        var fanfare = new AudioTrack(2.1f);
        foreach (var (start, note) in (ReadOnlySpan<(float, int)>)[(0, -5), (0.14f, -5), (0.28f, -2), (0.41f, 2)])
            fanfare
                .Add(start, 0.2f, 0.8f, Brass(note).Swelling(0.015f, 0.16f))
                .Add(start, 0.2f, 0.4f, Brass(note - 12).Swelling(0.015f, 0.16f));
        foreach (var (index, note) in new[] { -14, -2, 2, 5, 10 }.Index())
            fanfare.Add(chord, 1.3f, 0.45f, Brass(note).Swelling(0.03f, 1.2f), (index - 2) * 0.2f);
        return fanfare.Add(chord, 1, Track(1.2f, Noise(32).Struck(1.1f)).HighPass(5000)).Reverb(0.25f, 0.7f);
    }

    /// <summary>Muted brass that plays three descending notes and a long low one that drops in pitch.</summary>
    private static AudioTrack Defeat()
    {
        var sigh = new AudioTrack(2);
        foreach (var (start, note) in (ReadOnlySpan<(float, int)>)[(0, -2), (0.26f, -3), (0.52f, -5)])
            sigh.Add(start, 1, Muted(0.24f, Brass(note)));
        var vibrato = Glide(5.5f, 5.5f, 1);
        sigh.Add(0.78f, 1, Muted(0.95f, at => Brass(-10)(at - 0.02f * at * at + 0.00025f * vibrato(at))));
        return sigh.Reverb(0.25f, 0.6f);

        // A band-pass filter imitates the mute: its frequency rises and falls once per note.
        static AudioTrack Muted(float length, Func<float, float> tone) =>
            new AudioTrack(length + 0.05f)
                .Add(0, length, 1, tone.Swelling(0.03f, length - 0.03f))
                .BandPass(at => 650 + 900 * MathF.Sin(MathF.PI * MathF.Min(1, at / length)));
    }

    private static Func<float, float> Brass(int note) => Tone(Key(note), 0.8f, 0.65f, 0.5f, 0.4f, 0.3f, 0.2f, 0.12f);
}
