/*
 * Checks that transforms convert between local and world values under rotated, scaled and mirrored
 * parents, and that changes to the tree keep what they promise. Most tests get a three-level chain
 * from Child, change one transform and read another. Results that went through arithmetic are
 * compared with AssertNear, while values expected back unchanged are compared exactly.
 */
using System.Numerics;

namespace Stage.Tests;

public class TransformTests : StageTest
{
    /// <summary>
    /// Each row is the parent's rotation in degrees and its scale: none, a uniform one, an uneven
    /// one under a skewed rotation, and a mirror along x.
    /// </summary>
    public static TheoryData<Vector3, Vector3> Parents =>
        new()
        {
            { new(0, 0, 0), new(1, 1, 1) },
            { new(0, 90, 0), new(2, 2, 2) },
            { new(20, 130, -70), new(0.5f, 2, 3) },
            { new(10, 40, 5), new(-1, 1, 1) },
        };

    [Theory]
    [MemberData(nameof(Parents))]
    public void World_values_set_under_any_parent_read_back(Vector3 rotationAngles, Vector3 scale)
    {
        var child = Child(rotationAngles, scale);
        var rotation = Geometry.FromEuler(new(30, 200, 10));

        child.SetPose(new(4, -5, 6), rotation);

        Assert.Equal(new(4, -5, 6), child.Position);
        Assert.Equal(rotation, child.Rotation);
        // The values also hold after being recomputed from the local ones.
        child.Parent!.Parent!.LocalPosition += Vector3.UnitX;
        // Moving the top object by 1 along x shifts the child from 4 to 5. Rounding is allowed
        // now, unlike in the exact checks before the move.
        AssertNear(new(5, -5, 6), child.Position);
        Assert.True(Geometry.Angle(rotation, child.Rotation) < 0.01f);
    }

    [Theory]
    [MemberData(nameof(Parents))]
    public void Points_go_into_the_world_and_back(Vector3 rotationAngles, Vector3 scale)
    {
        var child = Child(rotationAngles, scale);
        child.LocalPosition = new(1, 2, 3);
        child.LocalEulerAngles = new(10, 20, 30);

        // Going out and back must cancel the child's own pose as well as the poses of both objects
        // above it.
        AssertNear(new(3, 2, 1), child.ToLocalPoint(child.ToWorldPoint(new(3, 2, 1))));
        AssertNear(child.Position, child.ToWorldPoint(Vector3.Zero));
    }

    [Fact]
    public void Directions_follow_turns_and_mirrors_above()
    {
        var child = Child(new(0, 90, 0), new(2, 2, 2));
        // Forward is the local z axis, which a turn of 90 degrees about y takes to x. The same
        // turn takes x to -z.
        AssertNear(Vector3.UnitX, child.Forward);
        AssertNear(-Vector3.UnitZ, child.Right);
        AssertNear(new(2, 2, 2), child.WorldScale);

        var mirrored = Child(Vector3.Zero, new(-1, 1, 1));
        mirrored.LocalEulerAngles = new(0, 90, 0);
        // The child's own turn points it to +x, and the parent's scale of -1 then flips that to
        // -x.
        AssertNear(-Vector3.UnitX, mirrored.Forward);
        // The scale has no effect on length here, so the step between the two world points equals
        // the direction.
        AssertNear(mirrored.Forward, mirrored.ToWorldPoint(Vector3.UnitZ) - mirrored.Position);
    }

    [Fact]
    public void An_unrotated_transform_has_the_identity_rotation()
    {
        // An uneven scale must not leak into the rotation, not even as a rounding error.
        Assert.Equal(Quaternion.Identity, Child(Vector3.Zero, new(3, 2, 1)).Rotation);
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_world_pose_where_asked()
    {
        var child = Child(new(20, 130, -70), new(2, 2, 2));
        child.SetPose(new(1, 2, 3), Geometry.FromEuler(new(0, 45, 0)));
        var other = Child(new(0, 10, 0), new(4, 4, 4));

        // The world pose is kept by default. To keep a world scale of 2 under a parent scaled by
        // 4, the local scale has to become 0.5.
        child.SetParent(other);
        AssertNear(new(1, 2, 3), child.Position);
        AssertNear(new(2, 2, 2), child.WorldScale);
        Assert.Same(child, other.Children[^1]);

        var local = child.LocalPosition;
        // Without a parent, local and world position are the same, so the old local value must now
        // appear as the world position.
        child.SetParent(null, keepWorldPose: false);
        Assert.Equal(local, child.Position);
        // The parent would become a child of its own child, which would close a loop in the tree.
        Assert.Throws<ArgumentException>(() => other.Parent!.SetParent(other));
    }

    [Fact]
    public void Reparenting_under_a_zero_scale_keeps_the_local_scale()
    {
        var thing = new SceneObject("thing").Transform;
        var parent = new SceneObject("parent").Transform;
        parent.LocalScale = Vector3.Zero;

        // No local scale can give a world scale of 1 under a parent scaled to 0, so the local
        // scale has to stay as it was.
        thing.SetParent(parent);
        parent.LocalScale = Vector3.One;

        Assert.Equal(Vector3.One, thing.WorldScale);
    }

    [Theory]
    [InlineData(0, 90, 0)]
    [InlineData(10, 350, 270)]
    [InlineData(90, 30, 0)]
    [InlineData(270, 200, 0)]
    public void Angles_read_as_they_were_set(float x, float y, float z)
    {
        var thing = new SceneObject("a").Transform;

        thing.EulerAngles = new(x, y, z);

        // The angles are compared as numbers, not as rotations: 270 must not read back as -90,
        // although both mean the same turn.
        AssertNear(new(x, y, z), thing.EulerAngles, 0.01f);
        Assert.InRange(thing.EulerAngles.Y, 0, 359.9999f);
    }

    [Fact]
    public void Siblings_can_change_places()
    {
        var parent = new SceneObject("parent").Transform;
        foreach (var name in "abc")
            _ = new SceneObject($"{name}", parent);

        // Moving "c" to the front pushes "a" and "b" back by one, so "b" ends at index 2.
        parent.GetChild("c")!.SiblingIndex = 0;

        Assert.Equal("cab", string.Concat(parent.Children.Select(child => child.Name)));
        Assert.Equal(2, parent.GetChild("b")!.SiblingIndex);
    }

    /// <summary>Creates a child whose parent has the given rotation and scale and is itself nested.</summary>
    private static Transform Child(Vector3 rotationAngles, Vector3 scale)
    {
        var top = new SceneObject("top").Transform;
        // The offset makes local and world positions differ, so code that mixes them up fails.
        top.LocalPosition = new(10, 0, 0);
        var parent = new SceneObject("parent", top).Transform;
        parent.LocalEulerAngles = rotationAngles;
        parent.LocalScale = scale;
        return new SceneObject("child", parent).Transform;
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float distance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < distance, $"Expected {expected}, got {actual}.");
}
