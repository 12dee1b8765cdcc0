using Talvo.Character;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Content.Levels;

/// <summary>
/// Searches for a path through a scheme, over lane and distance. The runner either keeps running, or waits for the reaction time and then
/// changes lanes, jumps or slides. Moves do not overlap and must end before the next scheme. Springboards, speed strips and deflectors take
/// effect on contact.
/// </summary>
internal sealed class SchemeSolver(LaneCourse course, RunnerPace pace, float length)
{
    private const float Step = 0.5f;

    /// <summary>The runner walks up and down steps of at most this height.</summary>
    private const float MaxStepHeight = 0.25f;

    private readonly int _end = (int)(length / Step);

    /// <summary>Memoized reach by position and lane.</summary>
    private readonly int?[,] _reaches = new int?[(int)(length / Step), 3];

    /// <summary>The farthest distance reachable from the start of a lane. The scheme is passable if it equals the full length.</summary>
    public float ReachFrom(int startLane) => Reach(startLane, 0) * Step;

    /// <summary>
    /// Returns a springboard or speed strip that always ends in a collision, or null. The scheme may still be passable in other lanes.
    /// </summary>
    public LaneCourse.Obstacle? FindDeadlyBoost(int lane)
    {
        foreach (var obstacle in course.ObstaclesOn(lane))
        {
            if (obstacle.Kind is not (ObstacleObjectType.SpringBoard or ObstacleObjectType.SpeedUp))
                continue;
            var at = (int)((obstacle.From - LaneCourse.BodyRadius) / Step);
            if (RunOn(lane, at) is not { } arrival || arrival > _end || Reach(lane, arrival) < _end)
                return obstacle;
        }
        return null;
    }

    private int Reach(int lane, int at) => at == _end ? _end : _reaches[at, lane + 1] ??= Search(lane, at);

    /// <summary>Stops at the first move that reaches the end.</summary>
    private int Search(int lane, int at)
    {
        var farthest = at;
        foreach (var (arrival, newLane) in Moves(lane, at))
        {
            if (arrival <= _end)
                farthest = Math.Max(farthest, Reach(newLane, arrival.Value));
            if (farthest == _end)
                break;
        }
        return farthest;
    }

    /// <summary>Yields the end position of each move, or null for a blocked move.</summary>
    private IEnumerable<(int? Arrival, int Lane)> Moves(int lane, int at)
    {
        yield return (RunOn(lane, at), lane);
        if (Deflection(lane, at) is { } pushedTo)
            yield return (ChangeLane(pushedTo, pushedTo, at), pushedTo);
        if (React(lane, at) is not { } ready)
            yield break;
        yield return (Jump(lane, ready, pace.Class.JumpDistance, pace.Class.JumpHeight), lane);
        yield return (Slide(lane, ready), lane);
        if (lane > -1)
            yield return (ChangeLane(lane, lane - 1, ready), lane - 1);
        if (lane < 1)
            yield return (ChangeLane(lane, lane + 1, ready), lane + 1);
    }

    private float GroundAt(int lane, int step) => course.GroundAt(lane, step * Step);

    private ObstacleObjectType? FindOverlap(int lane, int step, float feet) => course.FindOverlap(lane, step * Step, feet)?.Kind;

    /// <summary>Advances one step, or performs the jump or dash that a lane object triggers. Returns null if blocked.</summary>
    private int? RunOn(int lane, int at)
    {
        var (ground, next) = (GroundAt(lane, at), GroundAt(lane, at + 1));
        if (next < ground - MaxStepHeight)
            return Fall(lane, at + 1, ground);
        return FindOverlap(lane, at + 1, next) switch
        {
            null or ObstacleObjectType.RampUp => at + 1,
            ObstacleObjectType.SpringBoard => Jump(
                lane,
                at,
                pace.Class.JumpDistance * TalvoCharacterControl.BigJumpDistance,
                pace.Class.JumpHeight * TalvoCharacterControl.BigJumpHeight,
                ObstacleObjectType.SpringBoard
            ),
            ObstacleObjectType.SpeedUp => Dash(lane, at),
            _ => null,
        };
    }

    /// <summary>The lane into which a deflector at the next step pushes the runner, or null.</summary>
    private int? Deflection(int lane, int at) =>
        FindOverlap(lane, at + 1, GroundAt(lane, at)) switch
        {
            ObstacleObjectType.LaneChangeLeft when lane > -1 => lane - 1,
            ObstacleObjectType.LaneChangeRight when lane < 1 => lane + 1,
            _ => null,
        };

    /// <summary>Runs straight for the player's reaction distance.</summary>
    private int? React(int lane, int at)
    {
        for (var end = at + (int)MathF.Ceiling(pace.ReactionDistance / Step); at < end; at++)
            if (RunOn(lane, at) != at + 1)
                return null;
        return at;
    }

    /// <summary>Follows the jump arc, then runs or falls for the remaining distance.</summary>
    private int? Jump(int lane, int at, float distance, float height, ObstacleObjectType? harmless = null)
    {
        var start = GroundAt(lane, at);
        var steps = (int)MathF.Ceiling(distance / Step);
        var hasLanded = false;
        var feet = start;
        for (var step = 1; step <= steps; step++)
        {
            var ground = GroundAt(lane, at + step);
            var flight = start + pace.Class.JumpCurve.Evaluate(step / (float)steps) * height;
            hasLanded |= step > steps / 2 && flight <= ground;
            feet = hasLanded ? ground : MathF.Max(flight, ground);
            if (FindOverlap(lane, at + step, feet) is { } touched && touched != harmless)
                return null;
        }
        return Fall(lane, at + steps, feet);
    }

    private int? Slide(int lane, int at)
    {
        for (var end = at + (int)MathF.Ceiling(pace.Class.SlideDistance / Step); at < end; at++)
        {
            var ground = GroundAt(lane, at + 1);
            if (MathF.Abs(ground - GroundAt(lane, at)) > MaxStepHeight)
                return null;
            if (
                course.FindOverlap(lane, (at + 1) * Step, ground) is
                { IsKickable: false, Kind: not (ObstacleObjectType.SlideUnder or ObstacleObjectType.JumpOrSlideUnder) }
            )
                return null;
        }
        return at;
    }

    /// <summary>Requires both lanes to be free. The runner cannot enter a ramp from the side, but can drop from a deck.</summary>
    private int? ChangeLane(int from, int to, int at)
    {
        var feet = GroundAt(from, at);
        for (var end = at + (int)MathF.Ceiling(pace.LaneChangeDistance / Step); at < end; at++)
            if (
                FindOverlap(from, at + 1, feet) is not null
                || FindOverlap(to, at + 1, feet) is not null
                || GroundAt(to, at + 1) > feet + MaxStepHeight
            )
                return null;
        return Fall(to, at, feet);
    }

    /// <summary>A dash passes through breakable obstacles.</summary>
    private int? Dash(int lane, int at)
    {
        var distance = pace.Class.Speed * TalvoCharacterControl.DashSpeed * TalvoCharacterControl.DashDuration;
        for (var end = at + (int)MathF.Ceiling(distance / Step); at < end; at++)
            if (GroundAt(lane, at) > MaxStepHeight)
                return null;
        return FindOverlap(lane, at, 0) is null ? at : null;
    }

    private int? Fall(int lane, int at, float feet)
    {
        while (feet > GroundAt(lane, at) + MaxStepHeight)
        {
            at++;
            feet = MathF.Max(feet - pace.Class.FallingSpeed * Step / pace.Class.Speed, GroundAt(lane, at));
            if (FindOverlap(lane, at, feet) is not null)
                return null;
        }
        return at;
    }
}
