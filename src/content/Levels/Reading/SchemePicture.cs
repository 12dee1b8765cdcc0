/*
 * Reads the pictures of schemes out of the tables in a file. The public Read takes the road type
 * from the title and hands each table column to the private Read, which checks the heading and
 * gathers the cells. The public one is an iterator, so nothing is parsed and no fault is recorded
 * until the caller enumerates it.
 */
using System.Text.RegularExpressions;
using Talvo.Content.Balance;
using Talvo.Definitions;

namespace Talvo.Content.Levels;

/// <summary>A scheme as a text grid: one character per lane and line, in the order in which the runner reaches the lines.</summary>
internal sealed partial record SchemePicture(RoadType RoadType, string Name, int Difficulty, bool IsRewarding, string[] Lines, string Place)
{
    public const float LineLength = 2.5f;
    public const char Free = '.';
    public const char Coins = 'o';
    public const char CoinsInTheAir = '^';

    private const int Lanes = 3;

    /// <summary>Parses every scheme in a file; each table column is one scheme.</summary>
    public static IEnumerable<SchemePicture> Read(TableFile file, FaultList faults)
    {
        if (!Enum.TryParse<RoadType>(file.Title.Split(", ")[^1], out var roadType))
        {
            faults.Add(file.Place(1), "the title must end with a road type, as in '# Streets, StraightNormal3Lanes'");
            yield break;
        }
        foreach (var (headings, rows) in file.Tables())
        {
            // Tables show the farthest line at the top, so reversing puts the nearest first. The
            // last entry is then the table's top row, from which the heading's place is counted
            // back.
            var lines = rows.Reverse().ToArray();
            for (var column = 0; column < headings.Length; column++)
                if (Read(roadType, headings[column], file.Place(lines[^1].Line - 2), lines, column, file, faults) is { } picture)
                    yield return picture;
        }
    }

    private static SchemePicture? Read(
        RoadType roadType,
        string heading,
        string place,
        (int Line, string[] Cells)[] lines,
        int column,
        TableFile file,
        FaultList faults
    )
    {
        if (Heading().Match(heading) is not { Success: true } title)
        {
            faults.Add(place, $"'{heading}' should be a name and a difficulty from 1 to 10, as in 'Two hurdles 3'");
            return null;
        }
        var picture = new string[lines.Length];
        for (var i = 0; i < lines.Length; i++)
        {
            var cell = lines[i].Cells.ElementAtOrDefault(column)?.Replace(" ", "") ?? "";
            if (cell.Length is not (0 or Lanes))
                faults.Add(file.Place(lines[i].Line), $"'{cell}' should have a letter for each of {Lanes} lanes, or none");
            // An empty or missing cell is a free line. One of the wrong length is reported and
            // also becomes free, so each line has exactly 3 letters and can be indexed by lane.
            picture[i] = cell.Length == Lanes ? cell : new(Free, Lanes);
        }
        return new(
            roadType,
            title.Groups["name"].Value,
            int.Parse(title.Groups["difficulty"].Value),
            title.Groups["reward"].Success,
            picture,
            place
        );
    }

    /// <summary>
    /// The name cannot contain digits: 'Two hurdles 3' gives 'Two hurdles' and 3, while a
    /// difficulty of 0 or 11 does not match.
    /// </summary>
    [GeneratedRegex(@"^(?<name>\D+) (?<difficulty>[1-9]|10)(?<reward> reward)?$")]
    private static partial Regex Heading();
}
