using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Automation;

/// <summary>
/// Steers a run on foot like a human player who sees 15 m ahead and needs a quarter of a second between swipes. Each decision searches
/// for the route that gets farthest with the fewest swipes and makes its first move. The gadget is used whenever it is ready.
/// </summary>
internal sealed class AutoPlayer(GameLogicBase run)
{
    private const float Sight = 15;
    private const float Reaction = 0.25f;
    private const float StepLength = 0.5f;
    private const int Steps = (int)(Sight / StepLength);
    private const float HighestStep = 0.25f;
    private const float LaneWidth = 1.4f;

    /// <summary>Vertical clearance kept above an obstacle during a jump.</summary>
    private const float JumpMargin = 0.3f;
    private const float BodyRadius = 0.5f;
    private const float BodyHeight = 1.6f;
    private static readonly int Ground = Layers.Mask("Road");

    private readonly Sample[,] _samples = new Sample[3, Steps + 1];
    private readonly Route[,] _routes = new Route[3, Steps + 1];
    private readonly List<Collider> _touched = [];
    private readonly List<(Collider Obstacle, ObstacleObjectType Kind)> _near = [];
    private double _lastSwipe;

    /// <summary>How many steps a route covers and what its swipes cost. A lane change costs more than a jump.</summary>
    private readonly record struct Route(int Reach, int Cost)
    {
        public bool IsBetterThan(Route other) => Reach != other.Reach ? Reach > other.Reach : Cost < other.Cost;
    }

    /// <summary>One sampled position on a lane: its ground height and the obstacle there, if any.</summary>
    private readonly record struct Sample(bool IsRoad, float Ground, ObstacleObjectType? Obstacle, float Bottom, float Top);

    public GameLogicBase Run => run;

    private CharacterManager Runner => run._character;
    private CharacterClassData Agent => run._gameData.CharacterData.CharacterClass;
    private bool IsGadgetReady =>
        run._abilityManager.Gadget is { HasAbility: true, OnCoolDown: false, Disabled: false } gadget && !gadget.IsActive();

    /// <summary>Returns the key to press now, or null.</summary>
    public KeyCode? Decide()
    {
        var isRunning = (Runner.CharacterControl as TalvoCharacterControl)?.CharacterStates == CharacterStateType.Run;
        if (!isRunning || Clock.RealTime - _lastSwipe < Reaction)
            return null;
        Scan();
        var key = Choose();
        if (key is not null)
            _lastSwipe = Clock.RealTime;
        return key ?? (IsGadgetReady ? KeyCode.Space : null);
    }

    private void Scan()
    {
        FindObstacles();
        var position = Runner.PathTransform;
        for (var lane = -1; lane <= 1; lane++)
        for (var step = 0; step <= Steps; step++)
            _samples[lane + 1, step] = Scan(position, LaneEnumExtension.ParseLane(lane), position.GetDistanceOnRoad() + step * StepLength);
    }

    private Sample Scan(PathTransform position, Lane lane, float distance)
    {
        PathTransform.GetRoadAtDistanceFrom(position.Road, lane, distance, out var road, out lane, out distance);
        if (road?.RoadLogicInstance.EnabledLanes.Contains(lane) != true)
            return default;
        var pose = SimpleTransform.Identity;
        road.RoadLogicInstance.GetWorldPositionOnRoad(lane, distance, ref pose);
        var ground = Physics.Raycast(pose.Position + Vector3.UnitY * 10, -Vector3.UnitY, 30, Ground, out var hit)
            ? MathF.Max(hit.Point.Y, pose.Position.Y)
            : pose.Position.Y;
        var body = pose.Position + Vector3.UnitY * BodyRadius;
        foreach (var (obstacle, kind) in _near)
            if (Overlaps(obstacle, body) || Overlaps(obstacle, body + Vector3.UnitY * (BodyHeight - 2 * BodyRadius)))
            {
                var (center, extents) = obstacle.Bounds;
                return new(true, ground, kind, center.Y - extents.Y, center.Y + extents.Y);
            }
        return new(true, ground, null, 0, 0);
    }

    private static bool Overlaps(Collider obstacle, Vector3 body) =>
        Vector3.DistanceSquared(obstacle.ClosestPoint(body), body) < BodyRadius * BodyRadius;

    private void FindObstacles()
    {
        _near.Clear();
        Physics.OverlapSphere(Runner.transform.Position, Sight + 1, _touched);
        foreach (var found in _touched)
            if (found.SceneObject.Get<LaneObjectCollider>()?.Reference is LaneObjectObstacle obstacle)
                _near.Add((found, obstacle.GetCollision(found).ObstacleType));
            else if (found.SceneObject.Get<RoadTrigger>()?.Type == RoadTrigger.TriggerType.Death)
                _near.Add((found, ObstacleObjectType.Avoid));
    }

