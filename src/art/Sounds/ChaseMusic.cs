/*
 * Turns note tables into a looping piece of music. Each Part parses its text into arrays with one
 * entry per eighth, where null means that no new note starts, and names the method that plays its
 * lead. Play sizes the track from the bass lines, walks through the parts eighth by eighth, then
 * lays the drums over the whole length and applies the effects last. The drum pattern counts from
 * the start of the piece, so it stays aligned only while every part consists of whole bars.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>
/// The run music: 24 fast bars of bass, alternating guitar and trumpet leads, brass and drums. Melody and bass are written in eighths, two
/// bars per line; each bar has one three-note chord.
/// </summary>
internal static class ChaseMusic
{
    /// <summary>
    /// In seconds. A bar takes 1.6 seconds, which makes 150 quarter notes a minute.
    /// </summary>
    private const float Eighth = 0.2f;
    private const int EighthsInBar = 8;

    /// <summary>
    /// Tune and bass need the same number of entries, in whole bars, and the bass may not contain
    /// rests, because its values are read without a check. Chords need three keys for each bar. The
    /// first part has 64 eighths, thus 8 bars and 24 chord keys.
    /// </summary>
    private static readonly Part[] Parts =
    [
        new(
            Guitar,
            """
            B4 -  -  A4  -  -  G4 -    E4 -  -  -   -  -  D4 D#4
            E4 -  -  A4  -  -  C5 -    B4 -  -  -   -  -  -  -
            G4 -  -  E4  -  -  C5 -    B4 -  -  F#4 -  -  D#4 -
            E4 -  G4 -   B4 -  D5 D#5  E5 -  -  D#5 -  -  B4 -
            """,
            """
            E2 E2 E3 E2  G2  G#2 A2 A#2  B2 B2 A2  G2  E2  E2  D2  D#2
            A2 A2 E3 A2  C3  C3  B2 A2   E2 E2 G2  E2  B2  A2  G2  F#2
            C3 C3 G2 C3  E3  D3  C3 C3   B2 B2 F#2 B2  D#3 C#3 B2  A2
            E2 E2 G2 E2  B2  B2  A2 G2   B2 B2 A2  F#2 D#2 D#2 F#2 G#2
            """,
            "E3 G3 B3  E3 G3 B3  E3 A3 C4  E3 G3 B3  E3 G3 C4  D#3 F#3 A3  E3 G3 B3  D#3 F#3 A3"
        ),
        new(
            Trumpet,
            """
            E5 -  -  -   C5 -  A4 -    F#5 - -  -   D5 -  -  -
            D5 -  -  -   B4 -  G4 -    E5 -  -  -   C5 -  -  -
            C5 -  -  -   A4 -  F#4 -   D#5 - -  -   B4 -  -  -
            B4 -  C5 -   B4 -  G4 -    A4 -  -  B4  -  -  D#5 -
            """,
            """
            A2  A2  C3 C3  E3 E3 C3 A2   D3 D3 C3 A2   F#2 F#2 A2  F#2
            G2  G2  B2 B2  D3 D3 B2 G2   C3 C3 B2 G2   E2  E2  G2  E2
            F#2 F#2 A2 A2  C3 C3 A2 F#2  B2 B2 A2 F#2  D#2 D#2 F#2 A2
            E2  E2  G2 G2  B2 B2 G2 E2   B2 B2 C3 C3   C#3 C#3 D#3 D#3
            """,
            "E3 A3 C4  F#3 A3 C4  D3 G3 B3  E3 G3 C4  E3 A3 C4  D#3 F#3 A3  E3 G3 B3  D#3 F#3 A3"
        ),
        new(
            Guitar,
            """
            -  -  -  -   -  -  -  -    -  -  G4 A4  A#4 B4 - -
            -  -  -  -   -  -  -  -    -  -  B4 A#4 A4 G4 E4 -
            -  -  -  -   -  -  -  -    -  -  C5 D5  D#5 E5 - -
            -  -  -  -   -  -  -  -    B4 -  A4 -   F#4 - D#4 -
            """,
            """
            E2 E2 E3 E2  G2  G#2 A2 A#2  B2 B2 A2  G2   E2 E2 D2  D#2
            E2 E2 E3 E2  G2  G#2 A2 A#2  B2 B2 A2  G2   E2 E2 G2  G#2
            A2 A2 A3 A2  C3  C#3 D3 D#3  E3 E3 D3  C3   A2 A2 A#2 A#2
            B2 B2 B3 B2  A2  A2  A3 A2   G2 G2 F#2 F#2  B2 A2 F#2 D#2
            """,
            "E3 G3 B3  E3 G3 B3  E3 G3 B3  E3 G3 B3  E3 A3 C4  E3 A3 C4  D#3 F#3 A3  D#3 F#3 A3"
        ),
    ];

    public static AudioTrack Play()
    {
        // The buffer cannot grow, so the total is needed first: 3 parts of 64 eighths make 192, or
        // 38.4 seconds.
        var eighths = Parts.Sum(part => part.Bass.Length);
        var music = new AudioTrack(eighths * Eighth, loops: true);
        var start = 0;
        foreach (var part in Parts)
        {
            for (var i = 0; i < part.Bass.Length; i++)
                PlayEighth(music, start + i, part, i);
            start += part.Bass.Length;
        }
        PlayDrums(music, eighths);
        // The reverb comes before the compressor, so its tail is compressed along with the notes.
        return music.Reverb(0.22f, 0.9f).Compress(0.3f).HighPass(35);
    }

    /// <summary>
    /// The eighth counts from the start of the piece and sets the time; i counts from the start of
    /// the part and indexes its arrays.
    /// </summary>
    private static void PlayEighth(AudioTrack music, int eighth, Part part, int i)
    {
        var at = eighth * Eighth;
        // Eighths on the beat are louder than those between. A note lasts 0.3 seconds, so it
        // overlaps the next by 0.1.
        music.Add(at, 0.3f, i % 2 == 0 ? 0.5f : 0.38f, Tone(Key(part.Bass[i]!.Value), 0.7f, 0.4f, 0.25f, 0.12f).Struck(0.4f));
        if (part.Tune[i] is { } key)
        {
            // A note lasts through the rests after it, up to half a bar. The opening B4 has two
            // rests and gets 0.6 seconds; the E4 in the second half of that line has five and is
            // capped at 0.8. Counting stops at the end of the part.
            var rests = part.Tune.Skip(i + 1).TakeWhile(next => next == null).Count();
            part.Lead(music, at, key, Math.Min(rests + 1, EighthsInBar / 2) * Eighth);
        }
        // Chords fall on the fourth and seventh eighth of a bar. For i = 11 the bar index is 1, so
        // the keys at 3 to 5 are played.
        if (i % EighthsInBar is 3 or 6)
            foreach (var chordKey in part.Chords.AsSpan(i / EighthsInBar * 3, 3))
                music.Add(at, 0.24f, 0.13f, Brass(chordKey!.Value).Swelling(0.02f, 0.22f), 0.35f);
    }

    /// <summary>A string plucked near the bridge; higher overtones decay faster.</summary>
    private static void Guitar(AudioTrack music, float at, int key, float _)
    {
        // Sounds 12 keys below the written note. The given duration is ignored: the string rings
        // for 1.2 seconds, across the following notes.
        var frequency = Key(key - 12);
        music.Add(at, 1.2f, 0.9f, Pluck, -0.25f);

        // Sums nine overtones. The sine of 0.45 times the overtone sets their strengths and nearly
        // silences the seventh, as 7 * 0.45 is close to pi. The decay rate rises from 4 per second
        // for the first to 16 for the ninth.
        float Pluck(float since)
        {
            float sum = 0;
            for (var overtone = 1; overtone <= 9; overtone++)
                sum +=
                    MathF.Sin(overtone * 0.45f)
                    / overtone
                    * MathF.Sin(MathF.Tau * frequency * overtone * since)
                    * MathF.Exp(-since * (2.5f + 1.5f * overtone));
            // Softens the attack over the first 2 milliseconds.
            return sum * MathF.Min(1, since / 0.002f);
        }
    }

    /// <summary>
    /// The length must exceed 0.05 seconds; the shortest note, one eighth, has 0.2.
    /// </summary>
    private static void Trumpet(AudioTrack music, float at, int key, float length) =>
        music.Add(at, length, 0.3f, Brass(key).Swelling(0.05f, length - 0.05f), 0.1f);

    /// <summary>Two slightly detuned voices.</summary>
    private static Func<float, float> Brass(int key)
    {
        var (first, second) = (Blow(Key(key)), Blow(Key(key + 0.08f)));
        return at => first(at) + second(at);

        static Func<float, float> Blow(float frequency) => Tone(frequency, 0.8f, 0.7f, 0.45f, 0.3f, 0.2f, 0.12f);
    }

    private static void PlayDrums(AudioTrack music, int eighths)
    {
        // Rendered once and mixed in at every hit, which saves synthesizing them again.
        var (snare, hat) = (Snare(), Hat());
        for (var i = 0; i < eighths; i++)
        {
            var at = i * Eighth;
            music.Add(at, i % 2 == 0 ? 0.2f : 0.32f, hat);
            // The third and seventh eighths, which are the second and fourth beats of the bar.
            if (i % 4 == 2)
                music.Add(at, 0.5f, snare);
            if (i % EighthsInBar is 0 or 3 or 4)
                music.Add(at, 0.3f, 0.7f, Glide(130, 48, 0.06f).Struck(0.25f));
            // The starting pitch alternates by bar: 390 in the first of each pair, 300 in the
            // second.
            if (i % EighthsInBar is 5 or 7)
                music.Add(at, 0.2f, 0.2f, Glide(i % 16 < 8 ? 390 : 300, 270, 0.04f).Struck(0.16f), 0.5f);
        }
    }

    /// <summary>
    /// The noise is filtered in a separate track, because a high-pass at 1400 Hz over the whole
    /// snare would also strip its low body.
    /// </summary>
    private static AudioTrack Snare() =>
        new AudioTrack(0.25f)
            .Add(0, 0.12f, 0.5f, Glide(240, 170, 0.03f).Struck(0.1f))
            .Add(0, 1, new AudioTrack(0.25f).Add(0, 0.25f, 1, Noise(51).Struck(0.2f)).HighPass(1400));

    private static AudioTrack Hat() => new AudioTrack(0.08f).Add(0, 0.08f, 1, Noise(52).Struck(0.06f)).HighPass(7000);

    /// <param name="Lead">Plays a note, given its start time, key and duration.</param>
    private sealed record Part(Action<AudioTrack, float, int, float> Lead, int?[] Tune, int?[] Bass, int?[] Chords)
    {
        public Part(Action<AudioTrack, float, int, float> lead, string tune, string bass, string chords)
            : this(lead, Notation.Parse(tune), Notation.Parse(bass), Notation.Parse(chords)) { }
    }
}
