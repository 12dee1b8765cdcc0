/*
 * Holds a request in plain properties; it stays inactive until Active is set.
 */
namespace Talvo.Timing;

/// <inheritdoc cref="ITimeManipulator"/>
public class TimeManipulator(float timeScale) : ITimeManipulator
{
    public float TimeScale { get; set; } = timeScale;
    public bool Active { get; set; }
    public bool IsSuppressed { get; set; }
}
