using Korvat.Localization;

namespace Talvo.Powerups;

/// <summary>Raises a value of the run's result.</summary>
public abstract class Booster(float originalVlue, int count)
{
    /// <summary>How many of its kind it stands for.</summary>
    public int count = count;

    /// <summary>What it raises.</summary>
    public float OriginalVlue => originalVlue;

    /// <summary>What it adds.</summary>
    public float BoostValue => CalculateBoostValueInternal();

    public abstract string GetName(LocalizationService localizationService);

    protected abstract float CalculateBoostValueInternal();
}
