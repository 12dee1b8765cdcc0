/*
 * Overwrites the curve's global shader values every frame, but not the copies ShaderCurve keeps,
 * so GetCurvedPosition does not follow these fields.
 */
using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Authoring aid that applies a fixed world curvature.</summary>
public class CurveTester : Script
{
    public Vector3 offset;
    public float start;
    public float power = 50;

    protected override void OnFrame()
    {
        Shader.Globals.Set(ShaderCurve.OffsetId, new Vector4(offset, 0));
        Shader.Globals.Set(ShaderCurve.StartId, start);
        Shader.Globals.Set(ShaderCurve.PowerId, power);
    }
}
