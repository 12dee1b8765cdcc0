namespace Talvo.Powerups;

/// <summary>What a ride has collected to raise its result.</summary>
public interface IBoostersManager
{
    void PickupBooster(BoostersType type);
}
