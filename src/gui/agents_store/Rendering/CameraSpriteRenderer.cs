using Stage;

namespace Talvo.GUI;

/// <summary>Makes the camera on its object render into a texture, for 3D views such as the globe and the mystery box.</summary>
public class CameraSpriteRenderer : Script
{
    private RenderTexture? _rt;

    public Camera Cam => field ??= SceneObject.Get<Camera>()!;

    /// <summary>Returns the render texture. The first call sets its size; later calls reuse it until it is released.</summary>
    public RenderTexture GetTexture(int width, int height)
    {
        SetTarget(_rt ??= new(width, height));
        Cam.Enabled = true;
        return _rt;
    }

    /// <summary>Releases the texture and disables the camera, which would otherwise draw over the screen.</summary>
    public void ReleaseRenderTexture()
    {
        if (_rt == null)
            return;

        SetTarget(_rt = null);
        Cam.Enabled = false;
    }

    /// <summary>A 1x1 render target stops the camera from drawing to the screen until a view requests its texture.</summary>
    protected override void OnAwake() => Cam.Target ??= new(1, 1);

    protected override void OnDestroyed() => SetTarget(null);

    private void SetTarget(RenderTexture? target)
    {
        if (Cam.Target != target)
            Objects.Destroy(Cam.Target);
        Cam.Target = target;
    }
}
