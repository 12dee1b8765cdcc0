namespace Talvo.Art.Sounds.Music;

internal static class Chord
{
    private static readonly Dictionary<string, int[]> Qualities = new()
    {
        [""] = [0, 4, 7],
        ["6"] = [0, 4, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["7sus"] = [0, 5, 7, 10],
        ["m"] = [0, 3, 7],
        ["m6"] = [0, 3, 7, 9],
        ["m7"] = [0, 3, 7, 10],
        ["m7b5"] = [0, 3, 6, 10],
        ["mM9"] = [0, 3, 7, 11, 14],
    };

    /// <summary>Returns the tones of a chord such as "F#m7b5" in semitones above C, root first.</summary>
    public static int[] TonesOf(string name)
    {
        var root = name[..(name.Length > 1 && name[1] == '#' ? 2 : 1)];
        return Array.ConvertAll(Qualities[name[root.Length..]], tone => (Notation.PitchClassOf(root) + tone) % 12);
    }

    /// <summary>
    /// Returns the notes of a chord in semitones from A4. All lie within the octave above the given note, so that successive chords stay
    /// close together. Only the last three notes are played, because the bass plays the root.
    /// </summary>
    public static IEnumerable<int> VoicingOf(string name, string lowest) =>
        TonesOf(name)[^3..].Select(tone => Notation.KeyOf(lowest) + (tone - Notation.PitchClassOf(lowest[..^1]) + 12) % 12);
}
