using Korvat.Json;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.Player;

/// <summary>The statistics of one run, as sent to the server.</summary>
public class PlayerStatUpdate
{
    private static readonly ObjectiveKeys[] PigeonKeys =
    [
        ObjectiveKeys.PigeonTimePipsa,
        ObjectiveKeys.PigeonTimeDravel,
        ObjectiveKeys.PigeonTimeMurtle,
        ObjectiveKeys.PigeonTimeSkellow,
    ];

    /// <param name="stats">Must contain the distances, the run time and the four pigeon times.</param>
    /// <param name="league">Null for runs outside endless events.</param>
    public PlayerStatUpdate(ObjectiveStats stats, uint characterID, float score, EndlessLeagueData? league)
    {
        Distance = ScoreController.GetFullDistanceScore(stats);
        VehicleTimes = (long)MathF.Round(ValueOf(ObjectiveKeys.VehicleDistance));
        RunLength = ValueOf(ObjectiveKeys.IngameTime);
        PigeonTimes = PigeonKeys.ToDictionary(key => (uint)PigeonEnumFactory.Get(key), ValueOf);
        CharacterID = characterID;
        Score = score;
        LeagueData = league;

        float ValueOf(ObjectiveKeys key) =>
            stats[new Objective(key)]?.GetFullValue() ?? throw new ArgumentException($"The run does not count {key}.", nameof(stats));
    }

    /// <summary>Distance on foot and by car in whole metres, as displayed during the run and on the results screen.</summary>
    public float Distance { get; set; }
    public double Score { get; set; }

    /// <summary>In seconds.</summary>
    public float RunLength { get; set; }
    public uint CharacterID { get; set; }

    /// <summary>Distance driven in metres, despite the name.</summary>
    public long VehicleTimes { get; set; }

    /// <summary>Seconds by pigeon id.</summary>
    public Dictionary<uint, float> PigeonTimes { get; set; }
    public EndlessLeagueData? LeagueData { get; set; }

    public JObject ToJObject()
    {
        var pigeonTimes = new JObject();
        foreach (var (pigeon, seconds) in PigeonTimes)
            pigeonTimes.Add($"{pigeon}", seconds);
        return new()
        {
            [PlayerStatFields.DISTANCE] = Distance,
            [PlayerStatFields.SCORE] = Score,
            [PlayerStatFields.VEHICLETIME] = VehicleTimes,
            [PlayerStatFields.RUNLENGTH] = RunLength,
            [PlayerStatFields.PIGEONTIMES] = pigeonTimes,
            [ServerFields.LEAGUE_ID] = LeagueData?.ID ?? 0,
            [ServerFields.CHARACTER_ID] = CharacterID,
        };
    }
}
