using System.Numerics;
using Stage;

namespace Talvo.DevTools.Views;

/// <summary>Shows a scene in the light of one mood, where no run sets it.</summary>
public sealed class MoodView : Script
{
    private static readonly ShaderId Contrast = "_CC_Contrast";
    private static readonly ShaderId Saturation = "_CC_Saturation";
    private static readonly ShaderId WaterMainColor = "_Water_MainColor";
    private static readonly ShaderId WaterLayerColor = "_Water_Layer1Color";
    private static readonly ShaderId WaterMainTiling = "_Water_MainTexTiling";
    private static readonly ShaderId WaterLayerTiling = "_Water_Layer1Tiling";
    private static readonly ShaderId BendOffset = "_QOffset";
    private static readonly ShaderId BendStart = "_QOffsetStart";
    private static readonly ShaderId BendPower = "_QOffsetPower";

    public Material? Sky { get; set; }

    /// <summary>What the finished picture goes through.</summary>
    public Material? Finish { get; set; }
    public Color Fog { get; set; }
    public float FogNear { get; set; }
    public float FogFar { get; set; }
    public float PictureContrast { get; set; } = 1;
    public float PictureSaturation { get; set; } = 1;
    public Color WaterDeep { get; set; }
    public Color WaterLight { get; set; }

    /// <summary>How far the end of the road swings to the side and up, in metres at full bend.</summary>
    public Vector2 BendSwing { get; set; }

    protected override void OnEnabled()
    {
        Graphics.SkyMaterial = Sky;
        Graphics.FinalMaterial = Finish;
        Graphics.FogColor = Fog;
        Graphics.FogStart = FogNear;
        Graphics.FogEnd = FogFar;
        Shader.Globals.Set(Contrast, PictureContrast);
        Shader.Globals.Set(Saturation, PictureSaturation);
        Shader.Globals.Set(WaterMainColor, WaterDeep);
        Shader.Globals.Set(WaterLayerColor, WaterLight);
        Shader.Globals.Set(BendStart, 6);
        Shader.Globals.Set(BendPower, 100);
    }

    /// <summary>The road swings slowly from side to side, and the water drifts.</summary>
    protected override void OnFrame()
    {
        var time = (float)Clock.Time;
        Shader.Globals.Set(BendOffset, new Vector4(BendSwing.X * MathF.Cos(time * 0.25f), BendSwing.Y, 0, 0));
        Shader.Globals.Set(WaterMainTiling, new Vector4(0.16f, 0.10f, time * 0.013f, time * 0.020f));
        Shader.Globals.Set(WaterLayerTiling, new Vector4(0.23f, 0.15f, time * -0.017f, time * 0.011f));
    }
}
