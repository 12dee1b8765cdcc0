namespace Korvat.Core;

/// <summary>Is called in every frame, with the scaled time since the last one.</summary>
public interface IUpdatable
{
    void Tick(float dt);
}

/// <summary>Is called in every frame after everything else, with the scaled time since the last one.</summary>
public interface ILateUpdatable
{
    void LateTick(float dt);
}

/// <summary>Is called in every fixed step, with its length.</summary>
public interface IFixedUpdatable
{
    void FixedTick(float dt);
}

/// <summary>Is called at a regular interval, with the interval as it was asked for.</summary>
public interface IIntervalUpdatable
{
    void IntervalTick(float dt);
}

/// <summary>Is called at moments of the wall clock.</summary>
public interface IFixedIntervalUpdatable
{
    void FixedIntervalTick();
}
