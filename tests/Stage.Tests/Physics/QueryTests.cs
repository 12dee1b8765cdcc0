/*
 * Checks rays, box casts, closest points and sphere overlaps against 3D colliders. Add places a
 * collider on an object of its own, and the queries follow at once without a frame being run, so
 * they must work from current poses. The expected numbers follow from default shapes: boxes with
 * sides of 1, and spheres and capsules with a radius of 0.5.
 */
using System.Numerics;

namespace Stage.Tests.Physics;

using Physics = Stage.Physics;

public sealed class QueryTests : StageTest
{
    /// <summary>
    /// The bit for layer 9, which the ground and the bridge are put on.
    /// </summary>
    private const int Road = 1 << 9;

    [Fact]
    public void A_ray_hits_the_nearest_collider_of_its_layers_where_it_stands_now()
    {
        var ground = Add<BoxCollider>(new(0, -1, 0));
        ground.Size = new(10, 1, 10);
        ground.SceneObject.Layer = 9;
        var bridge = Add<BoxCollider>(default);
        bridge.SceneObject.Layer = 9;
        Add<BoxCollider>(new(0, 3, 0));

        // The direction has a length of 5, yet distances count in world units: from y 10 to the
        // bridge's top at 0.5 is 9.5. The box at y 3 is nearer but on another layer.
        Assert.True(Physics.Raycast(new(0, 10, 0), new(0, -5, 0), 20, Road, out var hit));
        Assert.Equal(bridge, hit.Collider);
        AssertNear(new(0, 0.5f, 0), hit.Point);
        AssertNear(Vector3.UnitY, hit.Normal);
        Assert.Equal(9.5f, hit.Distance, 0.001f);

        // The bridge now spans x 4.5 to 5.5, so the ray passes it and reaches the ground's top at
        // -0.5.
        bridge.Transform.Position = new(5, 0, 0);
        Assert.True(Physics.Raycast(new(0, 10, 0), new(0, -5, 0), 20, Road, out hit));
        Assert.Equal(ground, hit.Collider);
        // The ground is 10.5 away, just out of a reach of 10.
        Assert.False(Physics.Raycast(new(0, 10, 0), new(0, -5, 0), 10, Road, out hit));
        Assert.Null(hit.Collider);
    }

    [Fact]
    public void Colliders_overlapping_the_start_are_not_hit()
    {
        Add<BoxCollider>(default);
        var behind = Add<SphereCollider>(new(0, 0, 5));

        // The cast starts inside the first box, which is skipped. The sphere's near side is at 5 -
        // 0.5 = 4.5.
        var hit = Physics.BoxCast(default, new(0.3f, 0.8f, 0), Vector3.UnitZ, Quaternion.Identity, 10);

        Assert.Equal(behind, hit.Collider);
        Assert.Equal(4.5f, hit.Distance, 0.001f);
        AssertNear(-Vector3.UnitZ, hit.Normal);
    }

    [Theory]
    [InlineData(0.9f, true)]
    [InlineData(1.1f, false)]
    public void A_flat_box_hits_as_far_as_it_is_wide(float x, bool hits)
    {
        var wall = Add<BoxCollider>(new(x, 0.2f, 3));

        // The size is given as half extents, so the cast reaches x 0.5. A wall at 0.9 begins at
        // 0.4 and is hit, while one at 1.1 begins at 0.6 and is missed.
        var hit = Physics.BoxCast(default, new(0.5f, 0.8f, 0), Vector3.UnitZ, Quaternion.Identity, 10);

        Assert.Equal(hits ? wall : null, hit.Collider);
        Assert.Equal(hits ? 2.5f : 0, hit.Distance, 0.001f);
    }

    [Fact]
    public void The_closest_point_lies_on_the_surface_or_is_the_point_itself_inside()
    {
        var box = Add<BoxCollider>(new(1, 0, 0));
        box.Transform.LocalScale = new(2, 4, 1);
        var capsule = Add<CapsuleCollider>(new(10, 0, 0));
        capsule.Center = new(0, 0.8f, 0);
        capsule.Height = 1.6f;

        // The scaled box spans x 0 to 2 and y -2 to 2, so each coordinate is clamped to those
        // limits.
        AssertNear(new(2, 2, 0.1f), box.ClosestPoint(new(5, 9, 0.1f)));
        AssertNear(new(1.2f, 1, 0), box.ClosestPoint(new(1.2f, 1, 0)));
        // The capsule stands from y 0 to 1.6. At 0.9 its side is straight, so the closest point is
        // one radius from the axis.
        AssertNear(new(10.5f, 0.9f, 0), capsule.ClosestPoint(new(12, 0.9f, 0)));
        AssertNear(new(10, 1.6f, 0), capsule.ClosestPoint(new(10, 7, 0)));
        Assert.Equal(new Bounds(new(10, 0.8f, 0), new(0.5f, 0.8f, 0.5f)), capsule.Bounds);
    }

    [Fact]
    public void A_sphere_finds_what_it_overlaps()
    {
        var near = Add<BoxCollider>(new(1.4f, 0, 0));
        // The nearest edge is at (0.9, 0.9), about 1.27 away, although each coordinate alone is
        // within the radius.
        Add<BoxCollider>(new(1.4f, 1.4f, 0));
        Add<BoxCollider>(default).Enabled = false;
        // Filled beforehand, so a query that kept old entries would return the box twice.
        var found = new List<Collider> { near };

        Physics.OverlapSphere(default, 1, found);

        Assert.Equal([near], found);
    }

    private static T Add<T>(Vector3 position)
        where T : Collider, new()
    {
        var sceneObject = new SceneObject(typeof(T).Name);
        sceneObject.Transform.Position = position;
        return sceneObject.Add<T>();
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"Expected {expected}, got {actual}.");
}
