using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Blends all vertex colours of a mesh back and forth between two colours.</summary>
public sealed class VertexColorAnimator : Script
{
    public Color color1;
    public Color color2;

    /// <summary>Blends per second.</summary>
    public float speed = 1;

    /// <summary>Scale (xy) and offset (zw) for the mesh's UVs.</summary>
    public Vector4 tiling = new(1, 1, 0, 0);
    public float startProgress;

    private Mesh _mesh = null!;
    private Color[] _vertexColors = [];
    private Vector2[] _uvs = [];
    private float _t;
    private float _direction = 1;

    public void SetColor(Color color)
    {
        Array.Fill(_vertexColors, color);
        _mesh.SetColors(_vertexColors);
    }

    public void UpdateUVs() =>
        _mesh.Uvs = Array.ConvertAll(_uvs, uv => uv * new Vector2(tiling.X, tiling.Y) + new Vector2(tiling.Z, tiling.W));

    /// <summary>Does nothing: the renderer destroys its copy of the mesh.</summary>
    public void Destroy() { }

    protected override void OnStart()
    {
        _mesh = SceneObject.Get<MeshRenderer>()!.Mesh!;
        (_vertexColors, _uvs, _t) = (_mesh.Colors, _mesh.Uvs, startProgress);
        UpdateUVs();
    }

    protected override void OnFrame()
    {
        SetColor(Geometry.Lerp(color1, color2, _t));
        _t += speed * Clock.Delta * _direction;
        if (_t is >= 0 and <= 1)
            return;
        _t = Math.Clamp(_t, 0, 1);
        _direction = -_direction;
    }
}
