namespace Talvo.Powerups;

/// <summary>All boosters of one kind, for the results.</summary>
public readonly record struct BoosterRecord(string Booster, int Count, float Value);
