using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>Triangles with smooth normals, before they are painted and bound to a skeleton.</summary>
public sealed class Surface
{
    public List<Vector3> Points { get; } = [];
    public List<Vector3> Normals { get; } = [];
    public List<int> Triangles { get; } = [];

    public int TriangleCount => Triangles.Count / 3;

    public int Add(Vector3 point, Vector3 normal)
    {
        Points.Add(point);
        Normals.Add(normal);
        return Points.Count - 1;
    }

    /// <summary>Corners run counter-clockwise as seen from outside.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        Triangles.Add(a);
        Triangles.Add(b);
        Triangles.Add(c);
    }

    /// <summary>Two triangles, split along the shorter diagonal so that curved bodies stay smooth.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        if (Vector3.DistanceSquared(Points[a], Points[c]) <= Vector3.DistanceSquared(Points[b], Points[d]))
        {
            AddTriangle(a, b, c);
            AddTriangle(a, c, d);
        }
        else
        {
            AddTriangle(b, c, d);
            AddTriangle(b, d, a);
        }
    }

    /// <summary>Turns over the triangles that face against their normals.</summary>
    public void TurnToNormals()
    {
        for (var i = 0; i < Triangles.Count; i += 3)
        {
            var (a, b, c) = (Triangles[i], Triangles[i + 1], Triangles[i + 2]);
            var facing = Vector3.Cross(Points[c] - Points[a], Points[b] - Points[a]);
            if (Vector3.Dot(facing, Normals[a] + Normals[b] + Normals[c]) < 0)
                (Triangles[i + 1], Triangles[i + 2]) = (c, b);
        }
    }

    /// <summary>The other side of a sheet.</summary>
    public Surface Reversed()
    {
        var back = new Surface();
        for (var i = 0; i < Points.Count; i++)
            back.Add(Points[i], -Normals[i]);
        for (var i = 0; i < Triangles.Count; i += 3)
            back.AddTriangle(Triangles[i], Triangles[i + 2], Triangles[i + 1]);
        return back;
    }
}
