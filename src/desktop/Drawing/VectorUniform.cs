using System.Numerics;
using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>A float or vector uniform of a compiled shader.</summary>
internal sealed unsafe class VectorUniform(ShaderUniform uniform, int location)
{
    private Vector4 _fallback;
    private Vector4 _uploaded = new(float.NaN);

    public int Location => location;

    /// <summary>Caches the value for materials that do not set this uniform.</summary>
    public void UpdateFallback(ShaderValues globals) =>
        _fallback = globals.TryGet(uniform.Id, out var value) ? value.Numbers : uniform.Default;

    public void Upload(ShaderValues? overrides, ShaderValues? material)
    {
        var numbers =
            overrides != null && overrides.TryGet(uniform.Id, out var value) || material != null && material.TryGet(uniform.Id, out value)
                ? value.Numbers
                : _fallback;
        if (numbers == _uploaded)
            return;
        _uploaded = numbers;
        Gl.SetUniform(location, &numbers, uniform.ComponentCount - 1, 1);
    }
}
