using System.Text.RegularExpressions;
using Talvo.Content.Balance;
using Talvo.Definitions;

namespace Talvo.Content.Levels;

/// <summary>A scheme as a text grid: one character per lane and line, in the order in which the runner reaches the lines.</summary>
internal sealed partial record SchemeGrid(RoadType RoadType, string Name, int Difficulty, bool IsRewarding, string[] Lines, string Location)
{
    public const float LineLength = 2.5f;
    public const char Free = '.';

    /// <summary>A cell that contains only coins. It is written as 'o', because lower-case symbols mark cells with coins.</summary>
    public const char Coins = 'O';

    public const char CoinsInTheAir = '^';
    public const char CoinTrail = '$';

    private const int Lanes = 3;

    /// <summary>The feature that the campaign introduces last among the scheme's lane objects.</summary>
    public SchemeFeature Feature { get; init; }

    /// <summary>Parses every scheme in a file; each table column is one scheme for each of the road types in the title.</summary>
    public static IEnumerable<SchemeGrid> Read(TableFile file, ErrorList errors)
    {
        foreach (var typeName in file.Title.Split(", ")[^1].Split(" and "))
        {
            if (!Enum.TryParse<RoadType>(typeName, out var roadType))
            {
                errors.Add(file.Location(1), "the title must end with a road type, as in '# Streets, StraightNormal3Lanes'");
                yield break;
            }
            foreach (var (headings, rows) in file.Tables())
            {
                var lines = rows.Reverse().ToArray();
                for (var column = 0; column < headings.Length; column++)
                    if (Read(roadType, headings[column], file.Location(lines[^1].Line - 2), lines, column, file, errors) is { } grid)
                        yield return grid;
            }
        }
    }

    private static SchemeGrid? Read(
        RoadType roadType,
        string heading,
        string location,
        (int Line, string[] Cells)[] lines,
        int column,
        TableFile file,
        ErrorList errors
    )
    {
        if (Heading().Match(heading) is not { Success: true } title)
        {
            errors.Add(location, $"'{heading}' should be a name and a difficulty from 1 to 10, as in 'Two hurdles 3'");
            return null;
        }
        var grid = new string[lines.Length];
        for (var i = 0; i < lines.Length; i++)
        {
            var cell = lines[i].Cells.ElementAtOrDefault(column)?.Replace(" ", "") ?? "";
            if (cell.Length is not (0 or Lanes))
                errors.Add(file.Location(lines[i].Line), $"'{cell}' should have one character for each of {Lanes} lanes, or none");
            grid[i] = cell.Length == Lanes ? cell : new(Free, Lanes);
        }
        return new(
            roadType,
            title.Groups["name"].Value,
            int.Parse(title.Groups["difficulty"].Value),
            title.Groups["reward"].Success,
            grid,
            location
        );
    }

    [GeneratedRegex(@"^(?<name>\D+) (?<difficulty>[1-9]|10)(?<reward> reward)?$")]
    private static partial Regex Heading();
}
