namespace Korvat.Core;

/// <summary>Is called at a regular interval, with the interval as it was asked for.</summary>
public interface IIntervalUpdatable
{
    void IntervalTick(float dt);
}
