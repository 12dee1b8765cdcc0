/*
 * Holds a complete score as static data: drum patterns, shared chords and parts, and the list of
 * sections that combines them. Band.Play renders the sections in order. In the strings, "|"
 * separates bars, whose symbols share the bar evenly; "." is silence and "-" prolongs the note
 * before it. The fields initialize in textual order, so whatever Drums or Score uses must stand
 * above it.
 */
using static Talvo.Art.Sounds.Music.Drum;
using static Talvo.Art.Sounds.Music.Instrument;

namespace Talvo.Art.Sounds.Music;

/// <summary>
/// Music for runs: a fast piece in E minor for guitar and brass. Its first bar has only drums, because the menu music overlaps with it.
/// </summary>
internal static class Chase
{
    /// <summary>
    /// Plays alone in the first section, whose chord Em is sounded by no part. The snare grows from
    /// a soft stroke to accents, and the section's factor 1.4 raises the whole bar.
    /// </summary>
    private static readonly Groove Entry = new((Kick, "x . . x x . . ."), (Snare, ". . . . o . x x x X X X X X X X"), (Crash, "x . . ."));
    /// <summary>
    /// Four symbols are quarters and eight are eighths, so lines of different density fit in one
    /// bar. The snare accents beats 2 and 4, and the congas answer on eighths 6 and 8.
    /// </summary>
    private static readonly Groove Beat = new(
        (Kick, "x . . x x . . ."),
        (Snare, ". X . X"),
        (Hat, "x o x o x o x o"),
        (HighConga, ". . . . . x . ."),
        (LowConga, ". . . . . . . x")
    );
    /// <summary>
    /// Keeps the kick of Beat, but the hat stops after the fifth eighth and leaves the end to snare
    /// and high tom.
    /// </summary>
    private static readonly Groove ShortFill = new(
        (Kick, "x . . x x . . ."),
        (Snare, ". X . . . X . x"),
        (Hat, "x o x o x . . ."),
        (HighTom, ". . . . . . x .")
    );
    /// <summary>
    /// Sixteenths move down through the drums: snare in the first half, high tom on beat 3, low tom
    /// on beat 4 with two accents at the end.
    /// </summary>
    private static readonly Groove Fill = new(
        (Kick, "x . . . x . . ."),
        (Snare, ". . x . x x . . . . . . . . . ."),
        (HighTom, ". . . . . . . . x x . x . . . ."),
        (LowTom, ". . . . . . . . . . . . x x X X"),
        (Hat, "x x x x")
    );
    /// <summary>
    /// Has neither snare nor hat; a side stick on beat 3 and a shaker keep time in the quiet part.
    /// </summary>
    private static readonly Groove Sneak = new(
        (Kick, "x . . ."),
        (SideStick, ". . x ."),
        (Shaker, "x o x o x o x o"),
        (HighConga, ". . . x . . . ."),
        (LowConga, ". . . . . . x x")
    );
    /// <summary>
    /// Builds up with volume factors of 0.5 for eight sixteenths, 1 for four and 1.4 for four, to
    /// lead from the last bar of a section into the next.
    /// </summary>
    private static readonly Groove Roll = new((Kick, "x x x x"), (Snare, "o o o o o o o o x x x x X X X X"));
    /// <summary>
    /// Puts the snare on eighths 4 and 7, the rhythm of BrassHits. The equal hat strokes still
    /// differ, because Band softens those between the beats.
    /// </summary>
    private static readonly Groove Drive = new((Kick, "x x x x"), (Snare, ". . . X . . X ."), (Hat, "x x x x x x x x"));

    /// <summary>
    /// The eight grooves match the eight-bar sections one to one. A section of another length would
    /// cut the phrase or restart it.
    /// </summary>
    private static readonly Groove[] Drums = Groove.MakePhrase(Beat, ShortFill, Fill);
    /// <summary>
    /// Gives only the rhythm of one bar. Band repeats it in each bar and takes the notes from the
    /// section's chords, so one part fits different progressions.
    /// </summary>
    private static readonly Part BrassHits = new(Brass, ". . . x . . x .", 0.8f);

