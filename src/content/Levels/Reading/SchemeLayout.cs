/*
 * Lays out a picture's lane objects and then its coins in one list. Lay goes through each lane
 * from its near end and places an object for each sign it finds. AddCoins must come afterwards,
 * because LaneCourse and RiseAt derive a coin's height from the finished objects. Unknown signs
 * and incomplete objects are recorded as faults without stopping, so the caller has to check the
 * faults before using the result.
 */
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
    public static List<SchemeThing> Lay(
        SchemePicture picture,
        IReadOnlyDictionary<char, SchemeSign> signs,
        IReadOnlyDictionary<string, LaneObjectShape> shapes,
        RoadDanger[] dangers,
        FaultList faults
    )
    {
        var things = new List<SchemeThing>();
        for (var lane = -1; lane <= 1; lane++)
        for (var line = 0; line < picture.Lines.Length; line++)
        {
            // Case only marks coins, so it is dropped for the lookup. A plain coin, written 'o',
            // becomes 'O' here and is skipped like a free cell.
            var letter = char.ToUpperInvariant(picture.Lines[line][lane + 1]);
            if (letter is SchemePicture.Free or SchemePicture.CoinsInTheAir or 'O')
                continue;
            if (!signs.TryGetValue(letter, out var sign))
            {
                faults.Add(picture.Place, $"'{picture.Name}' has a sign '{letter}', which the README does not list");
                continue;
            }
            things.Add(new(sign.LaneObject, lane, line * SchemePicture.LineLength + sign.At, Speed: sign.Speed));
            for (var further = 1; further < sign.Lines; further++)
                if (char.ToUpperInvariant(picture.Lines.ElementAtOrDefault(++line)?[lane + 1] ?? SchemePicture.Free) != letter)
                    faults.Add(picture.Place, $"'{picture.Name}' needs {sign.Lines} lines for each '{letter}'");
        }
        AddCoins(picture, things, new LaneCourse(things, shapes, dangers));
        return things;
    }

    private static void AddCoins(SchemePicture picture, List<SchemeThing> things, LaneCourse course)
    {
        var length = picture.Lines.Length * SchemePicture.LineLength;
        for (var distance = CoinSpacing / 2; distance < length; distance += CoinSpacing)
        for (var lane = -1; lane <= 1; lane++)
        {
            // The case is kept here, because a lower-case letter asks for coins whether or not it
            // also names an object.
            var letter = picture.Lines[(int)(distance / SchemePicture.LineLength)][lane + 1];
            if (letter == SchemePicture.CoinsInTheAir)
                things.Add(new("LO_Coin", lane, distance, FlightHeight));
            else if (char.IsLower(letter))
                things.Add(new("LO_Coin", lane, distance, course.GroundAt(lane, distance) + RiseAt(course, lane, distance)));
        }
    }

    private static float RiseAt(LaneCourse course, int lane, float distance)
    {
        var rise = 0f;
        foreach (var obstacle in course.ObstaclesOn(lane))
            if (obstacle.Kind is ObstacleObjectType.Jump or ObstacleObjectType.JumpOrSlideUnder)
            {
                // At 1 m from the hurdle's middle, away is 0.25 and the rise is 1.3 * cos 22.5°,
                // about 1.2 m; from 4 m on the hurdle adds nothing.
                var away = MathF.Abs(distance - (obstacle.From + obstacle.To) / 2) / CoinArcReach;
                rise = MathF.Max(rise, away < 1 ? CoinArcHeight * MathF.Cos(away * MathF.PI / 2) : 0);
            }
        return rise;
    }
}
