namespace Talvo.Powerups;

/// <summary>The total of one kind of booster, for the result screen.</summary>
public readonly record struct BoosterRecord(string Booster, int Count, float Value);
