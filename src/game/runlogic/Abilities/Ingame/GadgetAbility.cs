using Talvo.Events;
using Talvo.GameLogic;

namespace Talvo.Abilities.Ingame;

/// <summary>Times the gadget's duration and cooldown.</summary>
public class GadgetAbility : TimeBasedAbility
{
    private readonly AbilityEvents _events = EventLocator.Find<AbilityEvents>();

    public GadgetAbility(Gadget? data)
    {
        Data = data;
        if (HasAbility)
            Init(data!.Duration, data.CoolDown);
    }

    public Gadget? Data { get; }
    public override uint ID => Data?.ID ?? 0;
    public override bool HasAbility => Data is { HasGadget: true };

    /// <summary>Prevents activation for a whole boss fight.</summary>
    public bool IsBlocked { get; set; }

    /// <summary>Prevents activation on a part of a road. Unlike the disabled flag, it is not reset by a revive.</summary>
    public bool IsForbiddenByRoad { get; set; }

    public override bool CanActivate => base.CanActivate && !IsBlocked && !IsForbiddenByRoad;

    public Action? OnActivate { get; set; }

    /// <summary>The argument is true if the exit animation is skipped.</summary>
    public Action<bool>? OnDeactivate { get; set; }

    protected override void InnerUpdate(float deltaTime) => _events.OnGadgetUpdate.Raise(this);

    protected override bool InnerActivate()
    {
        _events.OnGadgetActivate.Raise(this);
        OnActivate?.Invoke();
        return true;
    }

    protected override void InnerDeactivate(bool instant)
    {
        _events.OnGadgetDeActivate.Raise(this);
        OnDeactivate?.Invoke(instant);
    }

    protected override void OnCooldownEnded() => _events.OnGadgetCoolDownEnd.Raise(this);
}
