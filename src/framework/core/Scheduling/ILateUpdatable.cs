namespace Korvat.Core;

/// <summary>Is called in every frame after everything else, with the scaled time since the last one.</summary>
public interface ILateUpdatable
{
    void LateTick(float dt);
}
