using Stage;
using Talvo.Character;
using Talvo.Data;
using Talvo.GameLogic;
using Talvo.Track;
using static Talvo.Track.LaneObjectObstacle;

namespace Talvo.Automation;

/// <summary>
/// Steers a run on foot, in flight and in the car like a human player who sees 24 m ahead and needs a quarter of a second between swipes.
/// Each decision searches for the route that gets farthest, weighs swipes against pickups and kicks, and makes the route's first move.
/// The gadget is used whenever it is ready, and a waiting vehicle is taken.
/// </summary>
internal sealed class AutoPlayer(GameLogicBase run)
{
    private const float Reaction = 0.25f;
    private const float HighestStep = 0.25f;

    /// <summary>Vertical clearance kept above an obstacle during a jump.</summary>
    private const float JumpMargin = 0.3f;

    // Costs and gains are measured in coins.
    private const int JumpOrSlideCost = 2;
    private const int LaneChangeCost = 3;
    private const int KickGain = 8;

    /// <summary>The gain that is given up to make a planned swipe early instead of at the last moment.</summary>
    private const int SafetyMargin = 2;

    private readonly LaneScanner _lanes = new(run._character);
    private readonly Route[,] _routes = new Route[3, LaneScanner.Steps + 1];
    private double _lastSwipe;

    /// <summary>The last step of the search. The steps beyond it are too far away for the player to have reacted to them.</summary>
    private int _end;

    /// <summary>How many steps a route covers, what its swipes cost and what it collects.</summary>
    private readonly record struct Route(int Reach, int Cost = 0, int Gain = 0)
    {
        public bool IsBetterThan(Route other) => Reach != other.Reach ? Reach > other.Reach : Gain - Cost > other.Gain - other.Cost;
    }

    public GameLogicBase Run => run;
    public LaneScanner Lanes => _lanes;

    private CharacterManager Runner => run._character;
    private CharacterClassData Agent => run._gameData.CharacterData.CharacterClass;
    private TalvoCharacterControl OnFoot => (TalvoCharacterControl)Runner.CharacterControl!;
    private float Speed => Runner.ActiveControl!.Speed;

    private bool CanSwipe => Runner.IsRunMode() ? OnFoot.CharacterStates == CharacterStateType.Run : Runner.ActiveControl is not null;

    private bool IsGadgetReady => Runner.IsRunMode() && run._abilityManager.Gadget.CanActivate;

    private bool CanTurnToVehicle => Runner.IsRunMode() && Runner.PathTransform.Lane == Lane.Right1 && OnFoot.CanSwitchLane(Lane.Right2);

    private int ReactionSteps => ToSteps(Speed * Clock.TimeScale * Reaction);

    private int LaneChangeSteps
    {
        get
        {
            var swipeSpeed = Runner.IsVehicleMode() ? run._gameData.VehicleGameModeData.ClassData!.SwipeSpeed : Agent.SwipeSpeed;
            return ToSteps(Speed * Runner.GetCurrentRoad()!.RoadLogicInstance.LaneSize / swipeSpeed) + 1;
        }
    }

    /// <summary>Returns the key to press now, or null.</summary>
    public KeyCode? Decide()
    {
        if (!CanSwipe || Clock.RealTime - _lastSwipe < Reaction)
            return null;
        var key = CanTurnToVehicle ? KeyCode.Right : Choose();
        if (key is not null)
            _lastSwipe = Clock.RealTime;
        return key ?? (IsGadgetReady ? KeyCode.Space : null);
    }

    private KeyCode? Choose()
    {
        // The platform lane that leads to the vehicle is not scanned.
        var current = Runner.PathTransform.Lane.ToInt();
        if (Math.Abs(current) > 1)
            return null;

        _lanes.Scan(Speed);
        _end = LaneScanner.Steps - ReactionSteps;
        for (var at = _end - 1; at > 0; at--)
        for (var lane = -1; lane <= 1; lane++)
        {
            var best = RunOn(lane, at);
            foreach (var (_, route) in Swipes(lane, at))
                if (route.IsBetterThan(best))
                    best = route;
            _routes[lane + 1, at] = best;
        }

        var later = RunOn(current, 0);
        var (key, now) = Swipes(current, 0).Aggregate((best, swipe) => swipe.Route.IsBetterThan(best.Route) ? swipe : best);
        var isPlanned = now.Reach == later.Reach && now.Cost == later.Cost && now.Gain >= later.Gain - SafetyMargin;
        return isPlanned || now.IsBetterThan(later) ? key : null;
    }

    private Route RunOn(int lane, int at)
    {
        var (here, next) = (_lanes[lane, at], _lanes[lane, at + 1]);
        return next.Obstacle switch
        {
            // Boosts carry the runner beyond the sight distance.
            _ when IsBoost(next) => new(LaneScanner.Steps + 1),
            ObstacleObjectType.LaneChangeLeft when lane > -1 => Follow(lane - 1, at, DriftInto(lane - 1, at, here.Ground), cost: 0),
            ObstacleObjectType.LaneChangeRight when lane < 1 => Follow(lane + 1, at, DriftInto(lane + 1, at, here.Ground), cost: 0),
            _ => Follow(lane, at, IsAbove(next, here.Ground) || IsBlocked(next, next.Ground) ? null : at + 1, cost: 0),
        };
    }

