namespace Talvo.GameMode;

/// <summary>The result of spending energy for a run.</summary>
public enum UseEnergyResult
{
    Success,
    NotEnoughEnergy,

    /// <summary>The error has already been shown to the player.</summary>
    Error,
}
