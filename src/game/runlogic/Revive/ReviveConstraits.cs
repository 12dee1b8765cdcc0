namespace Talvo.Revive;

/// <summary>What the revive window may offer.</summary>
/// <param name="ReviveTimes">The price level, from 0 on.</param>
public readonly record struct ReviveConstraits(int ReviveTimes, bool CanBuyRevive, bool CanWatchVideo);
