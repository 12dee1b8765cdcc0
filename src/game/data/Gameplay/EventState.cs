namespace Talvo.Definitions;

/// <summary>The state of an endless event.</summary>
public enum EventState
{
    Upcoming = 1,
    Running = 2,
    Finishing = 3,
    Finished = 4,
}
