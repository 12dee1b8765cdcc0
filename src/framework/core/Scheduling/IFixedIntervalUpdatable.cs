namespace Korvat.Core;

/// <summary>Is called at moments of the wall clock.</summary>
public interface IFixedIntervalUpdatable
{
    void FixedIntervalTick();
}
