namespace Talvo;

/// <summary>A run's result whose bonus reward the player asks for.</summary>
public sealed class BonusRewardGameResult;
