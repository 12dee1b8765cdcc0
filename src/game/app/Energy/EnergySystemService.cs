using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>
/// What episodes are paid with. It refills by itself: the inventory holds the amount at the last refill that the server counted,
/// and what has come since is reckoned here.
/// </summary>
public class EnergySystemService : IService
{
    private const int DefaultRefillRate = 3600;

    /// <summary>By energy, the time from which refills are counted. In UTC.</summary>
    private readonly Dictionary<uint, DateTime> _energyResets = [];
    private BalanceService _balanceService = null!;
    private TimeService _timeService = null!;
    private IHttpService _httpService = null!;
    private UserEvents _userEvents = null!;

    public void Initialize()
    {
        _balanceService = ServiceLocator.Find<BalanceService>()!;
        _timeService = ServiceLocator.Find<TimeService>()!;
        _httpService = ServiceLocator.Find<IHttpService>()!;
        _userEvents = EventLocator.Find<UserEvents>();
        _userEvents.ProgressInited.AddListener(UserProgressInited);
    }

    /// <summary>Without a time of the last refill everything counts as full.</summary>
    public void UserProgressInited(long userId, JObject obj) =>
        SetServerResetTime(
            long.TryParse(obj[ServerFields.LAST_ENERGY_REFILL].AsString(), out var ticks) ? new(ticks, DateTimeKind.Utc) : DateTime.MinValue
        );

    public void SetServerResetTime(DateTime dateTime)
    {
        foreach (var currency in _balanceService.Currencies.Rows.Values)
            if (currency.IsEnergy())
                _energyResets[currency.ID] = dateTime;
    }

    /// <summary>In seconds for each unit.</summary>
    public int GetEnergyRefillRate() =>
        _balanceService.General.ContainsKey(General.EnergyRefillRate)
            ? _balanceService.General[General.EnergyRefillRate].IntValue
            : DefaultRefillRate;

    /// <summary>Whether something has refilled since the server counted.</summary>
    public bool NeedsReset(uint id) =>
        !_energyResets.TryGetValue(id, out var reset) || _timeService.IsIntervalPassed(reset, GetEnergyRefillRate());

    public bool IsOtherDay(uint id) => !_energyResets.TryGetValue(id, out var reset) || _timeService.IsOtherDay(reset);

    /// <summary>Nothing for what is no energy.</summary>
    public void SetEnergyResetTime(uint id, DateTime resetTime)
    {
        if (_energyResets.ContainsKey(id))
            _energyResets[id] = resetTime;
    }

    public DateTime GetEnergyResetTime(uint id) => _energyResets.GetValueOrDefault(id, DateTime.MaxValue);

    /// <summary>Refills stop at the maximum; what is above it stays.</summary>
    public int GetEnergy(uint id, int actualEnergy, int maxEnergy)
    {
        if (!NeedsReset(id) || actualEnergy >= maxEnergy)
            return actualEnergy;
        var elapsed = _timeService.GetServerTime() - _energyResets.GetValueOrDefault(id);
        return actualEnergy + (int)Math.Min(maxEnergy - actualEnergy, Math.Floor(elapsed.TotalSeconds / GetEnergyRefillRate()));
    }

    /// <summary>Pays for a level. Whether the server took it.</summary>
    public Task<bool> UseEpisodeEnergy(uint episodeId, uint levelId, uint energyId, int difficulty) =>
        UseEnergy(
            ServerEndpoints.ENERGY_USE_EPISODE,
            episodeId,
            energyId,
            new()
            {
                [ServerFields.REFERENCE] = episodeId,
                [ServerFields.LEVEL_ID] = levelId,
                [ServerFields.DIFFICULTY] = difficulty,
            }
        );

    /// <summary>Pays for an endless event. Whether the server took it.</summary>
    public Task<bool> UseLiveOpsEndlessEnergy(uint liveOpsEndlessId, uint energyId) =>
        UseEnergy(ServerEndpoints.ENERGY_USE_ENDLESS, liveOpsEndlessId, energyId, new() { [ServerFields.REFERENCE] = liveOpsEndlessId });

    private async Task<bool> UseEnergy(string endpoint, uint usedFor, uint energyId, JObject body)
    {
        var response = await _httpService.Ask($"{ServerEndpointGroups.ENERGYSYSTEM}/{endpoint}", body);
        if (response.GetAnswer() is not { } answer)
        {
            await response.ShowFailure(LocalizationKeys.FAILEDUSEENERGY);
            return false;
        }
        if (answer[ServerFields.LAST_ENERGY_REFILL].AsDate() is { } refill)
            SetEnergyResetTime(energyId, refill);
        _userEvents.EnergyUpdated.Raise(usedFor);
        return true;
    }
}
