/*
 * Fills a ScenePool with clones of an object that the caller provides, while the base class
 * handles spawning and the limit. GetPool is the only way in and returns the pool with its initial
 * clones already made.
 */
using Stage;

namespace Talvo.Pools;

/// <summary>A pool of clones of one prepared object, which stays disabled under the pool's parent. Throws at its limit.</summary>
public class PrototypePool<T> : ScenePool<T>
    where T : IPoolable
{
    private readonly T _prototype;

    private PrototypePool(T prototype, PoolOptions options, PoolIdGenerator? idGenerator)
        : base(prototype.Name, options, idGenerator) => _prototype = prototype;

    public static PrototypePool<T> GetPool(
        T prototype,
        int minInstanceCount,
        int maxInstanceCount,
        Transform? parent,
        PoolIdGenerator? idGenerator
    )
    {
        prototype.SceneObject.IsActive = false;
        var options = new PoolOptions
        {
            MinInstanceCount = minInstanceCount,
            MaxInstanceCount = maxInstanceCount,
            PoolLimit = EPoolLimitBehaviour.ThrowException,
        };
        var pool = new PrototypePool<T>(prototype, options, idGenerator);
        pool.InitInstances(parent);
        return pool;
    }

    protected override T Instantiate(Transform? parent) => Objects.Instantiate(_prototype, parent);

    protected override void MoveTo(Transform parent)
    {
        base.MoveTo(parent);
        // The prototype is in neither list of the base class, so it is moved here. Otherwise
        // Reparent could destroy it with the old parent and leave nothing to clone.
        _prototype.Transform.SetParent(parent);
    }
}
