/*
 * Moves the water by advancing three texture offsets per frame and publishing them, with the
 * mood's colours, scales and intensities, as global shader values. OnFrame passes in the current
 * mood, also during a blend, so the water keeps that mood's look. The offsets belong to the setter
 * and not to a mood, so a new preset continues from the scroll position reached so far.
 */
using System.Numerics;
using Stage;

namespace Talvo.MoodSetting;

/// <content>Scrolls the water's main texture and its two layers.</content>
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

    private Vector2 _mainOffset;
    private Vector2 _layer1Offset;
    private Vector2 _layer2Offset;

    public void ApplyWaterMood(EnvironmentMood mood)
    {
        // Each tiling vector holds the scale in X and Y and the offset in Z and W.
        Shader.Globals.Set(MainTilingId, new Vector4(mood.Water_MainTexScale, _mainOffset.X, _mainOffset.Y));
        Shader.Globals.Set(MainColorId, mood.Water_MainColor);
        Shader.Globals.Set(Layer1TilingId, new Vector4(mood.Water_Layer1Scale, _layer1Offset.X, _layer1Offset.Y));
        Shader.Globals.Set(Layer1ColorId, mood.Water_Layer1Color);
        Shader.Globals.Set(Layer1IntensityId, mood.Water_Layer1Intensity);
        Shader.Globals.Set(Layer2TilingId, new Vector4(mood.Water_Layer2Scale, _layer2Offset.X, _layer2Offset.Y));
        Shader.Globals.Set(Layer2IntensityId, mood.Water_Layer2Intensity);
    }

    private void ScrollWater(EnvironmentMood mood)
    {
        // Makes the speed independent of the frame rate: a frame of 1/30 second counts as 2 steps,
        // so a velocity of 0.01 moves the texture by 0.02.
        var steps = Clock.Delta * StepsPerSecond;
        _mainOffset = Scroll(_mainOffset, mood.Water_MainVelocity * steps);
        _layer1Offset = Scroll(_layer1Offset, mood.Water_Layer1Velocity * steps);
        _layer2Offset = Scroll(_layer2Offset, mood.Water_Layer2Velocity * steps);
        ApplyWaterMood(mood);
    }

    /// <summary>Wraps the offset to 0..1 to preserve float precision; the textures repeat.</summary>
    private static Vector2 Scroll(Vector2 offset, Vector2 step)
    {
        // Floor also wraps negative offsets: 0.1 - 0.3 = -0.2 has the floor -1 and becomes 0.8.
        offset += step;
        return offset - new Vector2(MathF.Floor(offset.X), MathF.Floor(offset.Y));
    }
}
