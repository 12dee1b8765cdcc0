namespace Talvo.Powerups;

/// <summary>Tracks the boosters collected during a ride.</summary>
public interface IBoostersManager
{
    void PickupBooster(BoostersType type);
}
