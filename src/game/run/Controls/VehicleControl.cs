namespace Talvo.Character;

/// <summary>Drives the runner's vehicle.</summary>
public interface VehicleControl : IControl
{
    Actor VehicleActor { get; set; }
}
