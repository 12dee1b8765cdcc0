using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Game.Tests;

/// <summary>
/// Generates the statistics of an ordinary player's runs without playing them. The runner crashes after varying distances, and collects at
/// fixed rates until then; a mission also ends at its last star.
/// </summary>
internal sealed class RunModel(int seed)
{
    /// <summary>
    /// Mean distance of a run that starts at difficulty 2, as field training does. Each further level of difficulty reduces it.
    /// </summary>
    private const float MeanMetersToCrash = 1000;
    private const float ShareLostPerDifficulty = 0.1f;
    private const float MinMeters = 100;
    private const float MetersPerSecond = 13.3f;
    private const float SuitcaseChance = 0.4f;

    /// <summary>An objective without a rate below reaches its last star in this distance, or 1 if it is not the level's.</summary>
    private const float MetersForOtherObjectives = 1200;

    /// <summary>The type byte of the objectives that the server counts.</summary>
    private const int OutsideRuns = 2;

    private static readonly Dictionary<ObjectiveKeys, float> RatesPerKilometer = new()
    {
        [ObjectiveKeys.Distance] = 1000,
        [ObjectiveKeys.IngameTime] = 1000 / MetersPerSecond,
        [ObjectiveKeys.CollectSoftCurrency] = 150,
        [ObjectiveKeys.ActionScore] = 1500,
        [ObjectiveKeys.Jump] = 6,
        [ObjectiveKeys.Slide] = 4,
        [ObjectiveKeys.GadgetUse] = 2,
    };

    /// <summary>Increment of a low-discrepancy sequence, which distributes the distances evenly even over a few runs.</summary>
    private const float GoldenRatio = 0.618034f;

    private readonly Random _random = new(seed);
    private float _luck = seed * GoldenRatio;

    /// <summary>Returns the statistics of a run and puts its suitcases into the mode.</summary>
    public ObjectiveStats Play(GmBase mode)
    {
        var grid = mode.LevelData!.GetObjectives(mode.LevelDifficulty);
        var targets = new[] { grid[0, 2], grid[1, 2] }.OfType<Objective>().Where(target => target.Value > 0).ToList();
        var mean = MeanMetersToCrash * (1 - ShareLostPerDifficulty * (mode.StartDifficulty - 2));
        _luck = (_luck + GoldenRatio) % 1;
        var meters = MinMeters - (mean - MinMeters) * MathF.Log(1 - _luck);
        if (targets.Count > 0)
            meters = MathF.Min(meters, targets.Max(target => target.Value / RatePerMeter(target)) + 1);

        ObjectiveStats stats = new();
        foreach (var objective in Enum.GetValues<ObjectiveKeys>().Select(key => new Objective(key)).Concat(targets))
            stats[objective] = new() { Value = meters * RatePerMeter(objective) };
        mode.ItemDrop = PickUpSuitcases(mode, meters);
        stats[new(ObjectiveKeys.PickupBriefcases)] = new()
        {
            Value = MathF.Max(mode.ItemDrop.CollectedItems, stats[new(ObjectiveKeys.PickupBriefcases)]!.Value),
        };
        return stats;
    }

    private static float RatePerMeter(Objective objective) =>
        RatesPerKilometer.TryGetValue(objective.Key, out var rate) ? rate / 1000
        : BalanceUtils.GetType(objective.ID) == OutsideRuns ? 0
        : MathF.Max(1, objective.Value) / MetersForOtherObjectives;

    private ItemDrop PickUpSuitcases(GmBase mode, float meters)
    {
        var period = ServiceLocator.Get<BalanceService>().General[
            mode.IsEndless() ? General.DropChancePeriodEndless : General.DropChancePeriod
        ];
        ItemDrop drop = new() { DistanceInterval = period.Value };
        for (var distance = period.Value - 1; distance < meters; distance += period.Value)
            if (_random.NextSingle() < SuitcaseChance)
                drop.PickUp(distance);
        return drop;
    }
}
