/*
 * Checks that a mesh survives being written to bytes and read back, and that incomplete bytes
 * raise an error.
 */
using System.Numerics;

namespace Stage.Tests;

public class MeshTests
{
    [Fact]
    public void A_mesh_round_trips_through_bytes()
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
    public void A_truncated_mesh_is_rejected()
    {
        var bytes = new Mesh { Vertices = [Vector3.One], Triangles = [0, 0, 0] }.ToBytes();

        // Three missing bytes cut into the data. The span is made inside the lambda because
        // lambdas can't capture spans.
        Assert.Throws<InvalidDataException>(() => Mesh.FromBytes(bytes.AsSpan(0, bytes.Length - 3)));
    }
}
