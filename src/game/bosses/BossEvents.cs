using Korvat.Core;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.Bosses;

/// <summary>Events of a boss fight.</summary>
public sealed class BossEvents : EventGroup
{
    public readonly Dispatch<BossType> BossFightStarted = new();

    /// <summary>Carries the remaining health, from 0 to 1.</summary>
    public readonly Dispatch<float> BossHealtUpdatePercent = new();
    public readonly Dispatch<BossType> BossHit = new();
    public readonly Dispatch<BossType> BossDefeated = new();

    /// <summary>Raised after the cinematic of a fight that the boss won.</summary>
    public readonly Dispatch<BossType> BossFightLost = new();
}
