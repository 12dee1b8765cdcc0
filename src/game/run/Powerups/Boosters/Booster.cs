using Korvat.Localization;

namespace Talvo.Powerups;

/// <summary>Increases one value of the run's result.</summary>
public abstract class Booster(float originalVlue, int count)
{
    /// <summary>The number of boosters of this kind that the instance represents.</summary>
    public int count = count;

    /// <summary>The value before the boost.</summary>
    public float OriginalVlue => originalVlue;

    /// <summary>The amount added.</summary>
    public float BoostValue => CalculateBoostValueInternal();

    public abstract string GetName(LocalizationService localizationService);

    protected abstract float CalculateBoostValueInternal();
}
