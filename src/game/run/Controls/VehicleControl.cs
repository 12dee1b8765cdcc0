namespace Talvo.Character;

/// <summary>Controls the runner's vehicle.</summary>
public interface VehicleControl : IControl
{
    Actor VehicleActor { get; set; }
}
