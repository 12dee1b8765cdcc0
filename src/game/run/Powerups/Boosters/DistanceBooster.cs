/*
 * Computes a compounding distance gain by raising the multiplier to the count, then subtracting
 * the original distance to leave only the added part.
 */
using Korvat.Localization;
using Talvo.Definitions;

namespace Talvo.Powerups;

/// <summary>Multiplies a distance once per booster.</summary>
public class DistanceBooster(float originalVlue = 0, float multiplier = 0, int count = 1) : Booster(originalVlue, count)
{
    public float BoostMultiplier => MathF.Pow(multiplier, count);

    public static float CalculateBoostValue(float originalVlue, float multiplier, int count) =>
        new DistanceBooster(originalVlue, multiplier, count).BoostValue;

    public override string GetName(LocalizationService localizationService) =>
        localizationService.Localize(LocalizationKeys.DISTANCEBOOSTER);

    /// <summary>
    /// Distance 100, multiplier 1.5 and count 2 give 2.25 * 100 - 100 = 125.
    /// </summary>
    protected override float CalculateBoostValueInternal() => BoostMultiplier * OriginalVlue - OriginalVlue;
}
