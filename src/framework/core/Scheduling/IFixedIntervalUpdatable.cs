namespace Korvat.Core;

/// <summary>Ticked at fixed wall-clock times.</summary>
public interface IFixedIntervalUpdatable
{
    void FixedIntervalTick();
}
