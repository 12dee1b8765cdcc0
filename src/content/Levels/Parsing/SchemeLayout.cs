using Talvo.Content.Balance;
using Talvo.Content.Environments;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Levels;

/// <summary>Converts a scheme grid into lane object placements.</summary>
internal static class SchemeLayout
{
    private const float CoinSpacing = 1.5f;

    /// <summary>Coins form an arc above a hurdle to hint at the jump.</summary>
    private const float CoinArcHeight = 1.3f;
    private const float CoinArcReach = 4;

    /// <summary>A flying runner's feet are at 6 m.</summary>
    private const float FlightHeight = 6.2f;

    /// <param name="dangers">Dangers of the road that the scheme is placed on.</param>
    public static List<SchemePlacement> Build(
        SchemeGrid grid,
        IReadOnlyDictionary<char, SchemeSymbol> legend,
        IReadOnlyDictionary<string, LaneObjectShape> shapes,
        RoadDanger[] dangers,
        ErrorList errors
    )
    {
        var placements = new List<SchemePlacement>();
        for (var lane = -1; lane <= 1; lane++)
        for (var line = 0; line < grid.Lines.Length; line++)
        {
            var symbol = char.ToUpperInvariant(grid.Lines[line][lane + 1]);
            if (symbol is SchemeGrid.Free or SchemeGrid.CoinsInTheAir or 'O')
                continue;
            if (!legend.TryGetValue(symbol, out var entry))
            {
                errors.Add(grid.Location, $"'{grid.Name}' has the symbol '{symbol}', which the README does not list");
                continue;
            }
            placements.Add(new(entry.LaneObject, lane, line * SchemeGrid.LineLength + entry.At, Speed: entry.Speed));
            for (var further = 1; further < entry.Lines; further++)
                if (char.ToUpperInvariant(grid.Lines.ElementAtOrDefault(++line)?[lane + 1] ?? SchemeGrid.Free) != symbol)
                    errors.Add(grid.Location, $"'{grid.Name}' needs {entry.Lines} lines for each '{symbol}'");
        }
        AddCoins(grid, placements, new LaneCourse(placements, shapes, dangers));
        return placements;
    }

    private static void AddCoins(SchemeGrid grid, List<SchemePlacement> placements, LaneCourse course)
    {
        var length = grid.Lines.Length * SchemeGrid.LineLength;
        for (var distance = CoinSpacing / 2; distance < length; distance += CoinSpacing)
        for (var lane = -1; lane <= 1; lane++)
        {
            var symbol = grid.Lines[(int)(distance / SchemeGrid.LineLength)][lane + 1];
            if (symbol == SchemeGrid.CoinsInTheAir)
                placements.Add(new("LO_Coin", lane, distance, FlightHeight));
            else if (char.IsLower(symbol))
                placements.Add(new("LO_Coin", lane, distance, course.GroundAt(lane, distance) + RiseAt(course, lane, distance)));
        }
    }

    private static float RiseAt(LaneCourse course, int lane, float distance)
    {
        var rise = 0f;
        foreach (var obstacle in course.ObstaclesOn(lane))
            if (obstacle.Kind is ObstacleObjectType.Jump or ObstacleObjectType.JumpOrSlideUnder)
            {
                var away = MathF.Abs(distance - (obstacle.From + obstacle.To) / 2) / CoinArcReach;
                rise = MathF.Max(rise, away < 1 ? CoinArcHeight * MathF.Cos(away * MathF.PI / 2) : 0);
            }
        return rise;
    }
}
