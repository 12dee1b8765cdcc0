using Korvat.Core;

namespace Talvo.Events;

/// <summary>Base class of event groups. A subclass only declares its events as public fields.</summary>
public abstract class EventGroup : IEventGroup
{
    public void Destroy()
    {
        foreach (var field in GetType().GetFields())
            (field.GetValue(this) as BaseDispatch)?.RemoveAllListeners();
    }
}
