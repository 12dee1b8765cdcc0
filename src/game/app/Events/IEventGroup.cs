namespace Talvo.Events;

/// <summary>A group of events, found through <see cref="EventLocator"/>. It decouples publishers from listeners.</summary>
public interface IEventGroup
{
    /// <summary>Removes every listener of every event.</summary>
    void Destroy();
}
