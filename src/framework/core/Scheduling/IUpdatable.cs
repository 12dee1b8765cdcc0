namespace Korvat.Core;

/// <summary>Is called in every frame, with the scaled time since the last one.</summary>
public interface IUpdatable
{
    void Tick(float dt);
}
