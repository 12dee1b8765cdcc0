using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo;

/// <summary>
/// Energy is the currency that levels cost, and it refills over time. The inventory holds the amount as of the server's last refill; this
/// service adds the refills since then.
/// </summary>
public class EnergySystemService : IService
{
    private const int DefaultRefillRate = 3600;

    /// <summary>UTC time of the last refill, by energy currency id.</summary>
    private readonly Dictionary<uint, DateTime> _energyResets = [];
    private BalanceService _balanceService = null!;
    private TimeService _timeService = null!;
    private IHttpService _httpService = null!;
    private UserEvents _userEvents = null!;

    public void Initialize()
    {
        _balanceService = ServiceLocator.Get<BalanceService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _userEvents = EventLocator.Find<UserEvents>();
        _userEvents.ProgressInited.AddListener(UserProgressInited);
    }

    /// <summary>A missing refill time makes every energy count as full.</summary>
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

    /// <summary>Seconds per unit of energy.</summary>
    public int GetEnergyRefillRate() =>
        _balanceService.General.ContainsKey(General.EnergyRefillRate)
            ? _balanceService.General[General.EnergyRefillRate].IntValue
            : DefaultRefillRate;

    /// <summary>True if at least one unit has refilled since the server's last refill.</summary>
    public bool NeedsReset(uint id) =>
        !_energyResets.TryGetValue(id, out var reset) || _timeService.IsIntervalPassed(reset, GetEnergyRefillRate());

    public bool IsOtherDay(uint id) => !_energyResets.TryGetValue(id, out var reset) || _timeService.IsOtherDay(reset);

    /// <summary>Ignores ids that are not energy currencies.</summary>
    public void SetEnergyResetTime(uint id, DateTime resetTime)
    {
        if (_energyResets.ContainsKey(id))
            _energyResets[id] = resetTime;
    }

    public DateTime GetEnergyResetTime(uint id) => _energyResets.GetValueOrDefault(id, DateTime.MaxValue);

    /// <summary>Returns the stored energy plus refills. Refills stop at the maximum; a stored amount above it is not reduced.</summary>
    public int GetEnergy(uint id, int actualEnergy, int maxEnergy)
    {
        if (!NeedsReset(id) || actualEnergy >= maxEnergy)
            return actualEnergy;
        var elapsed = _timeService.GetServerTime() - _energyResets.GetValueOrDefault(id);
        return actualEnergy + (int)Math.Min(maxEnergy - actualEnergy, Math.Floor(elapsed.TotalSeconds / GetEnergyRefillRate()));
    }

    /// <summary>Spends the energy for a level. Returns true on success.</summary>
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

    /// <summary>Spends the energy for an endless run. Returns true on success.</summary>
    public Task<bool> UseLiveOpsEndlessEnergy(uint liveOpsEndlessId, uint energyId) =>
        UseEnergy(ServerEndpoints.ENERGY_USE_ENDLESS, liveOpsEndlessId, energyId, new() { [ServerFields.REFERENCE] = liveOpsEndlessId });

    private async Task<bool> UseEnergy(string endpoint, uint usedFor, uint energyId, JObject body)
    {
        var response = await _httpService.SendBlocking(ServerEndpointGroups.ENERGYSYSTEM, endpoint, body);
        if (response.GetJson() is not { } json)
        {
            await response.ShowFailure(LocalizationKeys.FAILEDUSEENERGY);
            return false;
        }
        if (json[ServerFields.LAST_ENERGY_REFILL].AsDate() is { } refill)
            SetEnergyResetTime(energyId, refill);
        _userEvents.EnergyUpdated.Raise(usedFor);
        return true;
    }
}
