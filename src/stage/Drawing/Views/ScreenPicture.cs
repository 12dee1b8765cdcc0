namespace Stage;

/// <summary>
/// The offscreen target that the world is rendered to. It is copied to the screen through <see cref="Graphics.PostProcessMaterial"/>; later
/// cameras, such as the GUI's, render directly to the screen.
/// </summary>
internal static class ScreenPicture
{
    private static RenderTexture? _picture;

    /// <summary>Null while rendering directly to the screen.</summary>
    public static RenderTexture? Current { get; private set; }

    public static void Begin(Camera? main)
    {
        if (DrawWorld.Device == null || main is not { Target: null } || !Graphics.FinalMaterial.Exists())
            return;
        if (_picture?.Width != Screen.Width || _picture.Height != Screen.Height)
        {
            Release();
            _picture = new(Screen.Width, Screen.Height) { Name = "Screen" };
        }
        Current = _picture;
    }

    public static void Finish()
    {
        if (Current is not { } picture)
            return;
        Current = null;
        DrawWorld.Device!.Copy(picture, null, Graphics.FinalMaterial, 0);
    }

    public static void Release()
    {
        Objects.DestroyNow(_picture);
        _picture = null;
    }
}
