namespace Talvo.Timing;

/// <summary>A wish for slower time. The slowest of the active ones holds.</summary>
public interface ITimeManipulator
{
    /// <summary>A factor; 0 stands still.</summary>
    float TimeScale { get; }
    bool Active { get; set; }

    /// <summary>Written by the manager: the wish is active, and a slower one holds.</summary>
    bool IsSuppressed { get; set; }
}
