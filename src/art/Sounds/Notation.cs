namespace Talvo.Art.Sounds;

/// <summary>Parses melodies: "A4 - C#5" is a note, a rest and a note. The caller decides their durations.</summary>
internal static class Notation
{
    /// <summary>Returns semitones from A4; null is a rest.</summary>
    public static int?[] Parse(string notes) =>
        [.. notes.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Select(note => note == "-" ? null : (int?)KeyOf(note))];

    private static int KeyOf(string note)
    {
        var key = "C D EF G A B".IndexOf(note[0]);
        var shift = note[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        return key + shift + 12 * (note[^1] - '4') - 9;
    }
}
