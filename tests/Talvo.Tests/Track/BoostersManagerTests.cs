/*
 * Checks how BoostersManager turns collected boosters into a bonus for distance and score, and how
 * it sums them up in its report. The constructor binds the balance values and the localization,
 * attaches listeners that write each event to _raised as text, and creates the manager last. Tests
 * compare the returned numbers and, where events matter, the texts in _raised.
 */
using Korvat.Core;
using Korvat.Localization;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Score;

namespace Talvo.Tests.Track;

public sealed class BoostersManagerTests : StageTest
{
    private readonly BoostersManager _boosters;
    private readonly List<string> _raised = [];

    public BoostersManagerTests()
    {
        ServiceLocator.Bind(
            BalanceDocuments.Load(
                """{"General": {"kind": 27, "prototypes": [{"id": 27.9.1.20, "value": 1.1}, {"id": 27.9.1.21, "value": 0.5}]}}"""
            )
        );
        ServiceLocator.Bind(new LocalizationService());
        // Drops the listeners left by earlier tests, so that _raised holds only what this test
        // causes.
        EventLocator.Destroy();
        var events = EventLocator.Find<ScoreEvents>();
        events.DistanceBoosterAvailalbe.AddListener((value, count) => _raised.Add($"{value:0} from {count}"));
        events.BoosterApplied.AddListener((booster, key, _) => _raised.Add($"{key} +{booster.BoostValue:0}"));
        _boosters = new();
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        base.Dispose();
    }

    [Fact]
    public void Collected_boosters_raise_the_result_of_a_ride_once()
    {
        // With nothing collected the bonus is 0 and no event is raised.
        Assert.Equal(0, _boosters.CalculateDistanceBoosterTempValue(1000));
        Collect(BoostersType.DistanceBooster, 2);
        Collect(BoostersType.ScoreBooster, 3);
        // Distance boosters multiply: two of 1.1 make 1.21, which adds 210 to 1000. This call only
        // previews the bonus and does not use the boosters up.
        Assert.Equal(210, _boosters.CalculateDistanceBoosterTempValue(1000), 0.01);
        Assert.Equal(210, _boosters.ApplyCollectedDistanceBoosters(1000), 0.01);
        // The first call has used up the boosters, so a second adds nothing and raises no event.
        Assert.Equal(0, _boosters.ApplyCollectedDistanceBoosters(1000));
        // Score boosters add up instead: three of 0.5 make 1.5, which adds 3000 to 2000.
        Assert.Equal(3000, _boosters.ApplyCollectedScoreBoosters(2000));
        Assert.Equal(["210 from 2", "VehicleDistance +210", "VehicleScore +3000"], _raised);
    }

    [Fact]
    public void The_report_counts_boosters_of_a_kind_together()
    {
        _boosters.ApplyBooster(new ScoreBooster(200, 0.5f, 1), ObjectiveKeys.VehicleScore, true);
        _boosters.ApplyBooster(new RunPerformanceBooster(100, 0.2f), ObjectiveKeys.VehicleDistance, true);
        _boosters.ApplyBooster(new ScoreBooster(50, 0.5f, 2), ObjectiveKeys.VehicleScore, true);
        // The score boosters give 200 x 0.5 x 1 = 100 and 50 x 0.5 x 2 = 50, so 150 from 1 + 2 = 3
        // boosters. The performance booster gives 100 x 0.2 = 20. Kinds are listed in the order of
        // their first use.
        Assert.Equal([(3, 150f), (1, 20f)], _boosters.GetBoostersReport().Select(record => (record.Count, record.Value)));
    }

    private void Collect(BoostersType type, int count)
    {
        for (var i = 0; i < count; i++)
            _boosters.PickupBooster(type);
    }
}
