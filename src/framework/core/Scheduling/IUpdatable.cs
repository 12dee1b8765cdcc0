namespace Korvat.Core;

/// <summary>Ticked every frame with the scaled delta time.</summary>
public interface IUpdatable
{
    void Tick(float dt);
}
