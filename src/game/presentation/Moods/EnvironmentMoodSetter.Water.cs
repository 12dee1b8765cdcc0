using System.Numerics;
using Stage;

namespace Talvo.MoodSetting;

/// <summary>Scrolls the water's main texture and its two layers.</summary>
public partial class EnvironmentMoodSetter
{
    private const float StepsPerSecond = 60;

    private static readonly ShaderId MainTilingId = "_Water_MainTexTiling";
    private static readonly ShaderId MainColorId = "_Water_MainColor";
    private static readonly ShaderId Layer1TilingId = "_Water_Layer1Tiling";
    private static readonly ShaderId Layer1ColorId = "_Water_Layer1Color";
    private static readonly ShaderId Layer1IntensityId = "_Water_Layer1Intensity";
    private static readonly ShaderId Layer2TilingId = "_Water_Layer2Tiling";
    private static readonly ShaderId Layer2IntensityId = "_Water_Layer2Intensity";

    private Vector2 _mainDrift;
    private Vector2 _layer1Drift;
    private Vector2 _layer2Drift;

    public void ApplyWaterMood(EnvironmentMood mood)
    {
        Shader.Globals.Set(MainTilingId, new Vector4(mood.Water_MainTexScale, _mainDrift.X, _mainDrift.Y));
        Shader.Globals.Set(MainColorId, mood.Water_MainColor);
        Shader.Globals.Set(Layer1TilingId, new Vector4(mood.Water_Layer1Scale, _layer1Drift.X, _layer1Drift.Y));
        Shader.Globals.Set(Layer1ColorId, mood.Water_Layer1Color);
        Shader.Globals.Set(Layer1IntensityId, mood.Water_Layer1Intensity);
        Shader.Globals.Set(Layer2TilingId, new Vector4(mood.Water_Layer2Scale, _layer2Drift.X, _layer2Drift.Y));
        Shader.Globals.Set(Layer2IntensityId, mood.Water_Layer2Intensity);
    }

    private void MoveWater(EnvironmentMood mood)
    {
        var steps = Clock.Delta * StepsPerSecond;
        _mainDrift = Drift(_mainDrift, mood.Water_MainVelocity * steps);
        _layer1Drift = Drift(_layer1Drift, mood.Water_Layer1Velocity * steps);
        _layer2Drift = Drift(_layer2Drift, mood.Water_Layer2Velocity * steps);
        ApplyWaterMood(mood);
    }

    /// <summary>Wraps the offset to 0..1 to preserve float precision; the textures repeat.</summary>
    private static Vector2 Drift(Vector2 drift, Vector2 step)
    {
        drift += step;
        return drift - new Vector2(MathF.Floor(drift.X), MathF.Floor(drift.Y));
    }
}
