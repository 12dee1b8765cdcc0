/*
 * Keeps each instance in an active or an inactive list and moves it between them on spawn and
 * despawn. InitInstances comes first: it sets the parent and fills the inactive list. Spawn then
 * reuses an inactive instance, or creates one through the subclass's Instantiate, and at the limit
 * follows the configured behaviour. Destroy ends the pool together with its instances.
 */
using System.Numerics;
using Stage;

namespace Talvo.Pools;

/// <summary>
/// A pool of scene objects that are disabled while unused. Spawning and despawning do not allocate within the pre-allocated count.
/// </summary>
public abstract class ScenePool<T>(string name, PoolOptions options, PoolIdGenerator? idGenerator) : Pool<T>
    where T : IPoolable
{
    /// <summary>
    /// In spawn order, oldest first, which TryFreeInstance relies on.
    /// </summary>
    private readonly List<T> _activeObjects = [];
    private readonly List<T> _deactivedObjects = [];
    private Transform? _parent;
    /// <summary>
    /// True if the pool created its parent and must therefore destroy it. A parent from a caller is
    /// left alone.
    /// </summary>
    private bool _ownParent;

    public string Name => name;
    public bool IsAlive { get; private set; } = true;
    public bool AreInstancesInited { get; private set; }
    protected PoolOptions Options => options;

    public bool CanSpawn() => _activeObjects.Count < options.MaxInstanceCount;

    public void InitInstances(Transform? parent)
    {
        _ownParent = parent == null;
        MoveTo(parent ?? new SceneObject("pool_" + typeof(T).Name).Transform);
        _activeObjects.EnsureCapacity(options.MinInstanceCount);
        _deactivedObjects.EnsureCapacity(options.MinInstanceCount);
        AreInstancesInited = true;
        for (var i = 0; i < options.MinInstanceCount; i++)
            _deactivedObjects.Add(Create());
    }

    public void Reparent(Transform? newParent)
    {
        if (newParent == null)
            return;
        // Remembered before MoveTo overwrites the field, and destroyed only after the move, so
        // that the instances do not go down with it.
        var ownParent = _ownParent ? _parent : null;
        MoveTo(newParent);
        Objects.Destroy(ownParent?.SceneObject);
        _ownParent = false;
    }

    /// <exception cref="InvalidOperationException">The pool is at its limit and is configured to throw.</exception>
    public T? Spawn(Vector3 position, Quaternion rotation)
    {
        // The limit matters only when no inactive instance is left. With 20 of 20 active and
        // UseFirstObject, the oldest is despawned and, as the only inactive one, taken again
        // below.
        if (_deactivedObjects.Count == 0 && !CanSpawn() && !TryFreeInstance())
            return null;
        var instance = _deactivedObjects.Count > 0 ? TakeRandomInactive() : Create();
        _activeObjects.Add(instance);
        instance.Transform.SetPose(position, rotation);
        instance.SceneObject.IsActive = true;
        // IsAlive is still false while Activate runs.
        instance.Activate();
        instance.IsAlive = true;
        return instance;
    }

    public void DeSpawn(T instance)
    {
        // Removal comes first, so a second call for the same instance, even from within
        // Deactivate, does nothing.
        if (!_activeObjects.Remove(instance))
            return;
        instance.Deactivate();
        _deactivedObjects.Add(instance);
        instance.IsAlive = false;
        instance.SceneObject.IsActive = false;
    }

    void Pool.DeSpawn(IPoolable instance) => DeSpawn((T)instance);

    public void DeSpawnAll(IReadOnlyList<T> instances)
    {
        for (var i = 0; i < instances.Count; i++)
            DeSpawn(instances[i]);
    }

    public void Reset()
    {
        // Runs backwards because DeSpawn removes the current item from this list.
        for (var i = _activeObjects.Count - 1; i >= 0; i--)
            DeSpawn(_activeObjects[i]);
    }

    public void Destroy()
    {
        DestroyAll(_activeObjects);
        DestroyAll(_deactivedObjects);
        if (_ownParent)
            Objects.Destroy(_parent!.SceneObject);
        IsAlive = false;
    }

    protected abstract T Instantiate(Transform? parent);

    /// <summary>The old parent may be destroyed right after this call.</summary>
    protected virtual void MoveTo(Transform parent)
    {
        foreach (var instance in _activeObjects)
            instance.Transform.SetParent(parent);
        foreach (var instance in _deactivedObjects)
            instance.Transform.SetParent(parent);
        _parent = parent;
    }

    private static void DestroyAll(List<T> instances)
    {
        for (var i = instances.Count - 1; i >= 0; i--)
        {
            instances[i].IsAlive = false;
            // Active instances get Destroy without a Deactivate before it, so Destroy must also
            // clean up a running instance.
            instances[i].Destroy();
            Objects.Destroy(instances[i].SceneObject);
        }
        instances.Clear();
    }

    private T Create()
    {
        var instance = Instantiate(_parent);
        // Assigned before Init, so that Init can already read the id.
        instance.InstanceId = idGenerator?.GetNext() ?? 0;
        instance.Init();
        instance.Deactivate();
        instance.SceneObject.IsActive = false;
        return instance;
    }

    private T TakeRandomInactive()
    {
        var index = SharedRandom.Range(0, _deactivedObjects.Count);
        var instance = _deactivedObjects[index];
        // The last item fills the gap, which avoids shifting the list: taking index 1 from A, B,
        // C, D leaves A, D, C.
        _deactivedObjects[index] = _deactivedObjects[^1];
        _deactivedObjects.RemoveAt(_deactivedObjects.Count - 1);
        return instance;
    }

    /// <summary>Applies the limit behaviour. Returns false if no instance can be freed.</summary>
    private bool TryFreeInstance()
    {
        switch (options.PoolLimit)
        {
            case EPoolLimitBehaviour.ReturnNull:
                return false;
            case EPoolLimitBehaviour.UseFirstObject:
                DeSpawn(_activeObjects[0]);
                return true;
            default:
                throw new InvalidOperationException($"PoolException: Pool reached its object limit! ({name})");
        }
    }
}
