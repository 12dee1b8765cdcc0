/*
 * Holds a piece as text in bar notation: drum patterns, then lines that several sections share,
 * then the score that arranges them. Soundtrack passes Score to Band.Play when it has to render
 * the piece. Static initialisers run from top to bottom, so grooves and parts must stand above the
 * members that use them, or those would receive null. A section takes its length from its chords
 * alone, so its melodies need as many bars as its progression.
 */
using static Talvo.Art.Sounds.Music.Drum;
using static Talvo.Art.Sounds.Music.Instrument;

namespace Talvo.Art.Sounds.Music;

/// <summary>
/// Music for runs: a Latin piece in G major for marimba, organ and brass, with a variation of the theme of <see cref="Hideout"/>. Its first
/// bar has only drums, because the menu music overlaps with it.
/// </summary>
internal static class Rooftops
{
    /// <summary>
    /// Rows can differ in resolution because each divides the four beats by its own number of
    /// symbols: 8 in the kick, 16 in the toms. The toms fall on beats 3, 3.25, 3.5 and 3.75,
    /// counted from 0, and lead into the introduction.
    /// </summary>
    private static readonly Groove Entry = new(
        (Kick, "x . . x . . x ."),
        (HighConga, "x . x . . x . ."),
        (LowConga, ". . . . . . x x"),
        (Shaker, "x . o x x . o x x . o x x . o x"),
        (HighTom, ". . . . . . . . . . . . x x . ."),
        (LowTom, ". . . . . . . . . . . . . . x X")
    );
    /// <summary>
    /// The side stick plays a son clave within one bar, with hits at beats 0, 0.75, 1.5, 2.5 and 3.
    /// The snare marks beats 1 and 3.
    /// </summary>
    private static readonly Groove Beat = new(
        (Kick, "x . . x x . . x"),
        (SideStick, "x . . x . . x . . . x . x . . ."),
        (Shaker, "x . o x x . o x x . o x x . o x"),
        (HighConga, ". . . . x . . ."),
        (LowConga, ". . . . . . x x"),
        (Snare, ". x . X")
    );
    /// <summary>
    /// Keeps the kick and shaker of Beat, so the pulse goes on while the congas replace the side
    /// stick and snare.
    /// </summary>
    private static readonly Groove ShortFill = new(
        (Kick, "x . . x x . . x"),
        (Shaker, "x . o x x . o x x . o x x . o x"),
        (HighConga, ". . . . x . x x x . . . . . . ."),
        (LowConga, ". . . . . . . . . . x . x x x .")
    );
    /// <summary>
    /// The kick rests after beat 2, while the run moves from the snare to the high tom at 2.5 and
    /// the low tom at 3.
    /// </summary>
    private static readonly Groove Fill = new(
        (Kick, "x . . x x . . ."),
        (Snare, "x . . x . . x . x . . . . . . ."),
        (HighTom, ". . . . . . . . . . x x . . . ."),
        (LowTom, ". . . . . . . . . . . . x . X X"),
        (Hat, "x x x x")
    );
    /// <summary>
    /// Inside this class the name Ride means this groove and hides the imported drum, so the
    /// pattern has to say Drum.Ride.
    /// </summary>
    private static readonly Groove Ride = new(
        (Kick, "x . . x x . . x"),
        (Snare, ". X . X"),
        (Drum.Ride, "X . X x . X x ."),
        (HighConga, ". . . . x . . .")
    );
    /// <summary>
    /// The high conga takes over the clave that the side stick plays in Beat, and Snap takes over
    /// the snare's beats 1 and 3.
    /// </summary>
    private static readonly Groove Congas = new(
        (Kick, "x . . ."),
        (Snap, ". x . x"),
        (HighConga, "x . . x . . x . . . x . x . . ."),
        (LowConga, ". . . . . . . . . . . . . . x x"),
        (Shaker, "x o x o x o x o")
    );
    /// <summary>
    /// Ends the quiet part: at beat 2 the high conga doubles its speed and the snare enters, going
    /// from o through x to X.
    /// </summary>
    private static readonly Groove Roll = new(
        (Kick, "x x x x"),
        (HighConga, "x . x . x . x . x x x x x x x x"),
        (Snare, ". . . . . . . . o o x x x x X X")
    );

