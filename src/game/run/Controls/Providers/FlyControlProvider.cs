namespace Talvo.Character;

/// <summary>Creates the flight control.</summary>
public interface FlyControlProvider
{
    /// <param name="CharacterSpeed">The on-foot speed.</param>
    FlyControl GetFlyControl(float CharacterSpeed);
}
