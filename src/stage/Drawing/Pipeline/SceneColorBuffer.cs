namespace Stage;

/// <summary>
/// The offscreen target that the world is rendered to. It is copied to the screen through <see cref="Graphics.PostProcessMaterial"/>; later
/// cameras, such as the GUI's, render directly to the screen.
/// </summary>
internal static class SceneColorBuffer
{
    /// <summary>
    /// Size relative to the screen at quality level 0. Software renderers, which need that level, spend most of a frame on the pixels.
    /// </summary>
    private const float LowQualityScale = 0.8f;

    private static RenderTexture? _texture;

    public static (int Width, int Height) Size => ((int)(Screen.Width * Scale), (int)(Screen.Height * Scale));

    private static float Scale =>
        Graphics.QualityLevel == 0 ? LowQualityScale
        : 4L * Screen.Width * Screen.Height <= Graphics.MaxScenePixels ? 2
        : 1;

    /// <summary>Null while rendering directly to the screen.</summary>
    public static RenderTexture? Current { get; private set; }

    public static void Begin(Camera? main)
    {
        if (RenderWorld.Device == null || main is not { Target: null, IsOrthographic: false } || !Graphics.PostProcessMaterial.Exists())
            return;
        var (width, height) = Size;
        if (_texture?.Width != width || _texture.Height != height)
        {
            Release();
            _texture = new(width, height) { Name = "Screen" };
        }
        Current = _texture;
    }

    public static void Finish()
    {
        if (Current is not { } texture)
            return;
        Current = null;
        Apply(Graphics.PostProcessMaterial, texture);
        if (Graphics.PostProcessOverlay.Exists())
            Apply(Graphics.PostProcessOverlay, texture);
    }

    private static void Apply(Material? material, Texture scene)
    {
        var pass =
            material is null ? 0
            : Graphics.QualityLevel == 0 ? material.Shader.Passes.Count - 1
            : scene.Width > Screen.Width ? 1
            : 0;
        RenderWorld.Device!.Copy(scene, null, material, pass);
    }

    public static void Release()
    {
        Objects.DestroyNow(_texture);
        _texture = null;
    }
}
