using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Replaces a camera's culling frustum with a very wide box that reaches to the far plane.</summary>
public class CustomFrustumCull : Script
{
    private const float Width = 2 * 99999;
    private const float Near = 0.001f;

    public bool useCustomCull;

    private Camera _camera = null!;

    protected override void OnAwake() => _camera = SceneObject.Get<Camera>()!;

    protected override void OnBeforeCull()
    {
        if (!useCustomCull)
        {
            _camera.CullingMatrix = null;
            return;
        }
        var depth = _camera.Far - Near;
        var box = Matrix4x4.CreateScale(2 / Width, 2 / Width, 2 / depth) * Matrix4x4.CreateTranslation(0, 0, -(_camera.Far + Near) / depth);
        _camera.CullingMatrix = _camera.WorldToCamera * box;
    }
}
