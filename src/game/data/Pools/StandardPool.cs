/*
 * Creates instances from a list of templates, choosing one per instance at random or in turn. The
 * list must not be empty, because the base constructor reads the name of its first entry.
 */
using Stage;

namespace Talvo.Pools;

/// <summary>A pool of instances of one or more prefabs, named after the first.</summary>
public class StandardPool<T>(IReadOnlyList<T> templates, PoolOptions options, PoolIdGenerator? idGenerator)
    : ScenePool<T>(templates[0].Name, options, idGenerator)
    where T : IPoolable
{
    private int idx;

    public static StandardPool<T> GetPool(IReadOnlyList<T> templates, PoolOptions options, Transform? parent, PoolIdGenerator? idGenerator)
    {
        var pool = new StandardPool<T>(templates, options, idGenerator);
        pool.InitInstances(parent);
        return pool;
    }

    public T GetAsset() => templates[0];

    protected override T Instantiate(Transform? parent)
    {
        // In turn, the index advances before use and wraps: with three templates, idx 0 is
        // followed by 1, 2, 0.
        idx =
            Options.AssetInstantiate == EAssetInstantiateBehaviour.Random
                ? SharedRandom.Range(0, templates.Count)
                : (idx + 1) % templates.Count;
        return Objects.Instantiate(templates[idx], parent);
    }
}
