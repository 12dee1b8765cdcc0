/*
 * Picks one key at a time by searching a grid of the three lanes, cut into half-metre steps ahead
 * of the runner. Decide has Look fill _views with the ground and obstacles of each place, then has
 * Choose fill _ways from the far end backwards, so that each place builds on finished answers
 * farther ahead. Jump, Slide and Change test a move against _views, and Swipe turns their results
 * into ways with a cost. Both grids are reused between decisions, so Look must run before Choose.
 */
using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.DevTools.Playing;

/// <summary>
/// Plays on foot as somebody does who sees 15 m of the lanes ahead and needs a quarter of a second from one swipe to the next. Each time
/// he looks for the way that leads farthest with the fewest swipes, and makes its first one. He uses his gadget whenever it is ready.
/// </summary>
internal sealed class AutomaticPlayer(GameLogicBase run)
{
    private const float Sight = 15;
    private const float Reaction = 0.25f;
    private const float StepLength = 0.5f;
    /// <summary>
    /// 15 / 0.5 gives 30 steps. The grids have 31 columns because column 0 is the runner's own
    /// place.
    /// </summary>
    private const int Steps = (int)(Sight / StepLength);
    /// <summary>
    /// A greater rise from one step to the next counts as a wall.
    /// </summary>
    private const float HighestStep = 0.25f;
    private const float LaneWidth = 1.4f;

    /// <summary>He keeps clear of what he jumps over.</summary>
    private const float JumpMargin = 0.3f;
    private const float BodyRadius = 0.5f;
    private const float BodyHeight = 1.6f;
    private static readonly int Ground = Layers.Mask("Road");

    private readonly View[,] _views = new View[3, Steps + 1];
    /// <summary>
    /// Indexed like _views by lane + 1, as lanes run from -1 to 1. Column 0 is never written and
    /// columns past the end of a search keep old values, so neither may be read.
    /// </summary>
    private readonly Way[,] _ways = new Way[3, Steps + 1];
    private readonly List<Collider> _touched = [];
    private readonly List<(Collider Obstacle, ObstacleObjectType Kind)> _near = [];
    /// <summary>
    /// In real time, which is why Choose multiplies by the time scale to turn the reaction into a
    /// distance.
    /// </summary>
    private double _lastSwipe;

    /// <summary>How far a way leads, in steps, and what it costs to take it. A change of lane is more trouble than a jump.</summary>
    private readonly record struct Way(int Reach, int Cost)
    {
        /// <summary>
        /// Cost only breaks ties: reach 25 at cost 5 beats reach 24 at cost 0, but loses to reach
        /// 25 at cost 3.
        /// </summary>
        public bool IsBetterThan(Way other) => Reach != other.Reach ? Reach > other.Reach : Cost < other.Cost;
    }

    /// <summary>A place on a lane: how high its ground lies, and what stands there.</summary>
    private readonly record struct View(bool IsRoad, float Ground, ObstacleObjectType? Obstacle, float Foot, float Top);

    /// <summary>
    /// AutomaticHands compares this with the current run and makes a new player when they differ.
    /// </summary>
    public GameLogicBase Run => run;

    private CharacterManager Runner => run._character;
    private CharacterClassData Agent => run._gameData.CharacterData.CharacterClass;
    private bool IsGadgetReady =>
        run._abilityManager.Gadget is { HasAbility: true, OnCoolDown: false, Disabled: false } gadget && !gadget.IsActive();

    /// <summary>The key that he presses now, if any.</summary>
    public KeyCode? Decide()
    {
        var isRunning = (Runner.CharacterControl as TalvoCharacterControl)?.CharacterStates == CharacterStateType.Run;
        if (!isRunning || Clock.RealTime - _lastSwipe < Reaction)
            return null;
        Look();
        var key = Choose();
        if (key is not null)
            _lastSwipe = Clock.RealTime;
        // A swipe goes before the gadget. The gadget key leaves _lastSwipe alone, so it does not
        // delay the next swipe.
        return key ?? (IsGadgetReady ? KeyCode.Space : null);
    }

