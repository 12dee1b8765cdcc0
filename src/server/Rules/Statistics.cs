/*
 * Folds a run's reported fields into the player's stored totals, records and sums by id, and turns
 * these into JSON for the client. Add changes the statistics object of the player in place, using
 * Count for the sums of vehicles and pigeons. Describe only reads it and uses ById for the nested
 * objects.
 */
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server.Rules;

/// <summary>Accumulates runs into the statistics shown in the player's profile.</summary>
internal static class Statistics
{
    /// <summary>
    /// Call it once per run: a second call with the same run would add its distance, time and run
    /// count again.
    /// </summary>
    public static void Add(RequestFields run, PlayerRequest request)
    {
        var statistics = request.Player.Statistics;
        var agent = run.Row(CHARACTER_ID, request.Balance.CharacterSkins).ID;
        var distance = run.NonNegative<float>(PlayerStatFields.DISTANCE);
        var seconds = run.NonNegative<float>(PlayerStatFields.RUNLENGTH);
        statistics.TotalDistance += distance;
        statistics.MaxDistance = Math.Max(statistics.MaxDistance, distance);
        statistics.TotalRunLength += seconds;
        statistics.MaxRunLength = Math.Max(statistics.MaxRunLength, seconds);
        // The score is not required to be non-negative, but a negative one cannot lower the stored
        // record.
        statistics.MaxScore = Math.Max(statistics.MaxScore, run.Number<float>(PlayerStatFields.SCORE));
        // Higher leagues have higher ids.
        statistics.MaxLeague = Math.Max(statistics.MaxLeague, ReadLeague(run, request));
        statistics.RunsByAgent[agent] = statistics.RunsByAgent.GetValueOrDefault(agent) + 1;
        // Runs without a vehicle value, or with an agent that has no vehicle, add no entry.
        // Despite the field's name, the value is summed as metres.
        if (
            run.NonNegative<long>(PlayerStatFields.VEHICLETIME) is > 0 and var metres
            && request.Balance.GetVehicleIDByCharacterSkinID(agent) is > 0 and var vehicle
        )
            Count(statistics.MetresByVehicle, vehicle, metres);
        // Unknown ids are rejected before they are counted, so they never become keys in the
        // stored sums.
        foreach (var (pigeon, time) in run.NonNegativeById<float>(PlayerStatFields.PIGEONTIMES))
        {
            if (!Enum.IsDefined((PigeonType)pigeon))
                throw new TalvoException($"There is no pigeon {pigeon}.", TalvoServerErrorCode.ParameterError);
            Count(statistics.SecondsByPigeon, pigeon, time);
        }
    }

    /// <summary>The keys of the nested objects must be numeric ids; any other key makes the client's login fail.</summary>
    public static JObject Describe(PlayerStatistics statistics) =>
        new()
        {
            [PlayerStatFields.TOTAL_DISTANCE] = ClientJson.Number(statistics.TotalDistance),
            [PlayerStatFields.MAX_DISTANCE] = ClientJson.Number(statistics.MaxDistance),
            [PlayerStatFields.MAX_SCORE] = ClientJson.Number(statistics.MaxScore),
            [PlayerStatFields.TOTAL_RUNLENGTH] = ClientJson.Number(statistics.TotalRunLength),
            [PlayerStatFields.MAX_RUNLENGTH] = ClientJson.Number(statistics.MaxRunLength),
            [PlayerStatFields.MAX_LEAGUE] = statistics.MaxLeague,
            [PlayerStatFields.CHARACTERS_USED] = ById(statistics.RunsByAgent, runs => runs),
            [PlayerStatFields.VEHICLE_TIMES] = ById(statistics.MetresByVehicle, ClientJson.Number),
            [PlayerStatFields.PIGEONTIMES] = ById(statistics.SecondsByPigeon, ClientJson.Number),
        };

    /// <summary>Returns 0 outside endless events.</summary>
    private static uint ReadLeague(RequestFields run, PlayerRequest request) =>
        run.Number<uint>(LEAGUE_ID) == 0 ? 0 : run.Row(LEAGUE_ID, request.Balance.EndlessLeague).ID;

    /// <summary>
    /// An id without an entry starts from 0: 12.5 stored plus 3 gives 15.5, and a first 3 gives 3.
    /// </summary>
    private static void Count(Dictionary<uint, double> sums, uint id, double measure) => sums[id] = sums.GetValueOrDefault(id) + measure;

    /// <summary>
    /// Turns each numeric id into its decimal text, so id 7 becomes the key "7", and converts the
    /// value with the given function.
    /// </summary>
    private static JObject ById<T>(Dictionary<uint, T> counts, Func<T, JValue> describe) =>
        new(counts.ToDictionary(count => $"{count.Key}", count => describe(count.Value)));
}
