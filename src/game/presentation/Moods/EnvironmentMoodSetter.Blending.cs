using System.Collections;
using Stage;

namespace Talvo.MoodSetting;

/// <content>Blends between moods. Sky, lighting and water remain those of the current mood.</content>
public partial class EnvironmentMoodSetter
{
    public readonly record struct BlendParams(EnvironmentMood Origin, EnvironmentMood Destination, float Duration);

    /// <summary>The destination of the last finished blend.</summary>
    private EnvironmentMood? _blendedMood;

    /// <summary>True while a mood other than the current one is shown or being blended to.</summary>
    public bool IsInBlendedPreset { get; private set; }

    /// <summary>Blends from the current mood to a preset, whose sky is overwritten with that of the current mood.</summary>
    public void BlendToPreset(int newPresetIndex, float duration)
    {
        IsInBlendedPreset = true;
        var mood = presets[newPresetIndex];
        mood.Environment_SkydomeMaterial = CurrentMood!.Environment_SkydomeMaterial;
        mood.Vehicle_ReflectionMap = CurrentMood.Vehicle_ReflectionMap;
        StartCoroutine(Blend(new(CurrentMood, mood, duration)));
    }

    /// <summary>Blends from the last blended mood back to the current mood.</summary>
    public void RestoreToOriginalPreset(float duration)
    {
        IsInBlendedPreset = false;
        StopAllCoroutines();
        StartCoroutine(Blend(new(_blendedMood ?? CurrentMood!, CurrentMood!, duration)));
    }

    private IEnumerator Blend(BlendParams blend)
    {
        var (origin, destination, duration) = blend;
        var blended = new EnvironmentMood
        {
            Environment_SkydomeMaterial = origin.Environment_SkydomeMaterial,
            Vehicle_ReflectionMap = origin.Vehicle_ReflectionMap,
            Environment_FarClipDistance = destination.Environment_FarClipDistance,
        };
        ApplyShaderCurve(destination);
        for (var time = 0f; time <= duration; time += Clock.Delta)
        {
            Mix(blended, origin, destination, duration > 0 ? time / duration : 1);
            ApplyEnvironmentMood(blended);
            yield return Wait.NextFrame;
        }
        ApplyEnvironmentMood(destination);
        _blendedMood = destination;
    }

    private static void Mix(EnvironmentMood mixed, EnvironmentMood from, EnvironmentMood to, float t)
    {
        mixed.Environment_ShadowmapMultiplier = Geometry.Lerp(from.Environment_ShadowmapMultiplier, to.Environment_ShadowmapMultiplier, t);
        mixed.Environment_DefaultShadowmapColor = Geometry.Lerp(
            from.Environment_DefaultShadowmapColor,
            to.Environment_DefaultShadowmapColor,
            t
        );
        mixed.Fake_Shadow_Color = Geometry.Lerp(from.Fake_Shadow_Color, to.Fake_Shadow_Color, t);
        mixed.CC_Brightness = Geometry.Lerp(from.CC_Brightness, to.CC_Brightness, t);
        mixed.CC_Contrast = Geometry.Lerp(from.CC_Contrast, to.CC_Contrast, t);
        mixed.CC_Saturation = Geometry.Lerp(from.CC_Saturation, to.CC_Saturation, t);
        mixed.Environment_FogColor = Geometry.Lerp(from.Environment_FogColor, to.Environment_FogColor, t);
        mixed.Environment_FogNear = Geometry.Lerp(from.Environment_FogNear, to.Environment_FogNear, t);
        mixed.Environment_FogFar = Geometry.Lerp(from.Environment_FogFar, to.Environment_FogFar, t);
    }
}
