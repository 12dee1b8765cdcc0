namespace Stage;

/// <summary>What holds for the whole picture.</summary>
public static class Graphics
{
    private static readonly ShaderId FogColorId = "uFogColor";
    private static readonly ShaderId FogRangeId = "uFogRange";
    private static readonly ShaderId QualityId = "uQuality";

    /// <summary>The light of a mood, which its sky material brings along.</summary>
    private static readonly ShaderId[] MoodLight =
    [
        "_SunDirection",
        "_SunColor",
        "_SkyColor",
        "_GroundColor",
        "_RimColor",
        "_FogHighColor",
        "_FogMax",
        "_Shine",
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

    /// <summary>Setting it takes over the light of its mood.</summary>
    public static Material? SkyMaterial
    {
        get;
        set
        {
            field = value;
            foreach (var id in MoodLight)
                if (value != null && value.Values.TryGet(id, out var light))
                    Shader.Globals.Set(id, light.Numbers);
        }
    }

    /// <summary>Degrees by which the sky is turned to the right.</summary>
    public static float SkyTurn { get; set; }

    /// <summary>The finished picture of <see cref="Camera.Main"/> goes through its first pass, before the GUI is drawn.</summary>
    public static Material? FinalMaterial { get; set; }

    /// <summary>0 draws without anti-aliasing.</summary>
    public static int QualityLevel
    {
        get;
        set => Shader.Globals.Set(QualityId, field = value);
    }

    /// <summary>How often textures with mip maps are halved.</summary>
    public static int TextureMipLimit { get; set; }

    /// <summary>A clear noon, until a mood says otherwise.</summary>
    internal static void Reset()
    {
        FogColor = new(0.71f, 0.90f, 0.96f);
        (FogStart, FogEnd) = (34, 170);
        SkyMaterial = FinalMaterial = null;
        SkyTurn = 0;
        QualityLevel = 1;
        TextureMipLimit = 0;
    }

    /// <summary>Draws a picture over the whole of another one; null is the screen.</summary>
    public static void Copy(Texture source, RenderTexture? target, Material? material = null, int pass = 0) =>
        DrawWorld.Device?.Copy(source, target ?? ScreenPicture.Current, material, pass);
}
