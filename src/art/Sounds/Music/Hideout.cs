/*
 * Holds the score of a swinging piece as static data, which Band.Play renders section by section.
 * The theme's chords, melody and bass are fields shared by two sections, while parts heard once
 * stand inside Score. In the strings, "|" separates bars, "." is silence and "-" prolongs the
 * previous note. Fields initialize in textual order, so Score must come after everything it uses.
 */
using static Talvo.Art.Sounds.Music.Drum;
using static Talvo.Art.Sounds.Music.Instrument;

namespace Talvo.Art.Sounds.Music;

/// <summary>
/// Music for the menus: a relaxed swing in E minor. Its first bar has only drums, because the run music overlaps with it.
/// </summary>
internal static class Hideout
{
    /// <summary>
    /// Close to Brushes, but with accented snaps and an off-beat shaker, since it carries the first
    /// bar alone.
    /// </summary>
    private static readonly Groove Snaps = new(
        (Snap, ". X . X"),
        (Brush, "x o X o x o X x"),
        (Ride, "x . x x x . x x"),
        (Kick, "X o x o"),
        (Shaker, ". x . x . x . x")
    );
    private static readonly Groove Brushes = new(
        (Snap, ". x . x"),
        (Brush, "x o X o x o X o"),
        (Ride, "x . x x x . x x"),
        (Kick, "X o x o")
    );
    /// <summary>
    /// Closes groups of four bars: the ride stops after the fifth eighth, and the side stick takes
    /// the last three, ending in an accent.
    /// </summary>
    private static readonly Groove BrushFill = new(
        (Brush, "x o X o x x X X"),
        (Ride, "x . x x x . . ."),
        (SideStick, ". . . . . x x X"),
        (Kick, "X o x o")
    );
    /// <summary>
    /// Without snaps, the side stick on beat 4 marks the bar in the middle part.
    /// </summary>
    private static readonly Groove Cymbals = new((Ride, "x . x x x . x x"), (SideStick, ". . . x"), (Brush, ". x . x"), (Kick, "X . x ."));
    /// <summary>
    /// The toms take eighths 5, 7 and 8, falling from high to low on the last one.
    /// </summary>
    private static readonly Groove CymbalFill = new(
        (Ride, "x . x ."),
        (LowTom, ". . . . . . . x"),
        (HighTom, ". . . . x . x ."),
        (Kick, "x . . .")
    );
    /// <summary>
    /// The kick sounds on beat 1 only, which leaves just the snaps on 2 and 4 under bass and
    /// vibraphone.
    /// </summary>
    private static readonly Groove Stop = new((Snap, ". x . x"), (Kick, "x . . ."));

    /// <summary>
    /// Ending on Em instead of Em7 changes one note of the piano: the voicing is G3 B3 D4 for Em7
    /// and G3 B3 E4 for Em.
    /// </summary>
    private const string ThemeChords = "Em7 | Em7 | Am7 | B7 | Em7 | Am7 | F#m7b5 B7 | Em";
    /// <summary>
    /// Band repeats these four grooves over eight bars, so BrushFill sounds in bars 4 and 8.
    /// </summary>
    private static readonly Groove[] ThemeDrums = [Brushes, Brushes, Brushes, BrushFill];
    /// <summary>
    /// The strokes fall on beats 1.5 and 3, counted from zero, so in bar 7 of the theme one takes
    /// F#m7b5 and the other B7. Swing moves the first to 1.64.
    /// </summary>
    private static readonly Part PianoChords = new(ElectricPiano, ". . . x . . x -");
    private static readonly Part Theme = new(
        Vibraphone,
        """
        E4 . B4 D5 - B4 - A4  |  B4 - - - . . G4 A4  |  A4 . E5 G5 - E5 - C5  |  B4 - - - . F#4 A4 B4
        | G4 . B4 D5 - B4 - A4  |  C5 - - A4 - - G4 E4  |  F#4 . A4 C5 B4 - D#5 -  |  E5 - - . B4 . E4 .
        """
    );
    /// <summary>
    /// Four symbols make quarter notes. The last bar has eight, so each note needs its "-" to stay
    /// a quarter long; beat 4 is silent.
    /// </summary>
    private static readonly Part ThemeBass = new(
        DoubleBass,
        """
        E2 G2 B2 D3  |  E3 D3 B2 G2  |  A2 C3 E3 C3  |  B2 A2 F#2 D#2
        | E2 G2 B2 D3  |  C3 B2 A2 G2  |  F#2 E2 D#2 B1  |  E2 - B2 - E2 - . .
        """
    );

