using System.Numerics;
using Stage;
using Gl = Raylib_cs.Rlgl;

namespace Talvo.Desktop.Drawing;

/// <summary>A float or vector uniform of a compiled shader.</summary>
internal sealed unsafe class ShaderNumber(ShaderUniform uniform, int location)
{
    private Vector4 _common;
    private Vector4 _sent = new(float.NaN);

    public int Location => location;

    /// <summary>Caches the value for materials that do not set this uniform.</summary>
    public void TakeCommon(ShaderValues globals) => _common = globals.TryGet(uniform.Id, out var value) ? value.Numbers : uniform.Default;

    public void Send(ShaderValues? overrides, ShaderValues? material)
    {
        var numbers =
            overrides != null && overrides.TryGet(uniform.Id, out var value) || material != null && material.TryGet(uniform.Id, out value)
                ? value.Numbers
                : _common;
        if (numbers == _sent)
            return;
        _sent = numbers;
        Gl.SetUniform(location, &numbers, uniform.Numbers - 1, 1);
    }
}
