/*
 * Tests a shared pool that keeps pools under string keys, sorts them into groups and hands out
 * typed accessors to them. The constructor registers the pool "crate" in the group LaneObjects,
 * with two instances to be made ahead. Accessors spawn and despawn for one user each, and misuse
 * shows up as logged errors, which the tests collect with TakeErrors, along with null or false
 * results.
 */
using System.Numerics;
using Talvo.Pools;

namespace Talvo.Tests.Pools;

public class StandardSharedPoolTests : StageTest
{
    private readonly StandardSharedPool _pool = new();

    public StandardSharedPoolTests() =>
        Assert.True(_pool.AddPool("crate", [Crate.Template("Crate")], 2, 4, _pool.CreateGroup("LaneObjects")));

    [Fact]
    public void Waiting_instances_are_made_once_below_the_node_of_their_group()
    {
        // A key that is taken is refused, and the first registration stands: two waiting crates
        // are found below, not nine.
        Assert.False(_pool.AddPool("crate", [Crate.Template("Other")], 9, 9, _pool.DefaultGroup));

        _pool.SpawnMissingPools();
        // The repeated call finds nothing missing and must not add two more.
        _pool.SpawnMissingPools();

        // The path leads from a crate up to its group and on to the SharedPool node. Waiting
        // crates are hidden, so the search has to include inactive objects.
        var group = Assert.Single(Objects.Find<Crate>(includeInactive: true)!.Transform.Parent!.Parent!.Children);
        Assert.Equal(("LaneObjects", "SharedPool", 2), (group.Name, group.Parent!.Name, group.Children.Count));
    }

    [Fact]
    public void An_accessor_despawns_only_its_own_instances()
    {
        var one = _pool.GetAccessor<Crate>("crate")!;
        // Both accessors draw on the same pool but keep separate records of what they spawned.
        var other = one.GetAccessorForSamePool()!;
        var (mine, theirs) = (Spawn(one)!, Spawn(other)!);
        Assert.NotEqual(mine.InstanceId, theirs.InstanceId);

        Assert.False(one.DeSpawn(theirs));
        one.DeSpawnAll();
        Assert.Equal((false, true), (mine.IsAlive, theirs.IsAlive));

        // Destroying an accessor takes back its remaining crate and ends its own validity, not
        // that of its sibling.
        other.Destroy();
        Assert.Equal((false, false), (theirs.IsAlive, other.IsValid));
        Assert.True(one.IsValid);
    }

    [Fact]
    public void An_accessor_of_a_destroyed_pool_only_logs_errors()
    {
        var accessor = _pool.GetAccessor<Crate>("crate")!;
        var crate = Spawn(accessor)!;

        _pool.Destroy();

        Assert.False(crate.Exists());
        Assert.Null(Spawn(accessor));
        Assert.False(accessor.DeSpawn(crate));
        accessor.DeSpawnAll();
        // Removing the prefix and cutting at the colon leaves the name of the operation, one error
        // for each of the three calls.
        Assert.Equal(
            ["Spawn", "Despawn", "Despawn all"],
            TakeErrors().Select(error => error.Replace("[SharedPoolAccessor] On ", "").Split(':')[0])
        );
    }

    [Fact]
    public void A_missing_pool_returns_null_and_logs_an_error()
    {
        Assert.Null(_pool.GetAccessor<Crate>("barrel"));
        // The key exists here, but its pool holds crates, so the requested type decides.
        Assert.Null(_pool.GetAccessor<Barrel>("crate"));
        Assert.Equal(
            [
                "[SharedPool] Cannot get accessor because, pool not found for guid: barrel",
                "[SharedPool] Cannot get accessor because, poolable object type is not:Barrel",
            ],
            TakeErrors()
        );
    }

    [Fact]
    public void Accessors_stay_valid_until_every_pool_is_destroyed()
    {
        var crates = _pool.GetAccessor<Crate>("crate")!;
        _pool.AddPool("barrel", [SceneObject.Template("Barrel").Add<Barrel>()], 0, 1, _pool.DefaultGroup);
        var wasValid = false;
        // The callback reads the validity in the middle of _pool.Destroy. As wasValid starts as
        // false, the test also fails if the callback is never called.
        _pool.GetAccessor<Barrel>("barrel")!.Spawn(default, Quaternion.Identity)!.Destroying = () => wasValid = crates.IsValid;

        _pool.Destroy();

        Assert.Equal((true, false), (wasValid, crates.IsValid));
    }

    [Fact]
    public void The_pools_of_a_destroyed_group_live_on_in_the_default_group()
    {
        var accessor = _pool.GetAccessor<Crate>("crate")!;
        _pool.SpawnMissingPools();
        var crate = Spawn(accessor)!;

        // The crate in use is moved to the default group instead of being lost with its node. That
        // group is the fallback, so destroying it is refused with an error.
        _pool.DestroyGroup(_pool.GetOrCreateGroup("LaneObjects"));
        Run();

        Assert.Equal("Default", crate.Transform.Parent!.Name);
        _pool.DestroyGroup(_pool.DefaultGroup);
        Assert.Equal(["[SharedPool] Default group cannot be destroyed."], TakeErrors());
    }

    private static Crate? Spawn(SharedPoolAccessor<Crate> accessor) => accessor.Spawn(default, Quaternion.Identity);

    private sealed class Barrel : IPoolable
    {
        public Action? Destroying { get; set; }

        public override void Init() { }

        public override void Activate() { }

        public override void Deactivate() { }

        public override void Destroy() => Destroying?.Invoke();
    }
}
