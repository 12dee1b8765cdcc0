/*
 * Checks that ObjectPool hands out instances last in, first out, with Lists serving as both its
 * factory and its reseter.
 */
using Talvo.Pools;

namespace Talvo.Tests.Pools;

public class ObjectPoolTests
{
    [Fact]
    public void The_last_added_instance_is_returned_first_and_reset()
    {
        var pool = new ObjectPool<List<int>>(new Lists(), new Lists(), capacity: 4);
        List<int> first = [1],
            second = [2];
        pool.Add([first, second]);

        Assert.Same(second, pool.Get());
        Assert.Same(first, pool.Get());
        Assert.Empty(first);
        // Both added lists are taken by now, so this Get has to create one.
        Assert.NotSame(first, pool.Get());
    }

    private sealed class Lists : ObjectFactory<List<int>>, ObjectReseter<List<int>>
    {
        public List<int> Create() => [];

        public void Reset(ref List<int> instance) => instance.Clear();
    }
}