    /// <summary>
    /// Bar 7 holds two chords of two beats each: the brass stroke at beat 1.5, counted from zero,
    /// sounds F#m7b5 and the one at beat 3 sounds B7. Names need a quality listed in Chord and a
    /// root written with "#", as flats are not parsed.
    /// </summary>
    private const string VariationChords = "Em | G | C | B7 | Em | Am7 | F#m7b5 B7 | Em";
    /// <summary>
    /// The "|" that opens the second line separates bars 4 and 5; without it they would run
    /// together.
    /// </summary>
    private static readonly Part Variation = new(
        Guitar,
        """
        B4 - - A4 - - G4 -  |  B4 - - D5 - - B4 -  |  E5 - - D5 - - C5 -  |  B4 - - - - . . .
        | E5 - - D5 - - B4 -  |  C5 - - A4 - - G4 -  |  F#4 - A4 C5 B4 - A4 F#4  |  E4 - - - - . . .
        """
    );
    /// <summary>
    /// Supplies roots that the chord parts leave out: Am7 is voiced as its last three tones C, E
    /// and G, and the A2 comes from here.
    /// </summary>
    private static readonly Part VariationBass = new(
        BassGuitar,
        """
        E2 E2 B2 E2 G2 E2 B2 E2  |  D2 D2 B2 D2 G2 D2 B2 D2  |  C2 C2 G2 C2 E2 C2 G2 C2  |  B1 B1 F#2 B1 D#2 D#2 F#2 A2
        | G2 G2 B2 G2 E2 E2 B2 G2  |  A2 A2 E2 A2 C3 A2 E2 G2  |  F#2 F#2 C3 A2 B2 B2 F#2 D#2  |  E2 - . . E2 . E2 .
        """
    );

    /// <summary>
    /// The roots fall by fifths, A D G C and then F# B E, with a tritone between C and F#.
    /// </summary>
    private const string FifthsChords = "Am7 | D7 | G | C | F#m7b5 | B7 | Em | Em";
    /// <summary>
    /// Sounds twice, first over guitar chords and later above a guitar line, so a change must fit
    /// both.
    /// </summary>
    private static readonly Part FifthsMelody = new(
        Trumpet,
        """
        C5 - - - E5 - D5 C5  |  D5 - - C5 - - A4 -  |  B4 - - - D5 - C5 B4  |  C5 - - G4 - - E4 -
        | A4 - - - C5 - B4 A4  |  D#5 - - F#5 - - D#5 -  |  G5 - F#5 E5 - - B4 -  |  E5 - - - - - . .
        """
    );
    /// <summary>
    /// Each bar starts on the root of its chord. The final F#2 leads by step to G2 in the quiet
    /// part and to E2 in the theme with all instruments.
    /// </summary>
    private static readonly Part FifthsBass = new(
        BassGuitar,
        """
        A2 A2 E2 A2 C3 C3 A2 E2  |  D2 D2 A2 D2 F#2 F#2 A2 F#2  |  G2 G2 D2 G2 B2 B2 G2 D2  |  C2 C2 G2 C2 E2 E2 G2 E2
        | F#2 F#2 C3 F#2 A2 A2 F#2 C3  |  B1 B1 F#2 B1 D#2 D#2 F#2 D#2  |  E2 E2 G2 E2 B2 B2 G2 E2  |  E2 E2 D3 D3 B2 B2 G2 F#2
        """
    );

