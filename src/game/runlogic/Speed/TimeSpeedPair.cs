namespace Talvo.GameLogic;

/// <summary>A game speed, and the seconds of running after which it begins.</summary>
public readonly record struct TimeSpeedPair(float Time, float Speed);
