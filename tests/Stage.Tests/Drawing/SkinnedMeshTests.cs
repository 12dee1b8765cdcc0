/*
 * Checks how a skinned figure reaches the graphics device: posed through bone matrices, and
 * reshaped through a mixed mesh. The constructor builds a one-triangle figure whose bind pose
 * moves it down by one unit; a test then changes the figure, calls Draw and reads what
 * Device.Items recorded.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class SkinnedMeshTests : DrawingTest
{
    private readonly SkinnedMeshRenderer _figure;

    public SkinnedMeshTests()
    {
        _figure = new SceneObject("figure").Add<SkinnedMeshRenderer>();
        _figure.SharedMaterial = CreateMaterial("figure");
        _figure.SharedMesh = new()
        {
            Vertices = [new(0, 1, 0), new(1, 1, 0), new(0, 2, 0)],
            Normals = [-Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitZ],
            Triangles = [0, 2, 1],
            BindPoses = [Matrix4x4.CreateTranslation(0, -1, 0)],
        };
    }

    [Fact]
    public void Vertices_follow_their_bones_from_the_bind_pose()
    {
        var bone = new SceneObject("bone").Transform;
        bone.Position = new(5, 1, 20);
        _figure.Bones = [bone];
        Camera.Transform.LookAt(bone.Position);

        Draw();

        // The bind pose takes vertex (0, 1, 0) to the bone's origin, and the bone then carries it
        // to its own position.
        var pose = Assert.Single(Device.Items[0].Bones!);
        Assert.Equal(new(5, 1, 20), Vector3.Transform(new(0, 1, 0), pose));
    }

    [Fact]
    public void Blend_shapes_mix_into_a_mesh_of_their_own()
    {
        var rest = _figure.SharedMesh!;
        rest.BlendShapes = [new() { Vertices = [new(0, 1, 0), new(3, 1, 0), new(0, 2, 0)], Normals = rest.Normals }];
        _figure.Transform.Position = new(0, 0, 10);

        _figure.SetBlendShape(0, 50);
        Draw();
        // Weights run to 100, so 50 puts the vertex halfway between 1 and 3.
        Assert.Equal(2, Device.Items[0].Mesh.Vertices[1].X);

        _figure.SetBlendShape(0, 0);
        Draw();
        Assert.Equal(rest.Vertices, Device.Items[0].Mesh.Vertices);
        Assert.Equal(1, rest.Vertices[1].X);
    }
}
