namespace Korvat.Core;

/// <summary>Ticked at a regular interval with the requested interval length.</summary>
public interface IIntervalUpdatable
{
    void IntervalTick(float dt);
}
