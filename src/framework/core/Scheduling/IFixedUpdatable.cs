namespace Korvat.Core;

/// <summary>Ticked every fixed step with the step's duration.</summary>
public interface IFixedUpdatable
{
    void FixedTick(float dt);
}
