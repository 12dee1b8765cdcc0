using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>Chooses the pickups of a ride.</content>
public partial class VehicleRun
{
    private const string BigSuitcase = "LO_Suitcase_Big";

    /// <summary>A separate generator, so that effects and sounds do not affect the sequence.</summary>
    private readonly Random _random = new(SharedRandom.Range(0, int.MaxValue));

    /// <summary>The total ride distance at which the next big suitcase spawns; 0 until the first ride.</summary>
    private float _suitcaseSpawntDistanceInterval;

    public LaneObjectSpawner? GetNextPickupToSpawn(LaneObjectSpawner spawner, string segmentGuid, float distance) =>
        ChoosePickup() is { } name ? spawner with { Name = name } : null;

    /// <summary>Each suitcase doubles the distance required for the next one.</summary>
    public bool CanSpawnSuitcase()
    {
        if (Score.GetVehicleDistance() <= _suitcaseSpawntDistanceInterval)
            return false;
        _suitcaseSpawntDistanceInterval *= 2;
        return true;
    }

    private string? ChoosePickup()
    {
        if (CanSpawnSuitcase())
            return BigSuitcase;
        if (Roll(General.DropchanceScoreBooster))
            return "LO_ScoreBooster";
        if (Roll(General.DropchanceTimeExtension))
            return "LO_Time_Extension";
        return Roll(General.DropchanceCarModeCoinBundle) ? "LO_CoinEpic00" : null;
    }

    private bool Roll(General chance) => RandomUtils.NextFloat(_random) < ValueOf(chance);
}
