using Korvat.Core;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Powerups;

namespace Talvo.Score;

/// <summary>Events raised when a run's score values change.</summary>
public sealed class ScoreEvents : EventGroup
{
    /// <summary>Arguments: the old values, the new values, and whether the HUD shows the change.</summary>
    public readonly Dispatch<ObjectiveValues, ObjectiveValues, bool> SoftCurrencyChanged = new();

    /// <summary>Arguments: the old values, the new values, and the cause.</summary>
    public readonly Dispatch<ObjectiveValues, ObjectiveValues, ObjectiveKeys> ActionScoreChanged = new();

    /// <summary>Arguments: the score bonus and the distance bonus.</summary>
    public readonly Dispatch<float, float> BonusGained = new();
    public readonly Dispatch<float> FullScoreChanged = new();
    public readonly Dispatch<int> DistanceChanged = new();

    /// <summary>Arguments: the old and the new multiplier.</summary>
    public readonly Dispatch<float, float> ScoreMultiplierChanged = new();

    /// <summary>Arguments: the booster, the statistic that it affects, and whether it adds or replaces.</summary>
    public readonly Dispatch<Booster, ObjectiveKeys, bool> BoosterApplied = new();

    /// <summary>Arguments: the current value of the collected boosters and their count.</summary>
    public readonly Dispatch<float, int> DistanceBoosterAvailalbe = new();

    /// <inheritdoc cref="DistanceBoosterAvailalbe"/>
    public readonly Dispatch<float, int> ScoreBoosterAvailalbe = new();
}
