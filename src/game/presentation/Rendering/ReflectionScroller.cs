/*
 * Feeds the reflection materials a virtual camera position that circles the object in the YZ
 * plane. The angle grows with the distance travelled since the previous frame, so the reflections
 * stand still when the object does.
 */
using System.Numerics;
using Stage;

namespace Talvo.Rendering;

/// <summary>Scrolls the reflections on an object that is stationary relative to its camera, to simulate movement.</summary>
public class ReflectionScroller : Script
{
    private const float StepTime = 1 / 60f;

    private static readonly ShaderId CameraPositionId = "_ReflectionCustomCamPos";

    public Renderer[] renderers = [];
    public float scrollSpeed = 1;
    public float virtualCameraDistance = 20;

    private float _angle;
    private Vector3 _previousPosition;

    protected override void OnStart()
    {
        foreach (var renderer in renderers)
            renderer.Material?.SetKeyword("MC_REFLECTION_CUSTOM_CAM_POS", true);
    }

    protected override void OnFrame()
    {
        var position = Transform.Position;
        var (sin, cos) = MathF.SinCos(_angle);
        // At angle 0 and distance 20 the offset is (0, 20, 20), so the circle's radius is 20 times
        // the square root of 2.
        var camera = position + virtualCameraDistance * new Vector3(0, cos - sin, cos + sin);
        foreach (var renderer in renderers)
            renderer.Material?.Values.Set(CameraPositionId, new Vector4(camera, 1));
        _angle -= StepTime * Vector3.Distance(position, _previousPosition) * scrollSpeed;
        _previousPosition = position;
    }
}