    /// <summary>The swipes possible at a position, each with the best route that follows it.</summary>
    private IEnumerable<(KeyCode Key, Route Route)> Swipes(int lane, int at)
    {
        if (Runner.IsRunMode())
        {
            yield return (KeyCode.Up, Follow(lane, at, Jump(lane, at), JumpOrSlideCost));
            yield return (KeyCode.Down, Follow(lane, at, Slide(lane, at), JumpOrSlideCost));
        }
        if (lane > -1)
            yield return (KeyCode.Left, Follow(lane - 1, at, ChangeLane(lane, lane - 1, at), LaneChangeCost));
        if (lane < 1)
            yield return (KeyCode.Right, Follow(lane + 1, at, ChangeLane(lane, lane + 1, at), LaneChangeCost));
    }

    /// <summary>Prepends a move that ends in a lane to the best route from there.</summary>
    /// <param name="arrival">The step at which the move ends, or null if it is blocked.</param>
    private Route Follow(int lane, int at, int? arrival, int cost)
    {
        if (arrival is not { } last)
            return new(at, cost);
        var (gain, kicks) = (0, false);
        for (var step = at + 1; step <= Math.Min(last, _end); step++)
        {
            gain += _lanes[lane, step].Pickups;
            kicks |= _lanes[lane, step].IsKickable;
        }
        var rest = last >= _end ? new(_end) : _routes[lane + 1, last];
        return new(rest.Reach, rest.Cost + cost, rest.Gain + gain + (kicks ? KickGain : 0));
    }

    private int? Jump(int lane, int at)
    {
        var start = _lanes[lane, at].Ground;
        return Move(
            lane,
            at,
            ToSteps(Agent.JumpDistance * 0.9f),
            (sample, step) =>
            {
                var feet = start + Agent.JumpCurve.Evaluate(step * _lanes.StepLength / Agent.JumpDistance) * Agent.JumpHeight;
                return IsBlocked(sample, MathF.Max(feet - JumpMargin, sample.Ground));
            }
        );
    }

    private int? Slide(int lane, int at)
    {
        var steps = (int)(Agent.SlideDistance / _lanes.StepLength);
        return Move(
            lane,
            at,
            steps,
            (sample, step) =>
            {
                var yields = sample.IsKickable || sample.Obstacle is ObstacleObjectType.SlideUnder or ObstacleObjectType.JumpOrSlideUnder;
                var isLow = step > 1 && step < steps - 1;
                return !(yields && isLow) && IsBlocked(sample, sample.Ground);
            }
        );
    }

    private int? ChangeLane(int from, int to, int at)
    {
        var feet = _lanes[from, at].Ground;
        var canLeave = Move(from, at, LaneChangeSteps, (sample, _) => IsBlocked(sample, feet)) is not null;
        if (!canLeave || IsBlockedSideways(_lanes[to, at], feet) || DriftInto(to, at, feet) is not { } arrival)
            return null;

        // A lane change is over before the player is ready for the next swipe.
        for (var ready = Math.Min(at + ReactionSteps + 1, _end); arrival < ready && !IsBoost(_lanes[to, arrival + 1]); arrival++)
            if (IsBlockedSideways(_lanes[to, arrival + 1], feet))
                return null;
        return arrival;
    }

    private int? DriftInto(int lane, int at, float feet) => Move(lane, at, LaneChangeSteps, (sample, _) => IsBlockedSideways(sample, feet));

    /// <summary>Returns the step at which a move ends, or null if one of its samples stops it.</summary>
    private int? Move(int lane, int at, int steps, Func<LaneSample, int, bool> isStopped)
    {
        for (var step = 1; step <= steps && at + step <= _end; step++)
            if (isStopped(_lanes[lane, at + step], step))
                return null;
        return at + steps;
    }

    private int ToSteps(float distance) => (int)MathF.Ceiling(distance / _lanes.StepLength);

    private bool IsAbove(LaneSample sample, float feet) => Runner.IsRunMode() && sample.Ground > feet + HighestStep;

    private bool IsBlockedSideways(LaneSample sample, float feet) =>
        IsAbove(sample, feet) || sample.Obstacle == ObstacleObjectType.RampUp || IsBlocked(sample, feet);

    private static bool IsBoost(LaneSample sample) =>
        sample.Obstacle is ObstacleObjectType.RampUp or ObstacleObjectType.SpeedUp or ObstacleObjectType.SpringBoard;

    private static bool IsBlocked(LaneSample sample, float feet) =>
        !sample.IsRoad
        || (sample.Obstacle is not null && !IsBoost(sample) && feet < sample.Top && feet + LaneScanner.BodyHeight > sample.Bottom);
}
