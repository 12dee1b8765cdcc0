namespace Talvo.Events;

/// <summary>
/// Holds one lazily created instance of each event group. Before a restart it removes all listeners and drops the groups.
/// </summary>
public static class EventLocator
{
    private static readonly Dictionary<Type, IEventGroup> _contents = [];

    static EventLocator() => GameService.OnWillRestartApp.AddListener(Destroy);

    public static T Find<T>()
        where T : class, IEventGroup, new()
    {
        if (!_contents.TryGetValue(typeof(T), out var hub))
            _contents[typeof(T)] = hub = new T();
        return (T)hub;
    }

    public static void Destroy()
    {
        foreach (var hub in _contents.Values)
            hub.Destroy();
        _contents.Clear();
    }
}