    /// <summary>
    /// With a swing of 0.64, the two eighths of a beat last 0.37 s and 0.21 s. A note line must not
    /// have more bars than its section's chords, because Band does not cut it. A bar may open with
    /// "-": in the middle part the trumpet holds E5 across the bar line over B7sus and falls to D#5
    /// with B7.
    /// </summary>
    public static Score Score { get; } =
        new(
            BeatsPerMinute: 104,
            Swing: 0.64f,
            [
                // Introduction
                new(
                    "Em | Em | Em | B7",
                    [Snaps, Snaps, Snaps, BrushFill],
                    1.15f,
                    new Part(Vibraphone, ". | . | . . . . E5 . D5 B4 | . . . . F#4 A4 B4 D#5", 0.8f),
                    new Part(DoubleBass, ". | E2 - B2 - - E2 D3 B2 | E2 - B2 - - D3 B2 A2 | B2 A2 F#2 D#2")
                ),
                // Theme
                new(ThemeChords, ThemeDrums, 0.9f, Theme, ThemeBass, PianoChords),
                // Middle part
                new(
                    "G6 | Em7 | Am7 | D7 | Bm7 | Em7 | C6 Am7 | B7sus B7",
                    [Cymbals, Cymbals, Cymbals, CymbalFill],
                    0.8f,
                    new Part(
                        Trumpet,
                        """
                        E4 - - - B4 - - -  |  D5 - - - B4 - A4 -  |  G4 - - - C5 - - -  |  A4 - - - - - F#4 -
                        | F#4 - - - D5 - - -  |  E5 - - - D5 - B4 -  |  C5 - - - E5 - - -  |  - - - - D#5 - - .
                        """
                    ),
                    new Part(DoubleBass, "G2 D2 | E2 B1 | A2 E2 | D2 A2 | B2 F#2 | E2 B2 | C3 A2 | B2 - F#2 B1"),
                    new Part(ElectricPiano, "x - - x - - x -", 0.9f)
                ),
                // Theme, varied
                new(
                    "Em7 | G6 | C6 | B7 | Em7 | A7 | F#m7b5 B7 | Em",
                    ThemeDrums,
                    1,
                    new Part(
                        Vibraphone,
                        """
                        E4 . B4 D5 - B4 - A4  |  G4 - - - . . B4 D5  |  E5 . D5 C5 - A4 - G4  |  F#4 - - - . . A4 B4
                        | E5 . D5 B4 - D5 - E5  |  C#5 - - - A4 - C#5 -  |  C5 - A4 F#4 B4 - D#5 -  |  E5 - - . B4 . E4 .
                        """
                    ),
                    new Part(
                        Trumpet,
                        """
                        .  |  . . . . D4 - - -  |  G4 - - - E4 - - -  |  D#4 - - - - - . .
                        | .  |  . . . . E4 - G4 -  |  A4 - - - F#4 - - -  |  G4 - - . . . . .
                        """,
                        0.7f
                    ),
                    new Part(
                        DoubleBass,
                        """
                        E2 G2 B2 E3  |  D3 B2 G2 D3  |  C3 G2 E2 C2  |  B1 D#2 F#2 A2
                        | G2 F#2 E2 G2  |  A2 C#3 E3 G2  |  F#2 E2 D#2 B1  |  E2 B2 E3 .
                        """
                    ),
                    PianoChords
                ),
                // Break: bass and vibraphone take turns.
                new(
                    "Em | Em | Am | B7",
                    [Stop, Stop, Stop, BrushFill],
                    0.85f,
                    new Part(DoubleBass, "E2 . B2 D3 - B2 - A2 | B2 - - - . . . . | A2 . E3 G3 - E3 - C3 | B2 - A2 - F#2 - D#2 -", 1.1f),
                    new Part(Vibraphone, ". | . . . . E5 . D5 B4 | . | . . . . A4 . B4 D#5")
                ),
                // Theme with all instruments
                new(
                    ThemeChords,
                    ThemeDrums,
                    1,
                    Theme,
                    new Part(
                        Trumpet,
                        """
                        G4 - - - - - - -  |  . . . . G4 - E4 -  |  E4 - - - - - - -  |  D#4 - - - F#4 - - -
                        | E4 - - - G4 - - -  |  E4 - - - - - - -  |  A4 - - - F#4 - - -  |  G4 - - . . . . .
                        """,
                        0.8f
                    ),
                    ThemeBass,
                    PianoChords
                ),
            ]
        );
}