    /// <summary>
    /// At 150 beats per minute an eighth lasts 0.2 s, and a swing of 0.5 keeps eighths even. Each
    /// section gives chords, drums, a volume factor and parts. An instrument can play notes in one
    /// section and chords in another: "x" strokes take their notes from the chords. In the last bar
    /// the organ sounds F#3, B3 and D#4, since only the last three tones of EmM9 are kept.
    /// </summary>
    public static Score Score { get; } =
        new(
            BeatsPerMinute: 150,
            Swing: 0.5f,
            [
                new("Em", [Entry], 1.4f),
                // Theme, with an organ line that climbs by semitones
                new(
                    "Em C | Em6 C | Am | B7 | Em | C | Am B7 | Em",
                    Drums,
                    0.9f,
                    new Part(
                        Guitar,
                        """
                        B4 - - A4 - - G4 -  |  E4 - - - . . F#4 G4  |  E5 - - C5 - - A4 -  |  B4 - - - - . . .
                        | B4 - - A4 - - G4 -  |  E4 - - G4 - - C5 -  |  E5 - C5 A4 B4 - F#4 -  |  E4 - - - - . . .
                        """
                    ),
                    new Part(
                        BassGuitar,
                        """
                        E2 E2 B2 E2 D3 C3 G2 E2  |  E2 E2 B2 E2 G2 F#2 E2 G2  |  A2 A2 E2 A2 C3 B2 A2 G2  |  F#2 F#2 B1 F#2 A2 A2 F#2 D#2
                        | E2 E2 B2 E2 D2 D2 B2 D2  |  C2 C2 G2 C2 E2 G2 E2 G2  |  A2 A2 E2 A2 B1 B1 F#2 D#2  |  E2 E2 B2 E2 G2 F#2 E2 D2
                        """
                    ),
                    new Part(Organ, "B3 - C4 - | C#4 - C4 - | . | . | . | . | . | .", 0.7f),
                    BrassHits
                ),
                // Theme with answers of the brass
                new(
                    VariationChords,
                    Drums,
                    1,
                    Variation,
                    new Part(Trumpet, ". | . | . | . . . . F#4 A4 B4 D#5 | E5 - - - - - . . | . | . | . . . . E4 G4 B4 D5"),
                    VariationBass,
                    BrassHits
                ),
                // Trumpet melody through the circle of fifths
                new(FifthsChords, Drums, 1, FifthsMelody, FifthsBass, new Part(Guitar, ". . x . . . x .", 0.6f)),
                // Quiet middle part
                new(
                    "G | G | Em | Em | C | C | Am7 | B7",
                    [Sneak, Sneak, Sneak, Sneak, Sneak, Sneak, Sneak, Roll],
                    0.7f,
                    new Part(
                        Vibraphone,
                        """
                        D5 - - - - - B4 -  |  G4 - - - . . . .  |  B4 - - - - - G4 -  |  E4 - - - . . . .
                        | E5 - - - - - C5 -  |  G4 - - - . . A4 B4  |  C5 - - - - - A4 C5  |  B4 - - - - - - -
                        """,
                        1.2f
                    ),
                    new Part(
                        BassGuitar,
                        """
                        G2 - - D2 - - G2 -  |  B2 - - G2 - - F#2 -  |  E2 - - B1 - - E2 -  |  G2 - - E2 - - D2 -
                        | C2 - - G2 - - C2 -  |  E2 - - G2 - - E2 -  |  A2 - - E2 - - A2 -  |  B2 - A2 - F#2 - D#2 -
                        """
                    ),
                    new Part(Organ, "x - - - - - - -", 0.45f)
                ),
                // Rise back to the theme
                new(
                    "Em | D | C | D | Em | D | C | B7",
                    [Drive, Drive, Drive, ShortFill, Drive, Drive, Drive, Roll],
                    0.9f,
                    new Part(
                        Guitar,
                        """
                        E4 - G4 B4 - G4 E4 -  |  D4 - F#4 A4 - F#4 D4 -  |  C4 - E4 G4 - E4 C4 -  |  D4 - F#4 A4 - D5 - -
                        | G4 - B4 E5 - B4 G4 -  |  F#4 - A4 D5 - A4 F#4 -  |  E4 - G4 C5 - G4 E4 -  |  D#4 - F#4 B4 - - - -
                        """
                    ),
                    new Part(Trumpet, "B4 - - . | D5 - - . | E5 - - . | D5 - - . | B4 - - . | D5 - - . | E5 - - . | D#5 - - -", 0.8f),
                    new Part(
                        BassGuitar,
                        """
                        E2 E2 E2 E2 E2 E2 E2 E2  |  D2 D2 D2 D2 D2 D2 D2 D2  |  C2 C2 C2 C2 C2 C2 C2 C2  |  D2 D2 D2 D2 D2 D2 F#2 D2
                        | E2 E2 E2 E2 E2 E2 E2 E2  |  D2 D2 D2 D2 D2 D2 D2 D2  |  C2 C2 C2 C2 C2 C2 C2 C2  |  B1 B1 B1 B1 D#2 D#2 F#2 D#2
                        """
                    ),
                    new Part(Organ, "x - - - - - - -", 0.6f)
                ),
                // Trumpet melody, with the guitar below it
                new(
                    FifthsChords,
                    Drums,
                    1.05f,
                    FifthsMelody,
                    new Part(
                        Guitar,
                        """
                        A4 - - - C5 - - -  |  A4 - - F#4 - - D4 -  |  G4 - - - B4 - - -  |  E4 - - C4 - - G4 -
                        | F#4 - - - A4 - - -  |  A4 - - D#5 - - A4 -  |  B4 - - G4 - - E4 -  |  G4 - - - - - . .
                        """,
                        0.8f
                    ),
                    FifthsBass,
                    BrassHits
                ),
                // Theme with all instruments
                new(
                    VariationChords,
                    Drums,
                    1.05f,
                    Variation,
                    new Part(
                        Trumpet,
                        """
                        G4 - - E4 - - E4 -  |  G4 - - B4 - - G4 -  |  C5 - - G4 - - E4 -  |  F#4 - - - F#4 A4 B4 D#5
                        | G5 - - G5 - - E5 -  |  E5 - - C5 - - E4 -  |  A4 - C5 E5 D#5 - C5 A4  |  G4 - . . E5 . E4 .
                        """,
                        0.8f
                    ),
                    VariationBass,
                    BrassHits
                ),
                // Last chord
                new(
                    "EmM9",
                    [new((Kick, "x . . ."), (Crash, "x . . ."))],
                    1,
                    new Part(Guitar, "E4 G4 B4 D#5 F#5 - - -"),
                    new Part(BassGuitar, "E2 - - - - - . ."),
                    new Part(Organ, "x - - - - - - .", 0.6f)
                ),
            ]
        );
}
