using Korvat.Core;
using Talvo.Events;

namespace Talvo.Abilities.Ingame;

/// <summary>Events of the gadget and vehicle abilities in a run.</summary>
public sealed class AbilityEvents : EventGroup
{
    public readonly Dispatch<ITalvoActiveAbility> OnGadgetActivate = new();
    public readonly Dispatch<TimeBasedAbility> OnGadgetDeActivate = new();

    /// <summary>Raised every frame, like <see cref="OnVehicleUpdate"/>.</summary>
    public readonly Dispatch<TimeBasedAbility> OnGadgetUpdate = new();
    public readonly Dispatch<TimeBasedAbility> OnGadgetCoolDownEnd = new();
    public readonly Dispatch<VehicleAbility> OnVehicleActivate = new();
    public readonly Dispatch<VehicleAbility> OnVehicleDeActivate = new();
    public readonly Dispatch<VehicleAbility> OnVehicleUpdate = new();
}
