/*
 * Computes a score gain that grows linearly with the count, using one static formula for both
 * previews and applied boosters.
 */
using Korvat.Localization;
using Talvo.Definitions;

namespace Talvo.Powerups;

/// <summary>Adds a fraction of the score per booster.</summary>
public class ScoreBooster(float originalVlue = 0, float multiplier = 0, int count = 1) : Booster(originalVlue, count)
{
    /// <summary>
    /// Score 1000, multiplier 0.25 and count 3 give 750.
    /// </summary>
    public static float CalculateBoostValue(float originalVlue, float multiplier, int count) => originalVlue * multiplier * count;

    public override string GetName(LocalizationService localizationService) => localizationService.Localize(LocalizationKeys.SCOREBOOSTER);

    protected override float CalculateBoostValueInternal() => CalculateBoostValue(OriginalVlue, multiplier, count);
}