    private void Look()
    {
        // Has to come first, because each place is tested only against the obstacles in _near.
        FindObstacles();
        var place = Runner.PathTransform;
        for (var lane = -1; lane <= 1; lane++)
        for (var step = 0; step <= Steps; step++)
            _views[lane + 1, step] = Look(place, LaneEnumExtension.ParseLane(lane), place.GetDistanceOnRoad() + step * StepLength);
    }

    private View Look(PathTransform place, Lane lane, float distance)
    {
        PathTransform.GetRoadAtDistanceFrom(place.Road, lane, distance, out var road, out lane, out distance);
        // The default view has IsRoad false, which IsStopped treats as blocked, so a missing road
        // or closed lane ends a way like a wall.
        if (road?.RoadLogicInstance.EnabledLanes.Contains(lane) != true)
            return default;
        var pose = SimpleTransform.Identity;
        road.RoadLogicInstance.GetWorldPositionOnRoad(lane, distance, ref pose);
        // The ray covers 10 above to 20 below the lane. Taking the higher value keeps the ground
        // from lying below the lane itself.
        var ground = Physics.RayCast(pose.Position + Vector3.UnitY * 10, -Vector3.UnitY, 30, Ground, out var hit)
            ? MathF.Max(hit.Point.Y, pose.Position.Y)
            : pose.Position.Y;
        // Two spheres of radius 0.5, centred 0.5 and 1.1 above the lane, stand for a body 1.6
        // high. The first obstacle that touches either one is the only one kept for this place.
        var body = pose.Position + Vector3.UnitY * BodyRadius;
        foreach (var (obstacle, kind) in _near)
            if (IsIn(obstacle, body) || IsIn(obstacle, body + Vector3.UnitY * (BodyHeight - 2 * BodyRadius)))
            {
                var (middle, extents) = obstacle.Bounds;
                return new(true, ground, kind, middle.Y - extents.Y, middle.Y + extents.Y);
            }
        return new(true, ground, null, 0, 0);
    }

    private static bool IsIn(Collider obstacle, Vector3 body) =>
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
        // The distance covered during one reaction is left out of the search. At speed 10 and time
        // scale 1 that is 2.5 m or 5 steps, so end is 25.
        var thinking = (int)MathF.Ceiling(Agent.Speed * Clock.TimeScale * Reaction / StepLength);
        var end = Steps - thinking;
        for (var lane = -1; lane <= 1; lane++)
            _ways[lane + 1, end] = new(end, 0);
        for (var at = end - 1; at > 0; at--)
        for (var lane = -1; lane <= 1; lane++)
        {
            var best = RunOn(lane, at, end);
            foreach (var (_, way) in Swipe(lane, at, end))
                if (way.IsBetterThan(best))
                    best = way;
            _ways[lane + 1, at] = best;
        }

