/*
 * Gathers parts in one builder and keeps a list of skins in step with its corners, which ToMesh
 * turns into bone indices and weights. Parts come in through AddSolid, which also remembers the
 * solid, or through Add, which does not, so those parts receive shade but cast none. ShadeMeetings
 * measures corners against the remembered solids, so it belongs after the last part and before
 * Reshape, which moves the corners but not the solids.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Figures;

/// <summary>Combines the parts of a figure into one skinned mesh.</summary>
public sealed class FigureMesh(Skeleton skeleton)
{
    private readonly MeshBuilder _parts = new();
    private readonly List<Skin> _skins = [];
    private readonly List<Solid> _solids = [];

    /// <summary>Meshes a solid and simplifies it to the triangle budget, preserving its shape and skin weights.</summary>
    public void AddSolid(Solid solid, float cell, int triangles, Func<Vector3, Color> colorAt, Func<Vector3, Skin> skinAt)
    {
        var (low, high) = solid.FindBox();
        var surface = SolidMesher.Build(solid, low, high, cell, (point, _) => colorAt(point));
        Add(MeshSimplifier.Reduce(surface, triangles, solid, (a, b) => skinAt(a).DifferenceFrom(skinAt(b))), skinAt);
        _solids.Add(solid);
    }

    public void Add(MeshBuilder part, Func<Vector3, Skin> skinAt)
    {
        _parts.Add(part);
        _skins.AddRange(part.Corners.Select(corner => skinAt(corner.Position)));
    }

    /// <summary>Bakes ambient occlusion where solids meet, darkening by up to half.</summary>
    public void ShadeMeetings()
    {
        for (var i = 0; i < _parts.Corners.Count; i++)
        {
            var corner = _parts.Corners[i];
            var (hidden, weight) = (0f, 1f);
            for (var reach = 0.02f; reach < 0.1f; reach += 0.025f, weight *= 0.6f)
            {
                var point = corner.Position + corner.Normal * reach;
                // Over open, flat ground the distance equals the reach, and 0.02 * 0.7 - 0.02 is
                // below 0, so nothing is hidden. If another solid touches the sampled point, the
                // distance is 0 and this first step hides 0.014, which darkens by 0.056.
                hidden += weight * MathF.Max(0, reach * 0.7f - _solids.Min(solid => solid(point)));
            }
            _parts.Corners[i] = corner with { Color = corner.Color.Times(1 - MathF.Min(0.5f, hidden * 4)) };
        }
    }

    /// <summary>Moves all vertices and keeps their skin weights.</summary>
    public void Reshape(Func<Vector3, Vector3> move)
    {
        for (var i = 0; i < _parts.Corners.Count; i++)
            _parts.Corners[i] = _parts.Corners[i] with { Position = move(_parts.Corners[i].Position) };
    }

    public Mesh ToMesh(string name)
    {
        var mesh = _parts.ToMesh(name);
        mesh.BoneIndices = [.. _skins.Select(skin => Gather(skin, share => share.Joint))];
        mesh.BoneWeights = [.. _skins.Select(skin => Gather(skin, share => share.Share))];
        mesh.BindPoses = skeleton.BindPoses();
        return mesh;
    }

    /// <summary>
    /// Unused places stay 0 and have no weight: shares of 0.75 for joint 3 and 0.25 for joint 5
    /// give the indices (3, 5, 0, 0) and the weights (0.75, 0.25, 0, 0).
    /// </summary>
    private static Vector4 Gather(Skin skin, Func<(int Joint, float Share), float> pick)
    {
        var values = Vector4.Zero;
        for (var i = 0; i < skin.Shares.Count; i++)
            values[i] = pick(skin.Shares[i]);
        return values;
    }
}
