namespace Talvo.Events;

/// <summary>A hub of events, found through <see cref="EventLocator"/>. Raisers and listeners know the hub, not each other.</summary>
public interface IEventGroup
{
    /// <summary>Removes every listener of every event.</summary>
    void Destroy();
}
