namespace Korvat.Core;

/// <summary>Ticked at the end of every frame with the scaled delta time.</summary>
public interface ILateUpdatable
{
    void LateTick(float dt);
}
