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
        if (!_contents.TryGetValue(typeof(T), out var group))
            _contents[typeof(T)] = group = new T();
        return (T)group;
    }

    public static void Destroy()
    {
        foreach (var group in _contents.Values)
            group.Destroy();
        _contents.Clear();
    }
}
