namespace Talvo.Character;

/// <summary>Makes the control of a flying runner.</summary>
public interface FlyControlProvider
{
    /// <param name="CharacterSpeed">How fast he runs.</param>
    FlyControl GetFlyControl(float CharacterSpeed);
}
