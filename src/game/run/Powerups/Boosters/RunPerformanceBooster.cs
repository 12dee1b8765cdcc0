/*
 * Computes a bonus as a plain fraction of the original value, with the constructor setting the
 * count to 1.
 */
using Korvat.Localization;
using Talvo.Definitions;

namespace Talvo.Powerups;

/// <summary>Rewards a ride without crashes.</summary>
public class RunPerformanceBooster(float originalVlue = 0, float multiplier = 0) : Booster(originalVlue, 1)
{
    public override string GetName(LocalizationService localizationService) =>
        localizationService.Localize(LocalizationKeys.PERFORMANCEBOOST);

    /// <summary>
    /// A value of 200 with multiplier 0.25 gives 50.
    /// </summary>
    protected override float CalculateBoostValueInternal() => OriginalVlue * multiplier * count;
}
