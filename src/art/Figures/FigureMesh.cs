/*
 * Collects parts, colours and skin weights, and turns them into a single mesh for the given
 * skeleton. The vertices in _parts and the entries in _skins run in parallel, so both may only
 * grow together, through Add. BakeOcclusion belongs before Reshape: it compares vertices with the
 * solids, and those do not move along.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures;

/// <summary>Combines the parts of a figure into one skinned mesh.</summary>
public sealed class FigureMesh(Skeleton skeleton)
{
    private readonly MeshBuilder _parts = new();
    private readonly List<SkinWeights> _skins = [];
    private readonly List<Solid> _solids = [];

    /// <summary>Meshes a solid and simplifies it to the triangle budget, preserving its shape and skin weights.</summary>
    public void AddSolid(Solid solid, float cell, int triangles, Func<Vector3, Color> colorAt, Func<Vector3, SkinWeights> skinAt)
    {
        var (low, high) = solid.FindBounds();
        var surface = SolidMesher.Build(solid, low, high, cell, (point, _) => colorAt(point));
        // The skin difference makes the reduction take account of how vertices move, not just of
        // the shape.
        Add(MeshSimplifier.Reduce(surface, triangles, solid, (a, b) => skinAt(a).DifferenceFrom(skinAt(b))), skinAt);
        // Solids added here cast occlusion; parts that come in through Add only receive it.
        _solids.Add(solid);
    }

    public void Add(MeshBuilder part, Func<Vector3, SkinWeights> skinAt)
    {
        _parts.Add(part);
        _skins.AddRange(part.Vertices.Select(vertex => skinAt(vertex.Position)));
    }

    /// <summary>Bakes ambient occlusion where solids meet, darkening by up to half.</summary>
    public void BakeOcclusion()
    {
        // Needs at least one solid, as Min throws on an empty list. A second call would darken the
        // colours again.
        for (var i = 0; i < _parts.Vertices.Count; i++)
        {
            var vertex = _parts.Vertices[i];
            var (occlusion, weight) = (0f, 1f);
            // Takes four samples, at 0.02, 0.045, 0.07 and 0.095, with weights that fall from 1 to
            // 0.216.
            for (var reach = 0.02f; reach < 0.1f; reach += 0.025f, weight *= 0.6f)
            {
                var point = vertex.Position + vertex.Normal * reach;
                // In the open, the nearest solid is about as far away as the reach and nothing is
                // added. The factor 0.7 leaves room for gentle hollows.
                occlusion += weight * MathF.Max(0, reach * 0.7f - _solids.Min(solid => solid(point)));
            }
            _parts.Vertices[i] = vertex with { Color = vertex.Color.Times(1 - MathF.Min(0.5f, occlusion * 4)) };
        }
    }

    /// <summary>Moves all vertices and keeps their skin weights.</summary>
    public void Reshape(Func<Vector3, Vector3> move)
    {
        // Weights were computed from the earlier positions and are not looked up again.
        for (var i = 0; i < _parts.Vertices.Count; i++)
            _parts.Vertices[i] = _parts.Vertices[i] with { Position = move(_parts.Vertices[i].Position) };
    }

    public Mesh ToMesh(string name)
    {
        var mesh = _parts.ToMesh(name);
        // Indices and weights are gathered in the same order, so slot n of one belongs to slot n
        // of the other.
        mesh.BoneIndices = [.. _skins.Select(skin => Gather(skin, part => part.Joint))];
        mesh.BoneWeights = [.. _skins.Select(skin => Gather(skin, part => part.Weight))];
        mesh.BindPoses = skeleton.BindPoses();
        return mesh;
    }

    /// <summary>
    /// Takes at most four weights, since a fifth would index outside the vector and throw. Unused
    /// slots stay 0.
    /// </summary>
    private static Vector4 Gather(SkinWeights skin, Func<(int Joint, float Weight), float> pick)
    {
        var values = Vector4.Zero;
        for (var i = 0; i < skin.Weights.Count; i++)
            values[i] = pick(skin.Weights[i]);
        return values;
    }
}
