namespace Talvo.Art.Sounds.Music;

/// <summary>A piece of music that repeats after its last section. All lines are written in <see cref="Notation"/>.</summary>
/// <param name="Swing">Where the off-beat eighth falls, as a fraction of the beat; 0.5 is straight.</param>
internal sealed record Score(float BeatsPerMinute, float Swing, Section[] Sections);

/// <param name="Chords">They also set the length of the section.</param>
/// <param name="Drums">The patterns of consecutive bars, repeated until the section ends.</param>
/// <param name="Dynamics">A factor for the volume of all instruments and drums.</param>
internal sealed record Section(string Chords, Groove[] Drums, float Dynamics, params Part[] Parts)
{
    public float Beats => Notation.Parse(Chords)[^1].End;
}

/// <param name="Line">Notes, or one bar of strokes "x" on which the instrument plays the chords.</param>
internal sealed record Part(Instrument Instrument, string Line, float Volume = 1)
{
    public bool PlaysChords => Line.Contains('x');
}

/// <summary>One bar of drums: "x" is a stroke, "X" an accent, "o" a soft stroke.</summary>
internal sealed record Groove(params (Drum Drum, string Strokes)[] Lines);
