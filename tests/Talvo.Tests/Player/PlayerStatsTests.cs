/*
 * Checks how finished runs change the player's statistics and how a run is written for the server.
 * Run builds a PlayerStatUpdate from objective counts, and UpdatePlayerStats merges it into a
 * PlayerStats that was read from JSON, using the balance to look up what the run refers to. The
 * class adds a league table to the balance of PlayerTest, because the records include the highest
 * league.
 */
using Talvo.Balance.Data;
using Talvo.Objectives;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

public sealed class PlayerStatsTests()
    : PlayerTest("""{"EndlessLeague": {"kind": 44, "prototypes": [{"id": 44.0.1.1}, {"id": 44.0.1.2}, {"id": 44.0.1.3}]}}""")
{
    [Fact]
    public void A_run_raises_the_records_and_counts_for_its_agent_vehicle_and_pigeons()
    {
        PlayerStats stats = new(
            Read(
                """
                {"total_distance": 5000, "max_distance": 800, "max_score": 70, "max_league": 44.0.1.2, "chars_used": {"3.1.1.1": 4},
                 "vehicle_times": {"6.1.1.1": 42}, "pigeon_times": {"nobody": 1}}
                """
            )
        );
        // An unknown pigeon name costs one logged error, and the rest of the document is still
        // read.
        Assert.Contains("'nobody'", Assert.Single(TakeErrors()));

        stats.UpdatePlayerStats(Run("3.1.1.1", distance: 500, vehicle: 12.5f, score: 90), Balance);
        // The distance of this run is 500 + 12.5, below the record of 800, while the score of 90
        // beats 70. TotalDistance keeps the value that was read, and a run without a league leaves
        // MaxLeagueID alone.
        Assert.Equal((800, 90, 5000, Id("44.0.1.2")), (stats.MaxDistance, stats.MaxScore, stats.TotalDistance, stats.MaxLeagueID));
        stats.UpdatePlayerStats(Run("3.1.1.1", distance: 900, vehicle: 13.5f, league: "44.0.1.3"), Balance);
        stats.UpdatePlayerStats(Run("3.1.1.2", league: "44.0.1.1"), Balance);

        Assert.Equal((900 + 13, Id("44.0.1.3")), (stats.MaxDistance, stats.MaxLeagueID));
        Assert.Equal(new() { [Id("3.1.1.1")] = 6, [Id("3.1.1.2")] = 1 }, stats.CharacterSkinUseCount);
        Assert.Equal(new() { [Id("6.1.1.1")] = 42 + 12 + 14 }, stats.VehicleTimes);
        Assert.Equal(3 * 1.5f, stats.PigeonTimes[Id("37.1.1.4")]);
    }

    [Fact]
    public void The_server_gets_a_run_with_the_pigeons_by_their_ids()
    {
        var report = Run("3.1.1.1", distance: 10, vehicle: 20, score: 30).ToJObject();

        Assert.Equal(
            Read(
                    """
                    {"distance": 30, "score": 30, "vehicleTime": 20, "runLength": 60,
                     "pigeon_times": {"37.1.1.4": 1.5, "37.1.1.1": 0, "37.1.1.2": 0, "37.1.1.3": 0}, "leagueID": 0, "characterID": 3.1.1.1}
                    """
                )
                .ToJson(),
            report.ToJson()
        );
    }

    private PlayerStatUpdate Run(string agent, float distance = 0, float vehicle = 0, float score = 0, string? league = null)
    {
        // The vehicle amount is split into Value and ExtraValue, so a result is right only if both
        // are added. It counts as time and as distance: 10 on foot and 20 by vehicle are reported
        // as a distance of 30.
        ObjectiveStats stats = new()
        {
            [new(ObjectiveKeys.Distance)] = new() { Value = distance },
            [new(ObjectiveKeys.VehicleDistance)] = new() { Value = vehicle - 1, ExtraValue = 1 },
            [new(ObjectiveKeys.IngameTime)] = new() { Value = 60 },
            [new(ObjectiveKeys.PigeonTimePipsa)] = new() { Value = 1.5f },
            [new(ObjectiveKeys.PigeonTimeDravel)] = new(),
            [new(ObjectiveKeys.PigeonTimeMurtle)] = new(),
            [new(ObjectiveKeys.PigeonTimeSkellow)] = new(),
        };
        EndlessLeagueData? row = league is null ? null : Balance.EndlessLeague.Get(Id(league));
        return new(stats, Id(agent), score, row);
    }
}
