namespace Talvo.Art.Modelling;

/// <summary>
/// Builds a mesh from primitives. Each triangle's winding is derived from its vertex normals, so callers may pass vertices in any order.
/// </summary>
public sealed partial class MeshBuilder
{
    /// <summary>Threshold for the squared cross product; smaller, degenerate triangles (sphere poles, cone tips) are dropped.</summary>
    private const float SmallestArea = 1e-14f;

    public List<Corner> Corners { get; } = [];

    /// <summary>Three indices into <see cref="Vertices"/> per triangle.</summary>
    public List<int> Triangles { get; } = [];

    public int TriangleCount => Triangles.Count / 3;

    public int AddCorner(Vector3 position, Vector3 normal, Color color) => AddCorner(position, normal, color, UvArea.Plain.At(0, 0));

    public int AddCorner(Vector3 position, Vector3 normal, Color color, Vector2 uv)
    {
        Corners.Add(new(position, Vector3.Normalize(normal), uv, color, Vector2.One));
        return Corners.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        var (first, second, third) = (Corners[a], Corners[b], Corners[c]);
        var facing = Vector3.Cross(third.Position - first.Position, second.Position - first.Position);
        if (facing.LengthSquared() < SmallestArea)
            return;
        if (Vector3.Dot(facing, first.Normal + second.Normal + third.Normal) < 0)
            (b, c) = (c, b);
        Triangles.AddRange([a, b, c]);
    }

    /// <summary>Adds a quad from four vertices in order around it.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    public MeshBuilder Add(MeshBuilder part) => Add(part, Matrix4x4.Identity);

    public MeshBuilder Add(MeshBuilder part, Matrix4x4 pose)
    {
        Matrix4x4.Invert(pose, out var inverse);
        var normals = Matrix4x4.Transpose(inverse);
        var first = Corners.Count;
        foreach (var corner in part.Corners)
            Corners.Add(
                corner with
                {
                    Position = Vector3.Transform(corner.Position, pose),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(corner.Normal, normals)),
                }
            );
        for (var i = 0; i < part.Triangles.Count; i += 3)
            AddTriangle(first + part.Triangles[i], first + part.Triangles[i + 1], first + part.Triangles[i + 2]);
        return this;
    }

    /// <summary>
    /// Displaces each vertex by an offset that depends on its position. Normals are unchanged, so keep the distortion small.
    /// </summary>
    public void Move(Func<Vector3, Vector3> wayAt)
    {
        for (var i = 0; i < Corners.Count; i++)
            Corners[i] = Corners[i] with { Position = Corners[i].Position + wayAt(Corners[i].Position) };
    }

    /// <summary>Sets the baked light to a bottom-to-top gradient, for foliage on which ray-traced light would look spotty.</summary>
    public void LightByHeight()
    {
        var (low, high) = (Corners.Min(corner => corner.Position.Y), Corners.Max(corner => corner.Position.Y));
        for (var i = 0; i < Corners.Count; i++)
        {
            var way = (Corners[i].Position.Y - low) / (high - low);
            Corners[i] = Corners[i] with { Light = Vector2.Lerp(new(0.25f, 0.5f), Vector2.One, way) };
        }
    }

    /// <summary>Sets the wind and wave animation of each vertex; see <see cref="Vertex.Sway"/>.</summary>
    public MeshBuilder Sway(Func<Vector3, Vector3> swayAt)
    {
        for (var i = 0; i < Corners.Count; i++)
            Corners[i] = Corners[i] with { Sway = swayAt(Corners[i].Position) };
        return this;
    }

    /// <summary>Splits the mesh into chunks of equal length, assigning each triangle by its centroid.</summary>
    public IReadOnlyList<MeshBuilder> CutAlongZ(int count, float length)
    {
        var parts = new MeshBuilder[count];
        var newIndex = new Dictionary<int, int>[count];
        for (var part = 0; part < count; part++)
            (parts[part], newIndex[part]) = (new(), []);
        for (var i = 0; i < Triangles.Count; i += 3)
        {
            var middle =
                (Corners[Triangles[i]].Position.Z + Corners[Triangles[i + 1]].Position.Z + Corners[Triangles[i + 2]].Position.Z) / 3;
            var part = Math.Clamp((int)(middle / length * count), 0, count - 1);
            for (var corner = i; corner < i + 3; corner++)
                parts[part].Triangles.Add(Take(part, Triangles[corner]));
        }
        return parts;

        int Take(int part, int corner)
        {
            if (newIndex[part].TryGetValue(corner, out var index))
                return index;
            parts[part].Corners.Add(Corners[corner]);
            return newIndex[part][corner] = parts[part].Corners.Count - 1;
        }
    }

    public Mesh ToMesh(string name = "")
    {
        var mesh = new Mesh
        {
            Name = name,
            Vertices = [.. Corners.Select(corner => corner.Position)],
            Normals = [.. Corners.Select(corner => corner.Normal)],
            Uvs = [.. Corners.Select(corner => corner.Uv)],
            Uvs2 = [.. Corners.Select(corner => corner.Light)],
            Colors = [.. Corners.Select(corner => corner.Color)],
            Triangles = [.. Triangles],
        };
        if (!Corners.Exists(corner => corner.Sway != Vector3.Zero))
            return mesh;
        // Meshes without bones store their sway in the bone weight channel.
        mesh.BoneIndices = new Vector4[Corners.Count];
        mesh.BoneWeights = [.. Corners.Select(corner => new Vector4(corner.Sway, 0))];
        return mesh;
    }
}
