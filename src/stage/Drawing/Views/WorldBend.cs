using System.Numerics;

namespace Stage;

/// <summary>How the world's shaders curve the way ahead: what lies further off moves aside by the square of its distance.</summary>
internal readonly struct WorldBend
{
    public static readonly ShaderId OffsetId = "_QOffset";
    private static readonly ShaderId StartId = "_QOffsetStart";
    private static readonly ShaderId PowerId = "_QOffsetPower";

    private readonly Vector3 _offset;
    private readonly float _start;
    private readonly float _power;

    /// <param name="eye">Where the camera stands along z.</param>
    public WorldBend(float eye)
    {
        var offset = Shader.Globals.GetVector(OffsetId);
        _offset = new(offset.X, offset.Y, offset.Z);
        _start = eye + Shader.Globals.GetFloat(StartId);
        _power = Shader.Globals.TryGet(PowerId, out var power) ? power.Numbers.X : 1;
    }

    /// <summary>A box round all that a bent thing may cover.</summary>
    public Bounds Moved(in Bounds bounds)
    {
        if (_offset == Vector3.Zero)
            return bounds;
        var near = _offset * ShareAt(bounds.Center.Z - bounds.Extents.Z);
        var far = _offset * ShareAt(bounds.Center.Z + bounds.Extents.Z);
        return new(bounds.Center + (near + far) / 2, bounds.Extents + Vector3.Abs(far - near) / 2);
    }

    private float ShareAt(float z)
    {
        var way = MathF.Max(0, z - _start) / _power;
        return way * way;
    }
}
