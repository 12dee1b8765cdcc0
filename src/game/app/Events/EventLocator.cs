namespace Talvo.Events;

/// <summary>
/// The one hub of each class, made when it is first asked for. Before the game restarts all are emptied and forgotten,
/// so that nobody hears of what happens after.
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
