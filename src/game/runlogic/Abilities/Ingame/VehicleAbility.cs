using Korvat.Core;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;

namespace Talvo.Abilities.Ingame;

/// <summary>Times a vehicle ride.</summary>
public class VehicleAbility : TimeBasedAbility
{
    private readonly AbilityEvents _events = EventLocator.Find<AbilityEvents>();

    /// <summary>Seconds added by a time extension pickup.</summary>
    private readonly float _boosTime = ServiceLocator.Find<BalanceService>()?.General[General.TimeExtensionPickup].Value ?? 3;

    private int _armor = 3;

    public VehicleAbility(VehicleModeData? data)
    {
        ID = data?.ID ?? 0;
        Init(data?.Duration ?? 0, cooldown: 0);
    }

    public override uint ID { get; }
    public override bool HasAbility => true;
    public Action? OnActivate { get; set; }
    public Action<bool>? OnDeactivate { get; set; }

    /// <summary>Extends the current ride only.</summary>
    public void ApplyTimeBoost() => Duration += _boosTime;

    /// <summary>The ride ends when the armour reaches zero. Armour is not restored for the next ride.</summary>
    public void ApplyArmorDmg()
    {
        _armor--;
        if (_armor <= 0)
            Deactivate(instant: false);
    }

    protected override void InnerUpdate(float deltaTime) => _events.OnVehicleUpdate.Raise(this);

    protected override bool InnerActivate()
    {
        _events.OnVehicleActivate.Raise(this);
        OnActivate?.Invoke();
        return true;
    }

    protected override void InnerDeactivate(bool instant)
    {
        _events.OnVehicleDeActivate.Raise(this);
        OnDeactivate?.Invoke(instant);
    }
}
