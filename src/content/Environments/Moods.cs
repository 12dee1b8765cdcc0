using Talvo.Art;
using Talvo.Art.Baking;
using Talvo.Art.Sky;
using static Talvo.MoodSetting.EnvironmentMoodSetter;

namespace Talvo.Content.Environments;

/// <summary>Converts a <see cref="Mood"/> to the game's mood preset.</summary>
internal static class Moods
{
    private const float FrameTime = 1 / 60f;
    private const float FarDistance = 320;

    /// <summary>Full sun (red) and sky (green) visibility.</summary>
    private static readonly Color Unshaded = new(1, 1, 0);

    public static EnvironmentMood Make(Mood mood) => Make(mood, MakeSky(mood));

    public static EnvironmentMood Make(Mood mood, Material? sky) =>
        new()
        {
            Description = mood.Name,
            Environment_ShadowmapMultiplier = 1,
            Environment_DefaultShadowmapColor = Unshaded,
            Fake_Shadow_Color = Color.Hex("3A1850"),
            Environment_FogColor = mood.Fog,
            Environment_FogNear = mood.FogNear,
            Environment_FogFar = mood.FogFar,
            Environment_FarClipDistance = FarDistance,
            Environment_SkydomeMaterial = sky,
            CC_Contrast = mood.Contrast,
            CC_Saturation = mood.Saturation,
            Water_MainColor = mood.WaterDeep,
            Water_MainTexScale = new(0.16f, 0.10f),
            Water_MainVelocity = new Vector2(0.013f, 0.020f) * FrameTime,
            Water_Layer1Color = mood.WaterLight,
            Water_Layer1Scale = new(0.23f, 0.15f),
            Water_Layer1Velocity = new Vector2(-0.017f, 0.011f) * FrameTime,
            Water_Layer1Intensity = 1,

            // The world curve always bends down, so that the far end of a rising road drops below the horizon.
            Curve_Start = 6,
            Curve_Power = 100,
            Curve_OffsetRangeLeft = new(-9, -5),
            Curve_OffsetRangeRight = new(5, 9),
            Curve_OffsetRangeUp = new(-8, -6),
            Curve_OffsetRangeDown = new(-12, -9),
        };

    /// <summary>Lighting for characters in menus: key light from the front left, a blue rim light and no fog.</summary>
    public static EnvironmentMood MakeMenu()
    {
        var light = new Material(Shaders.Sky) { Name = "Menu light" };
        light.Values.Set("_SunDirection", new Vector4(Vector3.Normalize(new(-0.50f, 0.62f, -0.62f)), 0));
        light.Values.Set("_SunColor", new Color(1.34f, 1.16f, 0.98f));
        light.Values.Set("_SkyColor", new Color(0.46f, 0.54f, 0.90f));
        light.Values.Set("_GroundColor", new Color(0.46f, 0.36f, 0.52f));
        light.Values.Set("_RimColor", new Color(0.9f, 1.5f, 2.4f));
        light.Values.Set("_FogMax", 0);
        return new()
        {
            Description = "Menu",
            Environment_ShadowmapMultiplier = 1,
            Environment_FarClipDistance = FarDistance,
            Environment_SkydomeMaterial = light,
        };
    }

    /// <summary>Creates the sky material, which also carries the mood's lighting uniforms.</summary>
    private static Material MakeSky(Mood mood)
    {
        var texture = Textures.RepeatingFlat($"Sky {mood.Name}", SkyPainter.Image(mood.Sky));
        // Each mood of an environment has its own sky texture, but a run uses only two of them.
        texture.DecodesOnDemand = true;
        var sky = new Material(Shaders.Sky) { Name = $"Sky {mood.Name}", MainTexture = texture };
        sky.Values.Set("_SunDirection", new Vector4(LightBaker.TowardsSun, 0));
        sky.Values.Set("_SunColor", mood.SunLight);
        sky.Values.Set("_SkyColor", mood.SkyLight);
        sky.Values.Set("_GroundColor", mood.GroundLight);
        sky.Values.Set("_RimColor", mood.Rim);
        sky.Values.Set("_FogHighColor", mood.FogHigh);
        sky.Values.Set("_FogMax", mood.FogMax);
        sky.Values.Set("_Shine", mood.Emission);
        sky.Values.Set("_PaneColor", mood.PaneColor);
        sky.Values.Set("_FoamColor", mood.Foam);
        return sky;
    }
}
