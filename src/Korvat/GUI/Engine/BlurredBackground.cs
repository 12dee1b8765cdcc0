namespace Korvat.GUIEngine;

/// <summary>The background of popups: a blurred, slightly darkened still image of the GUI, shown on a unit quad.</summary>
public sealed class BlurredBackground : Script
{
    private const float Brightness = 0.975f;

    /// <summary>Size of the capture relative to the window.</summary>
    [Authored]
    internal float _screenshotScale = 0.25f;

    [Authored]
    internal float _blurSpread = 4;

    [Authored]
    internal int _blurIterations = 5;

    private RenderTexture? _renderTexture1;
    private RenderTexture? _renderTexture2;
    private Material? _blurMaterial;

    private static float AspectRatio => (float)Screen.Width / Screen.Height;

    /// <summary>Scales the quad to cover a window that is this many GUI units high.</summary>
    public void SetSize(float height) => Transform.LocalScale = new(AspectRatio * height, height, 1);

    /// <summary>Captures and blurs the GUI as it is now, and shows the result.</summary>
    public void Enable()
    {
        SceneObject.IsActive = false;
        var (image, scratch) = PrepareBuffers();
        var camera = ServiceLocator.Get<GUIManager>().GUICamera;
        camera.Target = image;
        camera.Render();
        camera.Target = null;

        _blurMaterial ??= new(Shader.Find("Hidden/BackgroundBlur")!);
        _blurMaterial.Values.Set("_Brightness", Brightness);
        _blurMaterial.Values.Set("_Off", new Vector4(0.003f, 0.0015f, AspectRatio * 0.003f, AspectRatio * 0.0015f) * _blurSpread);
        for (var i = 0; i < _blurIterations; i++)
        {
            Graphics.Blit(image, scratch, _blurMaterial);
            Graphics.Blit(scratch, image, _blurMaterial);
        }
        SceneObject.IsActive = true;
    }

    public void Disable() => SceneObject.IsActive = false;

    protected override void OnDestroyed() => ReleaseBuffers();

    private (RenderTexture Image, RenderTexture Scratch) PrepareBuffers()
    {
        var width = Math.Max(1, (int)(Screen.Width * _screenshotScale));
        var height = Math.Max(1, (int)(Screen.Height * _screenshotScale));
        if (_renderTexture1?.Width != width || _renderTexture1.Height != height)
        {
            ReleaseBuffers();
            _renderTexture1 = new(width, height, hasDepth: false);
            _renderTexture2 = new(width, height, hasDepth: false);
            SceneObject.Get<MeshRenderer>()!.Material!.MainTexture = _renderTexture1;
        }
        return (_renderTexture1, _renderTexture2!);
    }

    private void ReleaseBuffers()
    {
        Objects.Destroy(_renderTexture1);
        Objects.Destroy(_renderTexture2);
    }
}
