using System.Numerics;

namespace Stage;

/// <summary>The curved-world effect of the shaders: geometry is offset by the square of its distance from the camera.</summary>
internal readonly struct WorldBend
{
    public static readonly ShaderId OffsetId = "_QOffset";
    private static readonly ShaderId StartId = "_QOffsetStart";
    private static readonly ShaderId PowerId = "_QOffsetPower";

    private readonly Vector3 _offset;
    private readonly float _start;
    private readonly float _power;

    /// <param name="eye">The camera's z position.</param>
    public WorldBend(float eye)
    {
        var offset = Shader.Globals.GetVector(OffsetId);
        _offset = new(offset.X, offset.Y, offset.Z);
        _start = eye + Shader.Globals.GetFloat(StartId);
        _power = Shader.Globals.TryGet(PowerId, out var power) ? power.Numbers.X : 1;
    }

    /// <summary>Returns a box that encloses the bent geometry.</summary>
    public Bounds Apply(in Bounds bounds)
    {
        if (_offset == Vector3.Zero)
            return bounds;
        var near = _offset * FactorAt(bounds.Center.Z - bounds.Extents.Z);
        var far = _offset * FactorAt(bounds.Center.Z + bounds.Extents.Z);
        return new(bounds.Center + (near + far) / 2, bounds.Extents + Vector3.Abs(far - near) / 2);
    }

    private float FactorAt(float z)
    {
        var distance = MathF.Max(0, z - _start) / _power;
        return distance * distance;
    }
}
