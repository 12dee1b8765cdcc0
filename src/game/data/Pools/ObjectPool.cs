namespace Talvo.Pools;

/// <summary>A pool of plain C# objects.</summary>
public class ObjectPool<T>(ObjectFactory<T> factory, ObjectReseter<T>? filter, int capacity)
{
    private readonly Stack<T> _pool = new(capacity);

    /// <summary>Returns the most recently added object, or a new one.</summary>
    public T Get()
    {
        if (!_pool.TryPop(out var instance))
            instance = factory.Create();
        filter?.Reset(ref instance);
        return instance;
    }

    public void Add(T instance) => _pool.Push(instance);

    public void Add(IReadOnlyList<T> instances)
    {
        for (var i = 0; i < instances.Count; i++)
            _pool.Push(instances[i]);
    }

    /// <summary>Pre-allocates objects.</summary>
    public void InitCapacity(int count)
    {
        for (var i = 0; i < count; i++)
            _pool.Push(factory.Create());
    }
}
