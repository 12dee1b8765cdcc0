using System.Numerics;
using Stage;

namespace Talvo.Art.Figures;

/// <summary>Gathers the painted parts of a figure into one mesh that a skeleton moves.</summary>
public sealed class FigureMesh(Skeleton skeleton)
{
    private readonly List<Vector3> _points = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<Color> _colors = [];
    private readonly List<Skin> _skins = [];
    private readonly List<int> _triangles = [];

    public void Add(Surface surface, Func<Vector3, Color> paint, Func<Vector3, Skin> skin)
    {
        _triangles.AddRange(surface.Triangles.Select(corner => corner + _points.Count));
        _points.AddRange(surface.Points);
        _normals.AddRange(surface.Normals);
        _colors.AddRange(surface.Points.Select(paint));
        _skins.AddRange(surface.Points.Select(skin));
    }

    /// <summary>Darkens folds and places where parts meet, by up to half.</summary>
    public void ShadeFolds(Shape bodies)
    {
        for (var i = 0; i < _points.Count; i++)
        {
            var closed = 0f;
            var weight = 1f;
            for (var step = 1; step <= 4; step++)
            {
                var reach = 0.03f * step;
                closed += weight * MathF.Max(0, reach - bodies(_points[i] + _normals[i] * reach));
                weight *= 0.6f;
            }
            _colors[i] = _colors[i].Darken(MathF.Min(0.5f, closed * 3f));
        }
    }

    public Mesh ToMesh(string name) =>
        new()
        {
            Name = name,
            Vertices = [.. _points],
            Normals = [.. _normals],
            Colors = [.. _colors],
            Triangles = [.. _triangles],
            BoneIndices = [.. _skins.Select(skin => Gather(skin, share => share.Joint))],
            BoneWeights = [.. _skins.Select(skin => Gather(skin, share => share.Share))],
            BindPoses = skeleton.BindPoses(),
        };

    private static Vector4 Gather(Skin skin, Func<(int Joint, float Share), float> pick)
    {
        var values = Vector4.Zero;
        for (var i = 0; i < skin.Shares.Count; i++)
            values[i] = pick(skin.Shares[i]);
        return values;
    }
}
