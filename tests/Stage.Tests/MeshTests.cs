using System.Numerics;

namespace Stage.Tests;

public class MeshTests
{
    [Fact]
    public void A_mesh_comes_back_from_its_bytes_as_it_was()
    {
        var mesh = new Mesh
        {
            Vertices = [Vector3.Zero, Vector3.UnitX, Vector3.UnitY],
            Colors = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1, 0.5f)],
            Triangles = [0, 2, 1],
        };

        var read = Mesh.FromBytes(mesh.ToBytes());

        Assert.Equal(mesh.Vertices, read.Vertices);
        Assert.Equal(mesh.Colors, read.Colors);
        Assert.Equal(mesh.Triangles, read.Triangles);
    }

    [Fact]
    public void A_mesh_that_is_cut_short_is_refused()
    {
        var bytes = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] }.ToBytes();

        Assert.Throws<InvalidDataException>(() => Mesh.FromBytes(bytes.AsSpan(0, bytes.Length - 3)));
    }
}
