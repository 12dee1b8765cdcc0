namespace Talvo.Art.Sounds.Music;

/// <summary>
/// Parses melodies, chord progressions and rhythms. "|" separates bars, and all symbols of a bar have the same length. "-" prolongs the
/// previous symbol, "." is a rest, and any other symbol is a note such as "C#4", a chord such as "Am7" or a hit such as "x".
/// </summary>
internal static class Notation
{
    public const int BeatsInBar = 4;

    public static List<Event> Parse(string line)
    {
        var events = new List<Event>();
        var bars = line.Split('|');
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var symbols = bars[bar].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            var length = (float)BeatsInBar / symbols.Length;
            for (var i = 0; i < symbols.Length; i++)
                if (symbols[i] == "-")
                    events[^1] = events[^1] with { Length = events[^1].Length + length };
                else if (symbols[i] != ".")
                    events.Add(new(bar * BeatsInBar + i * length, length, symbols[i]));
        }
        return events;
    }

    /// <summary>Returns the distance of a note from A4 in semitones.</summary>
    public static int KeyOf(string note) => PitchClassOf(note[..^1]) + 12 * (note[^1] - '4') - 9;

    /// <summary>Returns the distance of a note or chord root from the C below it in semitones.</summary>
    public static int PitchClassOf(string name) => "C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : 0);

    /// <summary>Times are in beats.</summary>
    public readonly record struct Event(float Start, float Length, string Symbol)
    {
        public float End => Start + Length;
    }
}