        var now = Runner.PathTransform.Lane.ToInt();
        // Running on is the choice to beat. On equal reach and cost the first such swipe wins, so
        // a swipe that is needed anyway is made now and not put off.
        var (choice, chosen) = ((KeyCode?)null, RunOn(now, 0, end));
        foreach (var (key, way) in Swipe(now, 0, end))
            if (way.IsBetterThan(chosen) || (choice is null && way == chosen && way.Cost > 0))
                (choice, chosen) = (key, way);
        return choice;
    }

    private Way RunOn(int lane, int at, int end)
    {
        if (at >= end)
            return new(end, 0);
        // The boosters are tested before the height, or the rise of a ramp would count as a wall.
        // Their reach of 31 beats any way that ends at the search's end.
        var (here, next) = (_views[lane + 1, at], _views[lane + 1, at + 1]);
        // They lead farther than he sees.
        if (next.Obstacle is ObstacleObjectType.SpringBoard or ObstacleObjectType.SpeedUp or ObstacleObjectType.RampUp)
            return new(Steps + 1, 0);
        return next.Ground > here.Ground + HighestStep || IsStopped(next, next.Ground) ? new(at, 0) : _ways[lane + 1, at + 1];
    }

    /// <summary>What can be done at a place, and the best way from there on.</summary>
    private IEnumerable<(KeyCode Key, Way Way)> Swipe(int lane, int at, int end)
    {
        if (at >= end)
            yield break;
        yield return (KeyCode.Up, After(Jump(lane, at, end), lane, 2));
        yield return (KeyCode.Down, After(Slide(lane, at, end), lane, 2));
        if (lane > -1)
            yield return (KeyCode.Left, After(Change(lane, lane - 1, at, end), lane - 1, 3));
        if (lane < 1)
            yield return (KeyCode.Right, After(Change(lane, lane + 1, at, end), lane + 1, 3));

        Way After(int? arrival, int newLane, int cost)
        {
            // A blocked move reaches no farther than here yet still costs, so it cannot beat
            // running on, which gets at least as far for nothing.
            if (arrival is not { } place)
                return new(at, cost);
            var rest = place >= end ? new(end, 0) : _ways[newLane + 1, place];
            return rest with { Cost = rest.Cost + cost };
        }
    }

    /// <summary>Gives the place where it ends; null where something is in the way. So with the other moves.</summary>
    private int? Jump(int lane, int at, int end)
    {
        var start = _views[lane + 1, at].Ground;
        // Counts nine tenths of the jump: a distance of 6 gives 5.4 m, or 11 steps. Steps past the
        // end are not tested.
        var steps = (int)MathF.Ceiling(Agent.JumpDistance * 0.9f / StepLength);
        for (var step = 1; step <= steps && at + step <= end; step++)
        {
            var view = _views[lane + 1, at + step];
            // The curve takes the share of the jump done, from 0 to 1, and its result scales the
            // jump height above the take-off ground.
            var feet = start + Agent.JumpCurve.Evaluate(step * StepLength / Agent.JumpDistance) * Agent.JumpHeight;
            if (IsStopped(view, MathF.Max(feet - JumpMargin, view.Ground)))
                return null;
        }
        return at + steps;
    }

    private int? Slide(int lane, int at, int end)
    {
        var steps = (int)(Agent.SlideDistance / StepLength);
        for (var step = 1; step <= steps && at + step <= end; step++)
        {
            var view = _views[lane + 1, at + step];
            var isGate = view.Obstacle is ObstacleObjectType.SlideUnder or ObstacleObjectType.JumpOrSlideUnder;
            // The first step and the last two count as upright. With 8 steps he is low in steps 2
            // to 6, and only there does a gate let him pass.
            var isLow = step > 1 && step < steps - 1;
            if (!(isGate && isLow) && IsStopped(view, view.Ground))
                return null;
        }
        return at + steps;
    }

    private int? Change(int from, int to, int at, int end)
    {
        var feet = _views[from + 1, at].Ground;
        // With equal speed and swipe speed, 1.4 m takes 3 steps, plus one to spare. Both lanes
        // must be free all that time, since he may be in either.
        var steps = (int)MathF.Ceiling(Agent.Speed * LaneWidth / Agent.SwipeSpeed / StepLength) + 1;
        for (var step = 0; step <= steps && at + step <= end; step++)
        {
            var (old, next) = (_views[from + 1, at + step], _views[to + 1, at + step]);
            // The side of a ramp needs its own test, because IsStopped lets ramps pass.
            var isBeside = next.Ground > feet + HighestStep || next.Obstacle == ObstacleObjectType.RampUp;
            if (isBeside || IsStopped(old, feet) || IsStopped(next, feet))
                return null;
        }
        return at + steps;
    }

    /// <summary>
    /// Blocked if there is no road, or if the span from feet to feet + 1.6 overlaps the obstacle's.
    /// An obstacle from 0 to 1 stops feet at 0.9 but not at 1.
    /// </summary>
    private static bool IsStopped(View view, float feet) =>
        !view.IsRoad
        || view.Obstacle is not (null or ObstacleObjectType.RampUp or ObstacleObjectType.SpeedUp or ObstacleObjectType.SpringBoard)
            && feet < view.Top
            && feet + BodyHeight > view.Foot;
}
