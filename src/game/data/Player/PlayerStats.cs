/*
 * Keeps a player's records and totals, read from server JSON and then advanced locally run by run.
 * UpdatePlayerStats raises the maxima and adds to the per-id counts and sums. It must be called
 * once per run: a repeat leaves the maxima alone but counts the agent, vehicle and pigeon values
 * twice.
 */
using Korvat.Json;
using Korvat.Logging;
using Talvo.Balance;
using static Talvo.Definitions.PlayerStatFields;

namespace Talvo.Player;

/// <summary>Records and totals over all runs of a player.</summary>
public class PlayerStats
{
    /// <summary>
    /// Reads an empty object through the same constructor, so the three dictionaries exist before
    /// any response arrives.
    /// </summary>
    public PlayerStats()
        : this(JObject.Empty) { }

    public PlayerStats(JObject statsData)
    {
        TotalDistance = statsData[TOTAL_DISTANCE];
        MaxDistance = statsData[MAX_DISTANCE];
        MaxScore = statsData[MAX_SCORE];
        MaxLeagueID = statsData[MAX_LEAGUE];
        TotalRunLength = statsData[TOTAL_RUNLENGTH];
        MaxRunLength = statsData[MAX_RUNLENGTH];
        CharacterSkinUseCount = ReadById<int>(statsData[CHARACTERS_USED], value => value);
        VehicleTimes = ReadById<float>(statsData[VEHICLE_TIMES], value => value);
        PigeonTimes = ReadById<float>(statsData[PIGEONTIMES], value => value);
    }

    public float TotalDistance { get; set; }
    public float MaxDistance { get; set; }
    public double MaxScore { get; set; }
    public uint MaxLeagueID { get; set; }

    /// <summary>In seconds.</summary>
    public float TotalRunLength { get; set; }
    public float MaxRunLength { get; set; }
    public Dictionary<uint, int> CharacterSkinUseCount { get; set; }

    /// <summary>Metres driven, by vehicle id.</summary>
    public Dictionary<uint, float> VehicleTimes { get; set; }

    /// <summary>Seconds of support, by pigeon id.</summary>
    public Dictionary<uint, float> PigeonTimes { get; set; }

    /// <summary>Adds a run that the server has accepted. Total distance and run length are only updated by the server.</summary>
    public void UpdatePlayerStats(PlayerStatUpdate update, BalanceService balance)
    {
        MaxDistance = Math.Max(MaxDistance, update.Distance);
        MaxScore = Math.Max(MaxScore, update.Score);
        MaxRunLength = Math.Max(MaxRunLength, update.RunLength);
        // Leagues are compared by IsHigherLeague, not by id. If the stored id has no league row,
        // the run's league is taken without comparison.
        if (update.LeagueData is { } league && (balance.EndlessLeague[MaxLeagueID] is not { } best || league.IsHigherLeague(best)))
            MaxLeagueID = league.ID;
        // An agent without an entry counts from 0, so its first run stores 1.
        CharacterSkinUseCount[update.CharacterID] = CharacterSkinUseCount.GetValueOrDefault(update.CharacterID) + 1;
        // The update names no vehicle, so the id is derived from the agent. Runs without driving
        // skip the lookup and add no entry.
        if (update.VehicleTimes > 0)
            Add(VehicleTimes, balance.GetVehicleIDByCharacterSkinID(update.CharacterID), update.VehicleTimes);
        foreach (var (pigeon, seconds) in update.PigeonTimes)
            Add(PigeonTimes, pigeon, seconds);
    }

    /// <summary>
    /// Adds to the stored sum, or starts at 0: 12.5 and then 7.5 for one id give 20.
    /// </summary>
    private static void Add(Dictionary<uint, float> sums, uint id, float value) => sums[id] = sums.GetValueOrDefault(id) + value;

    /// <summary>Logs and skips keys that are not item ids.</summary>
    private static Dictionary<uint, T> ReadById<T>(JValue values, Func<JValue, T> read)
    {
        // Assigning by index lets a later key win when two parse to the same id, such as "7" and
        // "07"; Add would throw.
        Dictionary<uint, T> result = [];
        foreach (var (name, value) in values.AsObject())
            if (uint.TryParse(name, out var id))
                result[id] = read(value);
            else
                Log.Error("The player statistics have an entry for '{0}', which is not an item id.", name);
        return result;
    }
}
