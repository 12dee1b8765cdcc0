using System.Globalization;
using Talvo.Content.Balance;

namespace Talvo.Content.Levels;

/// <summary>The meaning of a character in a scheme grid. The README beside the schemes lists them all.</summary>
/// <param name="LaneObject">Template name.</param>
/// <param name="At">Offset of the origin from the near end of its line, in metres.</param>
/// <param name="Lines">Number of lines that the object occupies.</param>
/// <param name="Speed">Speed along the lane; negative is towards the runner.</param>
/// <param name="StartMovingDistance">Distance to the runner at which a moving object sets off.</param>
/// <param name="Follows">The symbols of which one must directly precede this one and becomes its parent; empty for any position.</param>
internal sealed record SchemeSymbol(
    string LaneObject,
    float At,
    int Lines,
    float Speed,
    float StartMovingDistance,
    string Follows,
    SchemeFeature Feature
)
{
    public static IReadOnlyDictionary<char, SchemeSymbol> Read(TableFile file) =>
        file.Tables().SelectMany(table => table.Rows).ToDictionary(row => row.Cells[0][0], row => Parse(row.Cells));

    private static SchemeSymbol Parse(string[] cells) =>
        new(
            LaneObject: cells[1],
            At: Number(cells[2]),
            Lines: (int)Number(cells[3]),
            Speed: Number(cells[4]),
            StartMovingDistance: Number(cells[5]),
            Follows: cells[6],
            Feature: cells[7] == "" ? SchemeFeature.Basics : Enum.Parse<SchemeFeature>(cells[7])
        );

    private static float Number(string cell) => cell == "" ? 0 : float.Parse(cell, CultureInfo.InvariantCulture);
}
