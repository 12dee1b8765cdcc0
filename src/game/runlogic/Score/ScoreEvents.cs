using Korvat.Core;
using Talvo.Events;
using Talvo.Objectives;
using Talvo.Powerups;

namespace Talvo.Score;

/// <summary>The counts of a run as they change.</summary>
public sealed class ScoreEvents : EventGroup
{
    /// <summary>Before, now, and whether the display shows it.</summary>
    public readonly Dispatch<ObjectiveValues, ObjectiveValues, bool> SoftCurrencyChanged = new();

    /// <summary>Before, now, and what has changed it.</summary>
    public readonly Dispatch<ObjectiveValues, ObjectiveValues, ObjectiveKeys> ActionScoreChanged = new();

    /// <summary>For the score and for the distance.</summary>
    public readonly Dispatch<float, float> BonusGained = new();
    public readonly Dispatch<float> FullScoreChanged = new();
    public readonly Dispatch<int> DistanceChanged = new();

    /// <summary>Before and now.</summary>
    public readonly Dispatch<float, float> ScoreMultiplierChanged = new();

    /// <summary>The count that it adds to, and whether it adds or replaces.</summary>
    public readonly Dispatch<Booster, ObjectiveKeys, bool> BoosterApplied = new();

    /// <summary>What the collected boosters would add now, and how many they are.</summary>
    public readonly Dispatch<float, int> DistanceBoosterAvailalbe = new();

    /// <inheritdoc cref="DistanceBoosterAvailalbe"/>
    public readonly Dispatch<float, int> ScoreBoosterAvailalbe = new();
}
