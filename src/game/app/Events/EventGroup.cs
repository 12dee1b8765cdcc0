using Korvat.Core;

namespace Talvo.Events;

/// <summary>The base of hubs. A hub declares its events as public fields and needs nothing else.</summary>
public abstract class EventGroup : IEventGroup
{
    public void Destroy()
    {
        foreach (var field in GetType().GetFields())
            (field.GetValue(this) as BaseDispatch)?.RemoveAllListeners();
    }
}
