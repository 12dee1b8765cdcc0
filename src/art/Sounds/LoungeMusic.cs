/*
 * Renders the menu music as one looping track by walking through the bars of Tune and adding every
 * note and drum stroke at its time. Play hands each bar to four helpers, which share only the
 * track and count positions in beats from the start of the piece. At turns these into seconds, so
 * swing is applied there alone. Bass and Chords are shorter than Tune and repeat, and the effects
 * follow once everything is mixed.
 */
using static Talvo.Art.Sounds.Tones;

namespace Talvo.Art.Sounds;

/// <summary>
/// The menu music: 16 bars of bass, vibraphone, electric piano, brushes and finger snaps. A melody bar has eight swung eighths and a bass
/// bar four beats; "-" is a rest.
/// </summary>
internal static class LoungeMusic
{
    private const float Beat = 0.6f;
    private const int BeatsInBar = 4;

    private static readonly string[] Tune =
    [
        "A4 -  D5 F5 -  E5 -  - ",
        "-  -  -  -  A4 -  B4 - ",
        "D5 -  -  Bb4 - G4 -  - ",
        "-  -  -  G4 Bb4 - D5 - ",
        "F5 -  -  D5 -  Ab4 - - ",
        "G4 -  -  E4 -  C#5 - - ",
        "D5 -  -  -  -  -  -  - ",
        "-  -  A4 -  Bb4 - C#5 -",
        "F5 -  E5 D5 -  A4 -  - ",
        "-  -  F4 A4 -  D5 -  - ",
        "Bb4 - D5 G5 -  F5 -  - ",
        "-  -  -  D5 -  Bb4 - G4",
        "Ab4 - D5 -  F5 -  -  - ",
        "E5 -  C#5 - G4 -  -  - ",
        "A4 -  B4 -  D5 -  -  - ",
        "-  -  -  -  C#5 - E5 - ",
    ];
    private static readonly string[] Bass =
    [
        "D2 F2 A2 B2",
        "D3 A2 F2 F#2",
        "G2 Bb2 D3 Bb2",
        "G2 F2 D2 A2",
        "Bb2 F2 D2 Bb2",
        "A2 G2 E2 C#2",
        "D2 A2 B2 A2",
        "A2 G2 E2 C#2",
    ];
    private static readonly string[] Chords =
    [
        "F3 B3 D4",
        "F3 B3 E4",
        "F3 Bb3 D4",
        "F3 Bb3 D4",
        "D3 Ab3 F4",
        "G3 C#4 E4",
        "F3 B3 D4",
        "G3 C#4 Bb3",
    ];

    public static AudioTrack Play()
    {
        // 16 bars of 4 beats at 0.6 s give 38.4 s. The length follows Tune, so an added melody bar
        // lengthens the loop.
        var music = new AudioTrack(Tune.Length * BeatsInBar * Beat, loops: true);
        for (var bar = 0; bar < Tune.Length; bar++)
        {
            var start = bar * BeatsInBar;
            PlayTune(music, start, Tune[bar]);
            // The eight bass bars, like the eight chords, wrap around: bar 11 takes index 3.
            PlayBass(music, start, Bass[bar % Bass.Length]);
            PlayChords(music, start, Chords[bar % Chords.Length]);
            PlayDrums(music, start);
        }
        return music.Reverb(0.3f, 1.2f).Compress(0.25f).HighPass(30);
    }

    private static void PlayTune(AudioTrack music, int start, string bar)
    {
        var eighth = 0;
        foreach (var note in Notation.Parse(bar))
        {
            if (note is { } key)
                music.Add(At(start + eighth / 2f), 1.6f, 0.4f, Vibraphone(key).Struck(1.6f), 0.25f);
            // A rest adds no sound but still counts as an eighth, so later notes keep their place.
            eighth++;
        }
    }

    /// <summary>
    /// Takes one note per beat. A rest would throw here, because the value is read without a check.
    /// </summary>
    private static void PlayBass(AudioTrack music, int start, string bar)
    {
        var beat = start;
        foreach (var note in Notation.Parse(bar))
            music.Add(At(beat++), 0.7f, 0.4f, Tone(Key(note!.Value), 0.6f, 0.35f, 0.2f, 0.1f).Struck(0.75f));
    }

    /// <summary>Chords fall on the off-beat of the second beat and on the fourth.</summary>
    private static void PlayChords(AudioTrack music, int start, string chord)
    {
        foreach (var note in Notation.Parse(chord))
        {
            music.Add(At(start + 1.5f), 0.5f, 0.12f, Tone(Key(note!.Value), 0.5f, 0.2f, 0.15f).Struck(0.5f), -0.35f);
            music.Add(At(start + 3), 0.9f, 0.1f, Tone(Key(note.Value), 0.5f, 0.2f, 0.15f).Struck(0.9f), -0.35f);
        }
    }

    private static void PlayDrums(AudioTrack music, int start)
    {
        for (var beat = 0; beat < BeatsInBar; beat++)
        {
            var isBackBeat = beat % 2 == 1;
            music.Add(At(start + beat), isBackBeat ? 0.25f : 0.16f, Brush(start + beat));
            // Counting from zero, beats 1 and 3 get a snap and an extra brush on the off-beat.
            // Adding 100 keeps its seeds (101 to 163) apart from those of the main strokes (0 to
            // 63).
            if (isBackBeat)
                music.Add(At(start + beat + 0.5f), 0.14f, Brush(start + beat + 100)).Add(At(start + beat), 0.6f, Snap(start + beat));
            else
                music.Add(At(start + beat), 0.25f, 0.22f, Glide(90, 50, 0.05f).Struck(0.2f));
        }
    }

    private static Func<float, float> Vibraphone(float key)
    {
        var tone = Tone(Key(key), 0.15f, 0, 0.3f);
        // The sine swings the volume between 0.75 and 1.25 five times per second.
        return at => tone(at) * (1 + 0.25f * MathF.Sin(MathF.Tau * 5 * at));
    }

    private static AudioTrack Brush(int seed) => new AudioTrack(0.2f).Add(0, 0.2f, 1, Noise(seed).Struck(0.16f)).HighPass(5500);

    private static AudioTrack Snap(int seed) => new AudioTrack(0.15f).Add(0, 0.15f, 1, Noise(seed).Struck(0.09f)).BandPass(_ => 2100);

    /// <summary>Converts beats to seconds with swing: off-beat eighths are delayed.</summary>
    private static float At(float beat)
    {
        var whole = MathF.Floor(beat);
        // Any fraction lands on two thirds of the beat, so callers may pass only whole and half
        // beats. Beat 1.5 becomes (1 + 2/3) * 0.6 = 1.0 s.
        return (whole + (beat > whole ? 2 / 3f : 0)) * Beat;
    }
}