    private KeyCode? Choose()
    {
        var reactionSteps = (int)MathF.Ceiling(Agent.Speed * Clock.TimeScale * Reaction / StepLength);
        var end = Steps - reactionSteps;
        for (var lane = -1; lane <= 1; lane++)
            _routes[lane + 1, end] = new(end, 0);
        for (var at = end - 1; at > 0; at--)
        for (var lane = -1; lane <= 1; lane++)
        {
            var best = RunOn(lane, at, end);
            foreach (var (_, route) in Swipe(lane, at, end))
                if (route.IsBetterThan(best))
                    best = route;
            _routes[lane + 1, at] = best;
        }

        var now = Runner.PathTransform.Lane.ToInt();
        var (choice, chosen) = ((KeyCode?)null, RunOn(now, 0, end));
        foreach (var (key, route) in Swipe(now, 0, end))
            if (route.IsBetterThan(chosen) || (choice is null && route == chosen && route.Cost > 0))
                (choice, chosen) = (key, route);
        return choice;
    }

    private Route RunOn(int lane, int at, int end)
    {
        if (at >= end)
            return new(end, 0);
        var (here, next) = (_samples[lane + 1, at], _samples[lane + 1, at + 1]);
        // These carry the runner beyond the sight distance.
        if (next.Obstacle is ObstacleObjectType.SpringBoard or ObstacleObjectType.SpeedUp or ObstacleObjectType.RampUp)
            return new(Steps + 1, 0);
        return next.Ground > here.Ground + HighestStep || IsBlocked(next, next.Ground) ? new(at, 0) : _routes[lane + 1, at + 1];
    }

    /// <summary>The swipes possible at a position, each with the best route that follows it.</summary>
    private IEnumerable<(KeyCode Key, Route Route)> Swipe(int lane, int at, int end)
    {
        if (at >= end)
            yield break;
        yield return (KeyCode.Up, After(Jump(lane, at, end), lane, 2));
        yield return (KeyCode.Down, After(Slide(lane, at, end), lane, 2));
        if (lane > -1)
            yield return (KeyCode.Left, After(ChangeLane(lane, lane - 1, at, end), lane - 1, 3));
        if (lane < 1)
            yield return (KeyCode.Right, After(ChangeLane(lane, lane + 1, at, end), lane + 1, 3));

        Route After(int? arrival, int newLane, int cost)
        {
            if (arrival is not { } position)
                return new(at, cost);
            var rest = position >= end ? new(end, 0) : _routes[newLane + 1, position];
            return rest with { Cost = rest.Cost + cost };
        }
    }

    /// <summary>Returns the step at which the move ends, or null if it is blocked. The other moves do the same.</summary>
    private int? Jump(int lane, int at, int end)
    {
        var start = _samples[lane + 1, at].Ground;
        var steps = (int)MathF.Ceiling(Agent.JumpDistance * 0.9f / StepLength);
        for (var step = 1; step <= steps && at + step <= end; step++)
        {
            var sample = _samples[lane + 1, at + step];
            var feet = start + Agent.JumpCurve.Evaluate(step * StepLength / Agent.JumpDistance) * Agent.JumpHeight;
            if (IsBlocked(sample, MathF.Max(feet - JumpMargin, sample.Ground)))
                return null;
        }
        return at + steps;
    }

    private int? Slide(int lane, int at, int end)
    {
        var steps = (int)(Agent.SlideDistance / StepLength);
        for (var step = 1; step <= steps && at + step <= end; step++)
        {
            var sample = _samples[lane + 1, at + step];
            var isGate = sample.Obstacle is ObstacleObjectType.SlideUnder or ObstacleObjectType.JumpOrSlideUnder;
            var isLow = step > 1 && step < steps - 1;
            if (!(isGate && isLow) && IsBlocked(sample, sample.Ground))
                return null;
        }
        return at + steps;
    }

    private int? ChangeLane(int from, int to, int at, int end)
    {
        var feet = _samples[from + 1, at].Ground;
        var steps = (int)MathF.Ceiling(Agent.Speed * LaneWidth / Agent.SwipeSpeed / StepLength) + 1;
        for (var step = 0; step <= steps && at + step <= end; step++)
        {
            var (old, next) = (_samples[from + 1, at + step], _samples[to + 1, at + step]);
            var isBeside = next.Ground > feet + HighestStep || next.Obstacle == ObstacleObjectType.RampUp;
            if (isBeside || IsBlocked(old, feet) || IsBlocked(next, feet))
                return null;
        }
        return at + steps;
    }

    private static bool IsBlocked(Sample sample, float feet) =>
        !sample.IsRoad
        || sample.Obstacle is not (null or ObstacleObjectType.RampUp or ObstacleObjectType.SpeedUp or ObstacleObjectType.SpringBoard)
            && feet < sample.Top
            && feet + BodyHeight > sample.Bottom;
}
