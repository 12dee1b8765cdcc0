/*
 * Tests the scene pools: how many instances they make ahead and at most, which calls an instance
 * gets, where it hangs in the scene, and that a repeated cycle allocates no memory. Pools usually
 * place their instances below _parent, so its children show how many were made. Standard and Spawn
 * fill in the arguments that do not matter to a test.
 */
using System.Numerics;
using Talvo.Pools;

namespace Talvo.Tests.Pools;

public class ScenePoolTests : StageTest
{
    private readonly Transform _parent = new SceneObject("Crates").Transform;

    [Theory]
    [InlineData(EPoolLimitBehaviour.ThrowException)]
    [InlineData(EPoolLimitBehaviour.ReturnNull)]
    [InlineData(EPoolLimitBehaviour.UseFirstObject)]
    public void A_pool_makes_instances_ahead_then_on_demand_and_none_beyond_its_limit(EPoolLimitBehaviour limit)
    {
        var pool = Standard(
            new()
            {
                MinInstanceCount = 3,
                MaxInstanceCount = 5,
                PoolLimit = limit,
            },
            Crate.Template("Crate")
        );
        Assert.Equal(3, _parent.Children.Count);
        Assert.All(_parent.Children, child => Assert.False(child.SceneObject.IsActive));

        // Three crates were waiting and two are made on demand. ToArray runs the lazy query once;
        // without it, each later look at crates would spawn again.
        var crates = Enumerable.Range(0, 5).Select(_ => Spawn(pool)!).ToArray();
        Assert.Equal(5, crates.Distinct().Count());
        Assert.False(pool.CanSpawn());

        // At the limit of five, the pool throws, returns null or hands out the first crate again.
        // In all three cases the child count stays at five.
        switch (limit)
        {
            case EPoolLimitBehaviour.ThrowException:
                var exception = Assert.Throws<InvalidOperationException>(() => Spawn(pool));
                Assert.Equal("PoolException: Pool reached its object limit! (Crate)", exception.Message);
                break;
            case EPoolLimitBehaviour.ReturnNull:
                Assert.Null(Spawn(pool));
                break;
            default:
                Assert.Same(crates[0], Spawn(pool));
                break;
        }
        Assert.Equal(5, _parent.Children.Count);

        // Giving one crate back frees a place, so the next spawn succeeds under each limit
        // behaviour and reuses that crate.
        pool.DeSpawn(crates[1]);
        Assert.Same(crates[1], Spawn(pool));
    }

    [Fact]
    public void An_instance_is_placed_and_shown_before_it_acts_and_taken_back_once()
    {
        // With nothing made ahead, Spawn creates the crate itself, so the log starts with Init and
        // a Deactivate before the crate is placed at 7 and activated.
        var pool = Standard(new() { MinInstanceCount = 0 }, Crate.Template("Crate"));

        var crate = pool.Spawn(new(0, 0, 7), Quaternion.Identity)!;
        Assert.True(crate.IsAlive);
        pool.DeSpawn(crate);
        // The second return must do nothing: the log has a single Deactivate after Activate.
        pool.DeSpawn(crate);
        Assert.False(crate.IsAlive || crate.SceneObject.IsActive);
        pool.Destroy();

        Assert.Equal(["Init", "Deactivate", "Activate at 7, shown: True", "Deactivate", "Destroy"], crate.Calls);
        Assert.False(crate.Exists());
    }

    [Fact]
    public void Several_templates_take_turns()
    {
        // Four instances from three templates make the turn wrap round. It starts at the second
        // template, giving B, C, A, B.
        var options = new PoolOptions { MinInstanceCount = 4, AssetInstantiate = EAssetInstantiateBehaviour.Sorted };

        Standard(options, Crate.Template("A"), Crate.Template("B"), Crate.Template("C"));

        Assert.Equal(["B(Clone)", "C(Clone)", "A(Clone)", "B(Clone)"], _parent.Children.Select(child => child.Name));
    }

    [Fact]
    public void Pools_that_share_a_generator_never_give_the_same_id()
    {
        var ids = new BasePoolIdGenerator();
        var one = PrototypePool<Crate>.GetPool(Crate.Template("One"), 2, 9, _parent, ids);
        var other = PrototypePool<Crate>.GetPool(Crate.Template("Other"), 2, 9, _parent, ids);

        // One supplies three crates and Other two, while each was asked for two ahead, so one
        // crate is made on demand. Together they use the ids 0 to 4; sorting them leaves open
        // which pool got which.
        var given = new[] { one, other, one, other, one }.Select(pool => Spawn(pool)!.InstanceId);

        Assert.Equal([0u, 1, 2, 3, 4], given.Order().ToArray());
    }

    [Fact]
    public void A_prototype_pool_that_moves_takes_its_prototype_along()
    {
        // Without a parent the pool hangs its instances below a node of its own, named after the
        // prototype.
        var pool = PrototypePool<Crate>.GetPool(new SceneObject("Crate").Add<Crate>(), 1, 2, parent: null, idGenerator: null);
        var first = Spawn(pool)!;
        var ownNode = first.Transform.Parent!.SceneObject;
        Assert.Equal("pool_Crate", ownNode.Name);

        pool.Reparent(_parent);
        // The frame lets the old node disappear. The crate already handed out must survive that,
        // so it has to be moved away from the node first.
        Run();

        Assert.False(ownNode.Exists());
        Assert.True(first.Exists());
        Assert.Same(_parent, Spawn(pool)!.Transform.Parent);
        // The limit of two is used up by the crates spawned before and after the move.
        Assert.Throws<InvalidOperationException>(() => Spawn(pool));
    }

    [Fact]
    public void Spawning_and_despawning_allocate_nothing()
    {
        // QuietCrate has empty methods because the strings logged by Crate would count as
        // allocations.
        var pool = Standard(new() { MinInstanceCount = 8 }, SceneObject.Template("Quiet").Add<QuietCrate>());
        var taken = new List<QuietCrate>(8);
        // This cycle runs before the measurement, so that one-time costs of a first use are not
        // counted.
        Cycle();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Cycle();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Cycle()
        {
            // Eight spawns match the eight waiting instances and the capacity of the list, so
            // neither has to grow.
            for (var i = 0; i < 8; i++)
                taken.Add(pool.Spawn(default, Quaternion.Identity)!);
            pool.DeSpawnAll(taken);
            taken.Clear();
        }
    }

    private StandardPool<T> Standard<T>(PoolOptions options, params T[] templates)
        where T : IPoolable => StandardPool<T>.GetPool(templates, options, _parent, idGenerator: null);

    private static Crate? Spawn(Pool<Crate> pool) => pool.Spawn(default, Quaternion.Identity);

    private sealed class QuietCrate : IPoolable
    {
        public override void Init() { }

        public override void Activate() { }

        public override void Deactivate() { }

        public override void Destroy() { }
    }
}
