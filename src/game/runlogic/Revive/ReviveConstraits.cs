namespace Talvo.Revive;

/// <summary>The options that the revive window may offer.</summary>
/// <param name="ReviveTimes">The zero-based price level.</param>
public readonly record struct ReviveConstraits(int ReviveTimes, bool CanBuyRevive, bool CanWatchVideo);
