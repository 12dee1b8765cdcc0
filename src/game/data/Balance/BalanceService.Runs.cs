using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <content>Endless events, and what agents meet and use in runs.</content>
public partial class BalanceService
{
    public LiveOpsEndlessData? GetActiveEndlessEventInTime(DateTime time) =>
        LiveOpsEndless.SortedData.FirstOrDefault(row => row.IsAvailableInTime(time));

    /// <summary>From here on the table of events is sorted by their starts.</summary>
    public LiveOpsEndlessData? GetNextEndlessEvent(DateTime now)
    {
        LiveOpsEndless.SortBy(row => row.StartDate);
        return LiveOpsEndless.SortedData.FirstOrDefault(row => row.StartDate > now);
    }

    public List<EndlessLeagueData> GetLeagues(uint eventId) =>
        LiveOpsEndless.TryGet(eventId, out var row)
            ? EndlessLeague.GetDataByIds(row.References ?? [])
            : throw new ArgumentException($"Unkown endless event id: {eventId}", "enventID");

    public PigeonSkinData? GetPigeonSkinOfLaneObject(uint laneobjectBalancId) =>
        Pigeons.Rows.Values.FirstOrDefault(row => row.RefLaneObjectType == laneobjectBalancId);

    /// <summary>The vehicle among the skills of an agent, or 0.</summary>
    public uint GetVehicleIDByCharacterSkinID(uint characterSkinId) =>
        CharacterSkinAbilities
            .GetDataByReference(characterSkinId)
            ?.Select(row => row.AbilityReference)
            .FirstOrDefault(id => BalanceUtils.GetGameDataKind(id) == GameDataKind.VehicleSkin)
        ?? 0;
}
