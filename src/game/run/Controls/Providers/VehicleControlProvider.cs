namespace Talvo.Character;

/// <summary>Has the control of the runner's vehicle.</summary>
public interface VehicleControlProvider
{
    /// <summary>Null for a run without a vehicle.</summary>
    VehicleControl? GetVehicleControl();
}
