namespace Talvo.GameMode;

/// <summary>What came of paying for a run.</summary>
public enum UseEnergyResult
{
    Success,
    NotEnoughEnergy,

    /// <summary>The player has been told.</summary>
    Error,
}
