namespace Talvo.Art.Sounds.Music;

/// <param name="Line">Either a melody, or a rhythm of one bar in which the instrument plays the chords: "x" is a chord.</param>
internal sealed record Part(Instrument Instrument, string Line, float Volume = 1)
{
    public bool PlaysChords => Line.Contains('x');
}
