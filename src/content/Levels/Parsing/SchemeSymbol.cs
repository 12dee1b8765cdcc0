using System.Globalization;
using Talvo.Content.Balance;

namespace Talvo.Content.Levels;

/// <summary>The meaning of a character in a scheme grid. The README beside the schemes lists them all.</summary>
/// <param name="LaneObject">Template name.</param>
/// <param name="At">Offset of the origin from the near end of its line, in metres.</param>
/// <param name="Lines">Number of lines that the object occupies.</param>
/// <param name="Speed">Speed along the lane; negative is towards the runner.</param>
internal sealed record SchemeSymbol(string LaneObject, float At, int Lines, float Speed)
{
    public static IReadOnlyDictionary<char, SchemeSymbol> Read(TableFile file) =>
        file.Tables()
            .SelectMany(table => table.Rows)
            .ToDictionary(
                row => row.Cells[0][0],
                row => new SchemeSymbol(row.Cells[1], Number(row.Cells[2]), (int)Number(row.Cells[3]), Number(row.Cells[4]))
            );

    private static float Number(string cell) => cell == "" ? 0 : float.Parse(cell, CultureInfo.InvariantCulture);
}
