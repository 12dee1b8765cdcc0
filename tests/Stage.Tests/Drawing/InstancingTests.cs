/*
 * Checks when objects share an instanced draw call, where a recorded item has one World matrix and
 * further ones in Copies.
 */
namespace Stage.Tests.Drawing;

public sealed class InstancingTests : DrawingTest
{
    private readonly Material _instanced = CreateMaterial("coin", source: "uniform mat4 uCopies[31];");

    [Fact]
    public void A_row_is_drawn_in_as_few_calls_as_the_shader_allows()
    {
        AddRow(_instanced, 35);
        Draw();

        // The shader's array holds 31 matrices, so a call draws 1 + 31 = 32 objects and the other
        // 3 become 1 + 2. The last call therefore starts at z = 10 + 32 = 42.
        Assert.Equal([31, 2], Device.Items.Select(item => item.Copies.Length));
        var last = Device.Items[^1];
        Assert.Equal([42, 43, 44], last.Copies.ToArray().Prepend(last.World).Select(world => world.Translation.Z));
    }

    [Theory]
    [InlineData("mesh")]
    [InlineData("override")]
    [InlineData("mirroring")]
    public void An_object_that_differs_in_more_than_its_pose_is_drawn_alone(string difference)
    {
        var last = AddRow(_instanced, 3)[^1];
        if (difference == "mesh")
            last.SharedMesh = Objects.Instantiate(last.SharedMesh!);
        if (difference == "override")
            last.Overrides.Set("_Ground", 1);
        // A negative scale flips the winding of the triangles, so this object cannot share a call
        // with the others.
        if (difference == "mirroring")
            last.Transform.LocalScale = new(-1, 1, 1);
        Draw();

        Assert.Equal([1, 0], Device.Items.Select(item => item.Copies.Length));
    }

    [Fact]
    public void Other_shaders_get_one_call_for_each_object()
    {
        AddRow(CreateMaterial("crate"), 3);
        Assert.Equal(3, Draw().Length);
    }

    private static MeshRenderer[] AddRow(Material material, int count)
    {
        var row = Enumerable.Range(10, count).Select(z => Add(material, new(0, 0, z))).ToArray();
        // Add makes a new mesh for each object, and only objects with the same mesh share a call.
        foreach (var renderer in row)
            renderer.SharedMesh = row[0].SharedMesh;
        return row;
    }
}