    /// <summary>
    /// The introduction takes the first four bars with Drums[..4], which throws if the phrase is
    /// shorter than that.
    /// </summary>
    private static readonly Groove[] Drums = Groove.MakePhrase(Beat, ShortFill, Fill);
    /// <summary>
    /// The x makes Part.PlaysChords true, so the organ plays the current chord at beats 0.5, 2 and
    /// 3 instead of a melody.
    /// </summary>
    private static readonly Part OrganChords = new(Organ, ". x . . x . x .");

    /// <summary>
    /// Two sections use these chords, so a change must suit the accompaniment of both. The line
    /// must not end in a rest, because Section.Beats is the end of the last event and the section
    /// would become shorter.
    /// </summary>
    private const string AnswerChords = "Em7 | A7 | Em7 | A7 | C6 | Bm7 | Am7 | D7";
    private static readonly Groove[] AnswerDrums = [Ride, Ride, Ride, ShortFill, Ride, Ride, Ride, Fill];
    /// <summary>
    /// The "|" that opens the second line is needed: the parser treats a line break as plain
    /// whitespace, so without it bars 4 and 5 would merge into one bar of 16 symbols and later bars
    /// would start 4 beats early.
    /// </summary>
    private static readonly Part AnswerMelody = new(
        Trumpet,
        """
        B4 - - - - - G4 A4  |  A4 - - - E4 - - -  |  B4 - - - - - D5 B4  |  E5 - - - - - - .
        | E5 - - D5 - - C5 -  |  D5 - - - B4 - - -  |  C5 - B4 A4 - - E4 -  |  F#4 - - - A4 - C5 -
        """
    );
    /// <summary>
    /// Accidentals are written as sharps, because PitchClassOf looks only for "#". The lowest note,
    /// B1, becomes 11 + 12 * (1 - 4) - 9 = -34 semitones from A4.
    /// </summary>
    private static readonly Part AnswerBass = new(
        BassGuitar,
        """
        E2 - - B2 - - D3 -  |  C#3 - - A2 - - G2 -  |  E2 - - B2 - - D3 -  |  C#3 - - A2 - - E2 -
        | C2 - - G2 - - C2 -  |  B1 - - F#2 - - B1 -  |  A2 - - E2 - - A2 -  |  D2 - - A2 - F#2 E2 D2
        """
    );

    /// <summary>
    /// Two chords share bar 7, so F#m7b5 starts at beat 24 of the section and B7 at beat 26, where
    /// VariationBass moves to B2.
    /// </summary>
    private const string VariationChords = "G6 | G6 | Am7 | D7 | G6 | C6 | F#m7b5 B7 | Em";
    private static readonly Part Variation = new(
        Marimba,
        """
        E4 . B4 D5 - B4 - A4  |  B4 - - . . . G4 B4  |  C5 . A4 E5 - D5 - C5  |  A4 - - . . . A4 C5
        | D5 - - B4 - - G4 -  |  E5 - - C5 - - A4 -  |  C5 - A4 F#4 B4 - D#5 -  |  E5 - . . B4 . E4 .
        """
    );
    private static readonly Part VariationBass = new(
        BassGuitar,
        """
        G2 - - D2 - - G2 -  |  B2 - - G2 - - D2 -  |  A2 - - E2 - - A2 -  |  D2 - - A2 - - C3 -
        | B2 - - G2 - - D2 -  |  C2 - - G2 - - A2 -  |  F#2 - - C3 B2 - F#2 D#2  |  E2 - - B2 E2 - . .
        """
    );

