namespace Talvo.GameLogic;

/// <summary>A game speed and the run time in seconds at which it starts.</summary>
public readonly record struct TimeSpeedPair(float Time, float Speed);
