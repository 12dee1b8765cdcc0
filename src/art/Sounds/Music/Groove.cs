namespace Talvo.Art.Sounds.Music;

/// <summary>A drum pattern of one bar: "x" is a hit, "X" an accented hit, and "o" a soft hit.</summary>
internal sealed record Groove(params (Drum Drum, string Strokes)[] Lines)
{
    /// <summary>Returns the drums of eight bars, which start with a crash cymbal and have fills in the fourth and the last bar.</summary>
    public static Groove[] MakePhrase(Groove beat, Groove shortFill, Groove fill)
    {
        var start = new Groove([.. beat.Lines, (Drum.Crash, "x . . .")]);
        return [start, beat, beat, shortFill, beat, beat, beat, fill];
    }
}
