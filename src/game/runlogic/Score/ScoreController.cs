/*
 * Turns reported objectives into run statistics and derives the score from them. OnEvent stores a
 * report through the base class, raises the event for that kind of statistic and, if the score is
 * affected, raises the full score too. The static methods build on one another, from Value and
 * Extra through the action and distance sums up to GetScore, and keep no state. Points and metres
 * earned in a vehicle have their own keys, and the sums join them with the others.
 */
using Talvo.Events;
using Talvo.Objectives;

namespace Talvo.Score;

/// <summary>
/// Tracks all statistics of a run and computes the score. The static formulas work on any run's statistics; each value is truncated before
/// it is added.
/// </summary>
public class ScoreController : ObjectiveController
{
    private static readonly Objective ActionScoreObjective = new(ObjectiveKeys.ActionScore);
    private static readonly Objective DistanceObjective = new(ObjectiveKeys.Distance);
    private static readonly Objective VehicleDistanceObjective = new(ObjectiveKeys.VehicleDistance);
    private static readonly Objective VehicleActionScoreObjective = new(ObjectiveKeys.VehicleScore);

    private readonly ScoreEvents _sc_Events = EventLocator.Find<ScoreEvents>();
    /// <summary>
    /// One instance reused for all events, so a listener must read or copy the old values during
    /// the call; the next report overwrites them.
    /// </summary>
    private readonly ObjectiveValues _tempValues = new();
    private ObjectiveKeys _lastObjectiveKeys;

    public ScoreController(float scoreMultiplierPercent)
    {
        ScoreMultiplierPercent = scoreMultiplierPercent;
        // OnEvent ignores an objective without an entry, so each key gets one before the first
        // report arrives.
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            _stats.SetStats(new(key), new());
    }

    /// <summary>A multiplier, despite its name.</summary>
    public float ScoreMultiplierPercent { get; }
    public ScoreEvents Events => _sc_Events;

    /// <summary>
    /// Covers the whole run, not one ride; VehicleRun subtracts the total at the start of a ride to
    /// get the ride's share.
    /// </summary>
    public int GetVehicleScore() => Value(_stats, VehicleActionScoreObjective) + Extra(_stats, VehicleActionScoreObjective);

    public int GetVehicleDistance() => Value(_stats, VehicleDistanceObjective) + Extra(_stats, VehicleDistanceObjective);

    public static int GetActionScore(ObjectiveStats stats) =>
        Value(stats, ActionScoreObjective) + Value(stats, VehicleActionScoreObjective);

    /// <summary>"Extra" is the bonus from abilities and boosters; "Full" is base plus extra.</summary>
    public static int GetExtraActionScore(ObjectiveStats stats) =>
        Extra(stats, ActionScoreObjective) + Extra(stats, VehicleActionScoreObjective);

    public static int GetFullActionScore(ObjectiveStats stats) => GetActionScore(stats) + GetExtraActionScore(stats);

    public static int GetDistanceScore(ObjectiveStats stats) => Value(stats, DistanceObjective) + Value(stats, VehicleDistanceObjective);

    public static int GetExtraDistanceScore(ObjectiveStats stats) =>
        Extra(stats, DistanceObjective) + Extra(stats, VehicleDistanceObjective);

    public static int GetFullDistanceScore(ObjectiveStats stats) => GetDistanceScore(stats) + GetExtraDistanceScore(stats);

    public static int GetBaseScore(ObjectiveStats stats) => GetActionScore(stats) + GetDistanceScore(stats);

    public static int GetExtraBaseScore(ObjectiveStats stats) => GetExtraActionScore(stats) + GetExtraDistanceScore(stats);

    public static int GetFullBaseScore(ObjectiveStats stats) => GetBaseScore(stats) + GetExtraBaseScore(stats);

    /// <summary>The points that the multiplier adds to the base score.</summary>
    public static int GetScoreMultiplierScore(ObjectiveStats stats, float multiplier) => (int)((multiplier - 1) * GetBaseScore(stats));

    /// <inheritdoc cref="GetScoreMultiplierScore"/>
    public static int GetExtraScoreMultiplierScore(ObjectiveStats stats, float multiplier) =>
        (int)((multiplier - 1) * GetExtraBaseScore(stats));

    /// <summary>
    /// With a base of 400, an extra of 50 and a multiplier of 1.5, this gives 450 + 200 + 25 = 675.
    /// Base and extra are multiplied and truncated separately, so 3 and 3 at 1.5 give 6 + 1 + 1 =
    /// 8, not 9.
    /// </summary>
    public static int GetScore(ObjectiveStats stats, float multiplier) =>
        GetFullBaseScore(stats) + GetScoreMultiplierScore(stats, multiplier) + GetExtraScoreMultiplierScore(stats, multiplier);

    public override void OnEvent(Objective objective, bool additive, bool show)
    {
        if (_stats[objective] is not { } values)
            return;
        SetValue(objective, objective.IsCompleted, additive);
        // Runs after SetValue, so for an additive report the subtraction leads back to the old
        // total: 120 now, less the 20 just reported, gives 100.
        _tempValues.Value = values.Value - objective.Value;
        _tempValues.ExtraValue = values.ExtraValue - objective.ExtraValue;
        if (RaiseChanged(objective.Key, values, show))
            _sc_Events.FullScoreChanged.Raise(GetScore(_stats, ScoreMultiplierPercent));
        // Must stay after RaiseChanged: while points are being reported, the field still holds the
        // key of the report before them, which is passed on as the cause. An action therefore has
        // to be reported before its points.
        _lastObjectiveKeys = objective.Key;
    }

    /// <summary>
    /// Returns false for keys that do not affect the displayed score. Points are reported with the key of the action that earned them.
    /// </summary>
    private bool RaiseChanged(ObjectiveKeys key, ObjectiveValues values, bool show)
    {
        switch (key)
        {
            case ObjectiveKeys.Distance or ObjectiveKeys.VehicleDistance:
                _sc_Events.DistanceChanged.Raise(GetFullDistanceScore(_stats));
                return true;
            case ObjectiveKeys.CollectSoftCurrency:
                _sc_Events.SoftCurrencyChanged.Raise(_tempValues, values, show);
                return true;
            case ObjectiveKeys.ActionScore or ObjectiveKeys.VehicleScore:
                // A hidden change skips this event but still returns true, so the full score stays
                // up to date.
                if (show)
                    _sc_Events.ActionScoreChanged.Raise(_tempValues, values, _lastObjectiveKeys);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// A missing entry counts as 0, which lets the formulas accept statistics that lack some keys.
    /// </summary>
    private static int Value(ObjectiveStats stats, Objective objective) => (int)(stats[objective]?.Value ?? 0);

    private static int Extra(ObjectiveStats stats, Objective objective) => (int)(stats[objective]?.ExtraValue ?? 0);
}
