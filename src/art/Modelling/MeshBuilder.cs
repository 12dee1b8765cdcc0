namespace Talvo.Art.Modelling;

/// <summary>
/// Builds a mesh from primitives. The winding of an added triangle is derived from its vertex normals, so callers may pass vertices in any
/// order.
/// </summary>
public sealed partial class MeshBuilder
{
    /// <summary>Threshold for the squared cross product; smaller, degenerate triangles (sphere poles, cone tips) are dropped.</summary>
    private const float SmallestArea = 1e-14f;

    public List<Vertex> Vertices { get; } = [];

    /// <summary>Three indices into <see cref="Vertices"/> per triangle.</summary>
    public List<int> Triangles { get; } = [];

    public int TriangleCount => Triangles.Count / 3;

    public int AddVertex(Vector3 position, Vector3 normal, Color color) => AddVertex(position, normal, color, UvArea.Plain.At(0, 0));

    public int AddVertex(Vector3 position, Vector3 normal, Color color, Vector2 uv)
    {
        Vertices.Add(new(position, Vector3.Normalize(normal), uv, color, Vector2.One));
        return Vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        var isReversed = Vector3.Dot(FacingOf(a, b, c), Vertices[a].Normal + Vertices[b].Normal + Vertices[c].Normal) < 0;
        AddWoundTriangle(a, b, c, isReversed);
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
        var first = Vertices.Count;
        foreach (var vertex in part.Vertices)
            Vertices.Add(
                vertex with
                {
                    Position = Vector3.Transform(vertex.Position, pose),
                    Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normals)),
                }
            );
        var isMirrored = pose.GetDeterminant() < 0;
        for (var i = 0; i < part.Triangles.Count; i += 3)
            AddWoundTriangle(first + part.Triangles[i], first + part.Triangles[i + 1], first + part.Triangles[i + 2], isMirrored);
        return this;
    }

    /// <summary>
    /// Displaces each vertex by an offset that depends on its position. Normals are unchanged, so keep the distortion small.
    /// </summary>
    public void Displace(Func<Vector3, Vector3> offsetAt)
    {
        for (var i = 0; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Position = Vertices[i].Position + offsetAt(Vertices[i].Position) };
    }

    /// <summary>Sets the baked light to a bottom-to-top gradient, for foliage on which ray-traced light would look spotty.</summary>
    public void LightByHeight()
    {
        var (low, high) = (Vertices.Min(vertex => vertex.Position.Y), Vertices.Max(vertex => vertex.Position.Y));
        for (var i = 0; i < Vertices.Count; i++)
        {
            var t = (Vertices[i].Position.Y - low) / (high - low);
            Vertices[i] = Vertices[i] with { Light = Vector2.Lerp(new(0.25f, 0.5f), Vector2.One, t) };
        }
    }

    /// <summary>Projects a texture area along z onto the mesh, stretched over its bounds.</summary>
    public MeshBuilder ProjectTexture(UvArea area)
    {
        var low = Vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Min);
        var size = Vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Max) - low;
        for (var i = 0; i < Vertices.Count; i++)
        {
            var share = (Vertices[i].Position - low) / size;
            Vertices[i] = Vertices[i] with { Uv = area.At(share.X, share.Y) };
        }
        return this;
    }

    /// <summary>
    /// Box-projects a texture area: each triangle is mapped along the axis that its normal is closest to, so that the texture is not
    /// stretched on any side. Vertices between triangles of different axes are duplicated.
    /// </summary>
    public MeshBuilder ProjectTextureFromAllSides(UvArea area)
    {
        var vertices = Vertices.ToArray();
        var low = vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Min);
        var size = vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Max) - low;
        var newIndex = new Dictionary<(int Vertex, int Axis), int>();
        Vertices.Clear();
        for (var i = 0; i < Triangles.Count; i += 3)
        {
            var normal = vertices[Triangles[i]].Normal + vertices[Triangles[i + 1]].Normal + vertices[Triangles[i + 2]].Normal;
            // The lower weight of y maps sloped triangles from the side, because the runner sees them from ahead rather than from above.
            var facing = Vector3.Abs(normal) * new Vector3(1, 0.5f, 1);
            var axis =
                facing.X > MathF.Max(facing.Y, facing.Z) ? 0
                : facing.Y > facing.Z ? 1
                : 2;
            for (var corner = i; corner < i + 3; corner++)
                Triangles[corner] = CopyVertex(Triangles[corner], axis);
        }
        return this;

        int CopyVertex(int vertex, int axis)
        {
            if (newIndex.TryGetValue((vertex, axis), out var index))
                return index;
            var share = (vertices[vertex].Position - low) / size;
            var uv = axis switch
            {
                0 => area.At(share.Z, share.Y),
                1 => area.At(share.X, share.Z),
                _ => area.At(share.X, share.Y),
            };
            Vertices.Add(vertices[vertex] with { Uv = uv });
            return newIndex[(vertex, axis)] = Vertices.Count - 1;
        }
    }

    /// <summary>Sets the wind and wave animation of each vertex; see <see cref="Vertex.Sway"/>.</summary>
    public MeshBuilder Sway(Func<Vector3, Vector3> swayAt)
    {
        for (var i = 0; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Sway = swayAt(Vertices[i].Position) };
        return this;
    }

    /// <summary>Splits the mesh into chunks of equal length, assigning each triangle by its centroid.</summary>
    public IReadOnlyList<MeshBuilder> SplitAlongZ(int count, float length)
    {
        var parts = new MeshBuilder[count];
        var newIndex = new Dictionary<int, int>[count];
        for (var part = 0; part < count; part++)
            (parts[part], newIndex[part]) = (new(), []);
        for (var i = 0; i < Triangles.Count; i += 3)
        {
            var middle =
                (Vertices[Triangles[i]].Position.Z + Vertices[Triangles[i + 1]].Position.Z + Vertices[Triangles[i + 2]].Position.Z) / 3;
            var part = Math.Clamp((int)(middle / length * count), 0, count - 1);
            for (var vertex = i; vertex < i + 3; vertex++)
                parts[part].Triangles.Add(CopyVertex(part, Triangles[vertex]));
        }
        return parts;

        int CopyVertex(int part, int vertex)
        {
            if (newIndex[part].TryGetValue(vertex, out var index))
                return index;
            parts[part].Vertices.Add(Vertices[vertex]);
            return newIndex[part][vertex] = parts[part].Vertices.Count - 1;
        }
    }

    public Mesh ToMesh(string name = "")
    {
        var mesh = new Mesh
        {
            Name = name,
            Vertices = [.. Vertices.Select(vertex => vertex.Position)],
            Normals = [.. Vertices.Select(vertex => vertex.Normal)],
            Uvs = [.. Vertices.Select(vertex => vertex.Uv)],
            Uvs2 = [.. Vertices.Select(vertex => vertex.Light)],
            Colors = [.. Vertices.Select(vertex => vertex.Color)],
            Triangles = [.. Triangles],
        };
        if (!Vertices.Exists(vertex => vertex.Sway != Vector3.Zero))
            return mesh;
        // Meshes without bones store their sway in the bone weight channel.
        mesh.BoneIndices = new Vector4[Vertices.Count];
        mesh.BoneWeights = [.. Vertices.Select(vertex => new Vector4(vertex.Sway, 0))];
        return mesh;
    }

    /// <summary>Adds a triangle with the given winding unless it is degenerate.</summary>
    private void AddWoundTriangle(int a, int b, int c, bool isReversed)
    {
        if (FacingOf(a, b, c).LengthSquared() >= SmallestArea)
            Triangles.AddRange(isReversed ? [a, c, b] : [a, b, c]);
    }

    /// <summary>Returns the normal of a triangle's front face. Its length is twice the triangle's area.</summary>
    private Vector3 FacingOf(int a, int b, int c) =>
        Vector3.Cross(Vertices[c].Position - Vertices[a].Position, Vertices[b].Position - Vertices[a].Position);
}
