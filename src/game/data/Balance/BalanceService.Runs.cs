/*
 * Answers questions about a run from the loaded tables, so InitBalance must have filled them
 * first. Event lookups take the first match in SortedData, so row order decides between
 * overlapping events. The pigeon and vehicle lookups return null or 0 when nothing matches.
 */
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <content>Lookups for endless events, pigeons and vehicles.</content>
public partial class BalanceService
{
    public LiveOpsEndlessData? GetActiveEndlessEventInTime(DateTime time) =>
        LiveOpsEndless.SortedData.FirstOrDefault(row => row.IsAvailableInTime(time));

    /// <summary>Leaves the event table sorted by start date.</summary>
    public LiveOpsEndlessData? GetNextEndlessEvent(DateTime now)
    {
        LiveOpsEndless.SortBy(row => row.StartDate);
        // The comparison is strict, so an event that starts exactly now is not the next one.
        return LiveOpsEndless.SortedData.FirstOrDefault(row => row.StartDate > now);
    }

    /// <summary>
    /// An event without references asks for an empty id list, whereas an unknown id throws.
    /// </summary>
    public List<EndlessLeagueData> GetLeagues(uint eventId) =>
        LiveOpsEndless.TryGet(eventId, out var row)
            ? EndlessLeague.GetDataByIds(row.References ?? [])
            : throw new ArgumentException($"Unkown endless event id: {eventId}", "enventID");

    public PigeonSkinData? GetPigeonSkinOfLaneObject(uint laneobjectBalancId) =>
        Pigeons.Rows.Values.FirstOrDefault(row => row.RefLaneObjectType == laneobjectBalancId);

    /// <summary>Returns the id of the vehicle among an agent's skills, or 0.</summary>
    public uint GetVehicleIDByCharacterSkinID(uint characterSkinId) =>
        CharacterSkinAbilities
            .GetDataByReference(characterSkinId)
            ?.Select(row => row.AbilityReference)
            .FirstOrDefault(id => BalanceUtils.GetGameDataKind(id) == GameDataKind.VehicleSkin)
        ?? 0;
}
