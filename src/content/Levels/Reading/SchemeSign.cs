using System.Globalization;
using Talvo.Content.Balance;

namespace Talvo.Content.Levels;

/// <summary>What a letter in the pictures of the lanes stands for. All are listed in the README beside the pictures.</summary>
/// <param name="LaneObject">The name of its template.</param>
/// <param name="At">Where its origin lies, in metres from the near end of its line.</param>
/// <param name="Lines">How many lines it takes up.</param>
/// <param name="Speed">How fast it drives along the lane; below 0 towards the runner.</param>
internal sealed record SchemeSign(string LaneObject, float At, int Lines, float Speed)
{
    public static IReadOnlyDictionary<char, SchemeSign> Read(TableFile file) =>
        file.Tables()
            .SelectMany(table => table.Rows)
            .ToDictionary(
                row => row.Cells[0][0],
                row => new SchemeSign(row.Cells[1], Number(row.Cells[2]), (int)Number(row.Cells[3]), Number(row.Cells[4]))
            );

    private static float Number(string cell) => cell == "" ? 0 : float.Parse(cell, CultureInfo.InvariantCulture);
}
