namespace Talvo.Character;

/// <summary>Provides the vehicle control.</summary>
public interface VehicleControlProvider
{
    /// <summary>Null if the run has no vehicle.</summary>
    VehicleControl? GetVehicleControl();
}
