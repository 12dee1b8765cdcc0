namespace Korvat.Core;

/// <summary>Is called in every fixed step, with its length.</summary>
public interface IFixedUpdatable
{
    void FixedTick(float dt);
}
