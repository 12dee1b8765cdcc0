namespace Stage;

/// <summary>Global rendering settings.</summary>
public static class Graphics
{
    private static readonly ShaderId FogColorId = "uFogColor";
    private static readonly ShaderId FogRangeId = "uFogRange";

    /// <summary>Lighting uniforms that are copied from the sky material to the globals.</summary>
    private static readonly ShaderId[] LightingIds =
    [
        "_SunDirection",
        "_SunColor",
        "_SkyColor",
        "_GroundColor",
        "_RimColor",
        "_FogHighColor",
        "_FogMax",
        "_Shine",
        "_PaneColor",
        "_FoamColor",
    ];

    public static Color FogColor
    {
        get;
        set => Shader.Globals.Set(FogColorId, field = value);
    }
    public static float FogStart
    {
        get;
        set => Shader.Globals.Set(FogRangeId, new System.Numerics.Vector4(field = value, FogEnd, 0, 0));
    }
    public static float FogEnd
    {
        get;
        set => Shader.Globals.Set(FogRangeId, new System.Numerics.Vector4(FogStart, field = value, 0, 0));
    }

    /// <summary>Setting it also applies the material's lighting uniforms globally.</summary>
    public static Material? SkyMaterial
    {
        get;
        set
        {
            field = value;
            foreach (var id in LightingIds)
                if (value != null && value.Values.TryGet(id, out var light))
                    Shader.Globals.Set(id, light.Numbers);
        }
    }

    /// <summary>Yaw of the sky in degrees.</summary>
    public static float SkyRotation { get; set; }

    /// <summary>
    /// Post-processing material: its first pass is applied to the output of <see cref="Camera.Main"/> before the GUI is drawn. The second
    /// is applied instead if <see cref="MaxScenePixels"/> allows twice the resolution, and the last at quality level 0.
    /// </summary>
    public static Material? PostProcessMaterial { get; set; }

    /// <summary>
    /// Drawn over the result of <see cref="PostProcessMaterial"/> from the same input, for effects that only a part of the screen has.
    /// </summary>
    public static Material? PostProcessOverlay { get; set; }

    /// <summary>
    /// 0 disables anti-aliasing and the blending between mip levels, and renders the output of <see cref="Camera.Main"/> at a lower resolution
    /// than the GUI.
    /// </summary>
    public static int QualityLevel { get; set; }

    /// <summary>
    /// If the screen has at most a quarter of these pixels, the output of <see cref="Camera.Main"/> is rendered at twice the resolution and
    /// reduced, except at quality level 0.
    /// </summary>
    public static int MaxScenePixels { get; set; }

    /// <summary>Resolution at which the output of <see cref="Camera.Main"/> is rendered if there is a <see cref="PostProcessMaterial"/>.</summary>
    public static (int Width, int Height) SceneSize => SceneColorBuffer.Size;

    /// <summary>Number of top mip levels to skip in textures that have <see cref="Texture.FollowsMipLimit"/> set.</summary>
    public static int TextureMipLimit { get; set; }

    /// <summary>While set, frames are not drawn to the screen. Camera callbacks still run, and render textures are still drawn.</summary>
    public static bool SkipsScreen { get; set; }

    /// <summary>Restores the defaults: clear daylight.</summary>
    internal static void Reset()
    {
        FogColor = new(0.71f, 0.90f, 0.96f);
        (FogStart, FogEnd) = (34, 170);
        SkyMaterial = PostProcessMaterial = PostProcessOverlay = null;
        SkyRotation = 0;
        QualityLevel = 1;
        MaxScenePixels = 0;
        TextureMipLimit = 0;
        SkipsScreen = false;
    }

    /// <summary>Draws a texture over the whole target; a null target is the screen.</summary>
    public static void Blit(Texture source, RenderTexture? target, Material? material = null, int pass = 0) =>
        RenderWorld.Device?.Copy(source, target ?? SceneColorBuffer.Current, material, pass);

    /// <summary>Returns when the GPU has drawn everything so far. For measuring only, because it slows down drawing.</summary>
    public static void Finish() => RenderWorld.Device?.Finish();
}