    /// <summary>
    /// The sections add up to 1 + 4 + 6 * 8 = 53 bars, or 212 beats, about 91 seconds at this
    /// tempo. The first section has no parts to play its chord, but needs one to get its length of
    /// one bar.
    /// </summary>
    public static Score Score { get; } =
        new(
            BeatsPerMinute: 140,
            Swing: 0.5f,
            [
                new("G", [Entry], 1.4f),
                // Introduction
                new(
                    "G6 | G6 | Am7 | D7",
                    Drums[..4],
                    0.85f,
                    new Part(BassGuitar, "G2 - - D2 - - G2 - | B2 - - G2 - - D2 - | A2 - - E2 - - A2 - | D2 - - A2 - F#2 E2 D2"),
                    OrganChords
                ),
                // Theme
                new(
                    "G6 | G6 | Am7 | D7 | Bm7 | Em7 | Am7 D7 | G6",
                    Drums,
                    0.9f,
                    new Part(
                        Marimba,
                        """
                        E4 . B4 D5 - B4 - A4  |  G4 - - . . . D4 G4  |  A4 . C5 E5 - C5 - B4  |  A4 - - . . . F#4 A4
                        | B4 . D5 F#5 - D5 - B4  |  E5 - - - B4 - G4 -  |  C5 . B4 A4 - F#4 - -  |  G4 - - . D4 . G4 .
                        """
                    ),
                    new Part(
                        BassGuitar,
                        """
                        G2 - - D2 - - G2 -  |  B2 - - G2 - - D2 -  |  A2 - - E2 - - A2 -  |  D2 - - A2 - - F#2 -
                        | B2 - - F#2 - - B2 -  |  E2 - - B2 - - G2 -  |  A2 - - C3 D3 - A2 F#2  |  G2 - - D2 - - G2 -
                        """
                    ),
                    OrganChords
                ),
                // Answer in E minor
                new(
                    AnswerChords,
                    AnswerDrums,
                    1,
                    AnswerMelody,
                    new Part(
                        Marimba,
                        ". | . . . . C#5 . E5 G5 | . | . . . . . C#5 E5 G5 | . | . . . . F#5 . D5 B4 | . | . . . . D5 . F#5 .",
                        0.7f
                    ),
                    AnswerBass,
                    new Part(Organ, "x - . . x . x .")
                ),
                // Theme, ending in minor
                new(
                    VariationChords,
                    Drums,
                    1,
                    Variation,
                    new Part(
                        Trumpet,
                        """
                        .  |  . . . . D4 - G4 -  |  A4 - - - - - - -  |  F#4 - - - - - - .
                        | G4 - - - - - - -  |  A4 - - - - - - -  |  A4 - - - F#4 - - -  |  G4 - - - - - . .
                        """,
                        0.7f
                    ),
                    VariationBass,
                    OrganChords
                ),
                // Quiet middle part: the bass leads.
                new(
                    "Em7 | Em7 | Am7 | Am7 | Em7 | Em7 | C6 | D7",
                    [Congas, Congas, Congas, Congas, Congas, Congas, Congas, Roll],
                    0.75f,
                    new Part(
                        BassGuitar,
                        """
                        E2 . B2 D3 - B2 - A2  |  G2 - - - . . E2 G2  |  A2 . E3 G3 - E3 - C3  |  A2 - - - . . G2 F#2
                        | E2 . B2 D3 - B2 - A2  |  B2 - - - . . G2 E2  |  C2 . E2 G2 - A2 - G2  |  D2 - F#2 - A2 - F#2 D2
                        """,
                        1.1f
                    ),
                    new Part(
                        Marimba,
                        """
                        .  |  . . . . B4 . G4 .  |  .  |  . . . . C5 . A4 .
                        | .  |  . . . . B4 . E5 .  |  .  |  . . . . A4 . D5 .
                        """
                    ),
                    new Part(Organ, "x - - - - - - -", 0.6f)
                ),
                // Answer with brass
                new(
                    AnswerChords,
                    AnswerDrums,
                    1.05f,
                    AnswerMelody,
                    new Part(
                        Marimba,
                        """
                        G4 . E4 G4 . E4 B4 .  |  G4 . E4 G4 . E4 C#5 .  |  G4 . E4 G4 . E4 B4 .  |  G4 . E4 G4 . E4 C#5 .
                        | G4 . E4 G4 . E4 A4 .  |  F#4 . D4 F#4 . D4 A4 .  |  E4 . C4 E4 . C4 G4 .  |  F#4 . D4 F#4 . A4 D5 .
                        """,
                        0.7f
                    ),
                    AnswerBass,
                    new Part(Brass, ". . . x . . x .", 0.9f)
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
                        B3 . G4 B4 - G4 - D4  |  D5 - - - - - - .  |  E4 . E4 C5 - A4 - A4  |  F#4 - - - - - - .
                        | B4 - - G4 - - D4 -  |  C5 - - A4 - - E4 -  |  A4 - - - F#4 - - -  |  G4 - - - - . . .
                        """,
                        0.8f
                    ),
                    VariationBass,
                    new Part(Brass, ". x . . x . x .", 0.9f)
                ),
            ]
        );
}
