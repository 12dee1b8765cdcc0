/*
 * Counts picked-up boosters by type and turns the counts into extra distance or score. A pickup
 * only raises a count. The TempValue methods preview the gain and leave the count in place, while
 * the ApplyCollected methods remove it, so a second call returns 0 until the next pickup. Each
 * applied booster joins a history and is announced through the score events; the report later sums
 * that history per booster class.
 */
using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.Powerups;

/// <inheritdoc cref="IBoostersManager"/>
public class BoostersManager : IBoostersManager
{
    /// <summary>
    /// Only ever added to, so the report covers the lifetime of this instance.
    /// </summary>
    private readonly List<Booster> _boostersHistory = [];
    /// <summary>
    /// A type has a key only while at least one booster is waiting; a missing key means zero, which
    /// the lookups below rely on.
    /// </summary>
    private readonly Dictionary<BoostersType, int> _collectedBoosters = [];
    private readonly ScoreEvents _scoreEvents = EventLocator.Find<ScoreEvents>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly LocalizationService _localizationService = ServiceLocator.Get<LocalizationService>();

    /// <summary>Boosters that are collected but not yet applied.</summary>
    public IReadOnlyDictionary<BoostersType, int> CollectedBoosters => _collectedBoosters;

    /// <summary>
    /// Looked up at each use, then handed to the booster, so a later balance change does not alter
    /// boosters already in the history.
    /// </summary>
    private float DistanceMultiplier => _balanceService.General[General.VehicleDistanceBoosterMultiplier].Value;
    private float ScoreMultiplier => _balanceService.General[General.VehicleScoreBoosterMultiplier].Value;

    public void PickupBooster(BoostersType type) => _collectedBoosters[type] = _collectedBoosters.GetValueOrDefault(type) + 1;

    /// <summary>Returns the amount that the collected boosters would add now.</summary>
    public float CalculateDistanceBoosterTempValue(float distance)
    {
        // With nothing collected, the method returns before the event, so listeners are not told
        // of a zero gain.
        if (!_collectedBoosters.TryGetValue(BoostersType.DistanceBooster, out var count))
            return 0;
        var value = DistanceBooster.CalculateBoostValue(distance, DistanceMultiplier, count);
        _scoreEvents.DistanceBoosterAvailalbe.Raise(value, count);
        return value;
    }

    /// <inheritdoc cref="CalculateDistanceBoosterTempValue"/>
    public float CalculateScoreBoosterTempValue(float score)
    {
        if (!_collectedBoosters.TryGetValue(BoostersType.ScoreBooster, out var count))
            return 0;
        var value = ScoreBooster.CalculateBoostValue(score, ScoreMultiplier, count);
        _scoreEvents.ScoreBoosterAvailalbe.Raise(value, count);
        return value;
    }

    /// <summary>Consumes the collected boosters and returns the amount that they add.</summary>
    public float ApplyCollectedDistanceBoosters(float endDistance) =>
        _collectedBoosters.Remove(BoostersType.DistanceBooster, out var count)
            ? ApplyCollected(new DistanceBooster(endDistance, DistanceMultiplier, count), ObjectiveKeys.VehicleDistance)
            : 0;

    /// <inheritdoc cref="ApplyCollectedDistanceBoosters"/>
    public float ApplyCollectedScoreBoosters(float endDistance) =>
        _collectedBoosters.Remove(BoostersType.ScoreBooster, out var count)
            ? ApplyCollected(new ScoreBooster(endDistance, ScoreMultiplier, count), ObjectiveKeys.VehicleScore)
            : 0;

    /// <summary>
    /// Records any booster, including kinds that are never counted as pickups. The history keeps
    /// the instance itself, and BoostValue is computed on each read, so changing its count
    /// afterwards also changes the report.
    /// </summary>
    public void ApplyBooster(Booster booster, ObjectiveKeys objectiveKey, bool additive)
    {
        _boostersHistory.Add(booster);
        _scoreEvents.BoosterApplied.Raise(booster, objectiveKey, additive);
    }

    /// <summary>All boosters applied in the run, grouped by kind.</summary>
    public List<BoosterRecord> GetBoostersReport()
    {
        // Groups by runtime class, so two score boosters with counts 2 and 1 and values 20 and 10
        // become one record of 3 and 30. An empty history gives an empty list.
        List<BoosterRecord> report =
        [
            .. _boostersHistory
                .GroupBy(booster => booster.GetType())
                .Select(kind => new BoosterRecord(
                    kind.First().GetName(_localizationService),
                    kind.Sum(booster => booster.count),
                    kind.Sum(booster => booster.BoostValue)
                )),
        ];
        foreach (var record in report)
            Log.Debug("+{0} ({1}x{2})", record.Value, record.Count, record.Booster);
        return report;
    }

    private float ApplyCollected(Booster booster, ObjectiveKeys key)
    {
        ApplyBooster(booster, key, true);
        return booster.BoostValue;
    }
}
