namespace Stage;

/// <summary>
/// Stands for the screen while the world is drawn. Its finished picture goes through <see cref="Graphics.FinalMaterial"/>;
/// what comes later, such as the GUI, is drawn on the screen itself.
/// </summary>
internal static class ScreenPicture
{
    private static RenderTexture? _picture;

    /// <summary>Null: the screen itself.</summary>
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
