/*
 * Turns a scheme grid into the list of placements that SchemeText writes out. Build has AddObjects
 * place the objects lane by lane, near lines first. AddCoins runs only after that, because a
 * coin's height depends on the LaneCourse made from the finished objects. Parents are indexes into
 * the shared list, so entries may be appended but not reordered or removed. Problems in a grid go
 * to the ErrorList without stopping the layout, so the caller must check that list before using
 * the result.
 */
using Talvo.Content.Balance;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Gadgets;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Levels;

/// <summary>Converts a scheme grid into lane object placements.</summary>
internal static class SchemeLayout
{
    private const string Coin = "LO_Coin";
    private const float CoinSpacing = 1.5f;

    /// <summary>Coins form an arc above a hurdle to hint at the jump.</summary>
    private const float CoinArcHeight = 1.3f;
    private const float CoinArcReach = 4;

    /// <summary>The flight from a springboard, for an agent of medium speed.</summary>
    private const float LeapHeight = 4.25f;
    private const float LeapLength = 25.5f;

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
            AddObjects(grid, lane, legend, placements, errors);
        AddCoins(grid, placements, new LaneCourse(placements, shapes, dangers), errors);
        return placements;
    }

    private static void AddObjects(
        SchemeGrid grid,
        int lane,
        IReadOnlyDictionary<char, SchemeSymbol> legend,
        List<SchemePlacement> placements,
        ErrorList errors
    )
    {
        for (var line = 0; line < grid.Lines.Length; line++)
        {
            var symbol = SymbolAt(line);
            if (symbol is SchemeGrid.Free or SchemeGrid.CoinsInTheAir or SchemeGrid.CoinTrail or SchemeGrid.Coins)
                continue;
            if (!legend.TryGetValue(symbol, out var entry))
            {
                errors.Add(grid.Location, $"'{grid.Name}' has the symbol '{symbol}', which the README does not list");
                continue;
            }
            var isChild = entry.Follows != "";
            if (isChild && !entry.Follows.Contains(SymbolAt(line - 1)))
                errors.Add(grid.Location, $"'{grid.Name}' needs one of '{entry.Follows}' directly before each '{symbol}'");
            // The parent index is read before this entry is added, so it points to the object
            // placed last, which the check above requires to be directly before this one.
            placements.Add(
                new(entry.LaneObject, lane, line * SchemeGrid.LineLength + entry.At)
                {
                    Speed = entry.Speed,
                    StartMovingDistance = entry.StartMovingDistance,
                    Parent = isChild ? placements.Count - 1 : null,
                }
            );
            for (var further = 1; further < entry.Lines; further++)
                if (SymbolAt(++line) != symbol)
                    errors.Add(grid.Location, $"'{grid.Name}' needs {entry.Lines} lines for each '{symbol}'");
        }

        // Upper case makes a cell with coins name the same object as one without. Lines outside
        // the grid, such as the one before the first, read as free.
        char SymbolAt(int line) => char.ToUpperInvariant(grid.Lines.ElementAtOrDefault(line)?[lane + 1] ?? SchemeGrid.Free);
    }

    private static void AddCoins(SchemeGrid grid, List<SchemePlacement> placements, LaneCourse course, ErrorList errors)
    {
        var length = grid.Lines.Length * SchemeGrid.LineLength;
        for (var distance = CoinSpacing / 2; distance < length; distance += CoinSpacing)
        for (var lane = -1; lane <= 1; lane++)
        {
            // Coins lie at 0.75, 2.25, 3.75 m and so on, so a line of 2.5 m gets one or two.
            var symbol = grid.Lines[(int)(distance / SchemeGrid.LineLength)][lane + 1];
            SchemePlacement coin = new(Coin, lane, distance, course.GroundAt(lane, distance) + RiseAt(course, lane, distance));
            if (symbol == SchemeGrid.CoinsInTheAir)
                placements.Add(coin with { Height = FlightPresets.CoinHeight });
            else if (char.IsLower(symbol))
                placements.Add(coin);
            else if (symbol == SchemeGrid.CoinTrail)
            {
                // Earlier coins in this lane are all nearer than this one, so the goal can only be
                // an object.
                var goal = placements.FindIndex(other => other.Lane == coin.Lane && other.Distance > coin.Distance);
                if (goal < 0)
                    errors.Add(grid.Location, $"'{grid.Name}' has a trail of '{symbol}' that leads to nothing");
                placements.Add(coin with { Parent = goal });
            }
        }
    }

    private static float RiseAt(LaneCourse course, int lane, float distance)
    {
        var rise = 0f;
        foreach (var obstacle in course.ObstaclesOn(lane))
            if (obstacle.Kind is ObstacleObjectType.Jump or ObstacleObjectType.JumpOrSlideUnder)
            {
                var away = MathF.Abs(distance - (obstacle.From + obstacle.To) / 2) / CoinArcReach;
                // At 2 m from the hurdle's middle, away is 0.5 and the rise is 1.3 * cos 45°,
                // about 0.92 m.
                rise = MathF.Max(rise, away < 1 ? CoinArcHeight * MathF.Cos(away * MathF.PI / 2) : 0);
            }
            else if (obstacle.Kind is ObstacleObjectType.SpringBoard)
            {
                var progress = (distance - obstacle.From) / LeapLength;
                // A parabola that is 0 at both ends and 4.25 m high halfway, at 12.75 m. Outside
                // the flight it is negative, so the maximum discards it.
                rise = MathF.Max(rise, LeapHeight * 4 * progress * (1 - progress));
            }
        return rise;
    }
}
