namespace Talvo.Timing;

/// <summary>A request to slow down game time. The lowest active time scale applies.</summary>
public interface ITimeManipulator
{
    /// <summary>A multiplier; 0 pauses the game.</summary>
    float TimeScale { get; }
    bool Active { get; set; }

    /// <summary>True while a request with a lower time scale overrides this one.</summary>
    bool IsSuppressed { get; set; }
}
