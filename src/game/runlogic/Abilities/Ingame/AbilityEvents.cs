using Korvat.Core;
using Talvo.Events;

namespace Talvo.Abilities.Ingame;

/// <summary>What becomes of the abilities in a run.</summary>
public sealed class AbilityEvents : EventGroup
{
    public readonly Dispatch<ITalvoActiveAbility> OnGadgetActivate = new();
    public readonly Dispatch<TimeBasedAbility> OnGadgetDeActivate = new();

    /// <summary>Every frame, as that of the vehicle.</summary>
    public readonly Dispatch<TimeBasedAbility> OnGadgetUpdate = new();
    public readonly Dispatch<TimeBasedAbility> OnGadgetCoolDownEnd = new();
    public readonly Dispatch<VehicleAbility> OnVehicleActivate = new();
    public readonly Dispatch<VehicleAbility> OnVehicleDeActivate = new();
    public readonly Dispatch<VehicleAbility> OnVehicleUpdate = new();
}
