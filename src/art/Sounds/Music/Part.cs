namespace Talvo.Art.Sounds.Music;

/// <param name="Line">Notes, or one bar of strokes "x" on which the instrument plays the chords.</param>
internal sealed record Part(Instrument Instrument, string Line, float Volume = 1)
{
    public bool PlaysChords => Line.Contains('x');
}
