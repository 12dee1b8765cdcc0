/*
 * Writes a mood's values to global shader properties, the fog and sky settings, and the shadowmap,
 * quality and curve objects. Init comes first, because it looks up the quality manager and the
 * curve; without them their share of a mood is skipped. ApplyPreset makes a preset current and
 * applies all of it. From then on OnFrame scrolls that mood's water, and blends start from it and
 * return to it.
 */
using Korvat.Core;
using Stage;
using Talvo.Rendering;

namespace Talvo.MoodSetting;

/// <summary>
/// Applies an environment's moods: lighting, fog, colour grading, water and world curvature. The most recently initialized setter is the
/// active one.
/// </summary>
public partial class EnvironmentMoodSetter : Script
{
    private static readonly ShaderId ShadowStrengthId = "_Environment_ShadowmapMultiplier";
    private static readonly ShaderId ShadowColorId = "_ShadowColor";
    private static readonly ShaderId ReflectionId = "_HeroVehicle_ReflectionMap";
    private static readonly ShaderId BrightnessId = "_CC_Brightness";
    private static readonly ShaderId ContrastId = "_CC_Contrast";
    private static readonly ShaderId SaturationId = "_CC_Saturation";

    public EnvironmentMood[] presets = [];

    private QualityManager? _quality;
    private ShaderCurve? _curve;
    /// <summary>
    /// While false, presets and blends leave the curvature alone.
    /// </summary>
    private bool _isCurveEnabled = true;

    public static EnvironmentMoodSetter? Instance { get; private set; }

    /// <summary>The most recently applied preset. Blending does not change it.</summary>
    public EnvironmentMood? CurrentMood { get; set; }
    /// <summary>
    /// Also 0 before a preset has been applied; CurrentMood is null then.
    /// </summary>
    public int CurrentMoodIndex { get; private set; }
    public int PresetCount => presets.Length;

    public void Init(Camera camera)
    {
        // Replaces an earlier setter, even one that still exists.
        Instance = this;
        _quality = ServiceLocator.GetOrBind<QualityManager>();
        // May be null in a scene without a curve, hence the null checks at each use.
        _curve = ServiceLocator.Find<ShaderCurve>();
        _curve?.SetCameraTransform(camera.Transform);
    }

    /// <summary>Resets the world curvature, which would otherwise distort the next scene.</summary>
    public void DeInit()
    {
        _curve?.StopOffsetAnimation();
        _curve?.SetOffsets(0, 0, 0);
    }

    public void ApplyPreset(int index)
    {
        // Read first, so that an index out of range throws before the current mood and its index
        // change.
        var mood = presets[index];
        (CurrentMood, CurrentMoodIndex) = (mood, index);
        ApplyEnvironmentMood(mood);
        ApplyWaterMood(mood);
        ApplyShaderCurve(mood);
    }

    /// <summary>Prefetches the sky texture for a run with this preset. Blending to other presets does not change the sky.</summary>
    public void PrefetchSky(int index) => presets[index].Environment_SkydomeMaterial?.MainTexture?.Prefetch();

    /// <summary>Applies everything except water and world curvature.</summary>
    public void ApplyEnvironmentMood(EnvironmentMood mood)
    {
        // A blend calls this each frame with a mixed mood, so it must not touch CurrentMood, which
        // the blend returns to.
        Shader.Globals.Set(ShadowStrengthId, mood.Environment_ShadowmapMultiplier);
        Shader.Globals.Set(ShadowColorId, mood.Fake_Shadow_Color);
        Shader.Globals.Set(ReflectionId, mood.Vehicle_ReflectionMap);
        Shader.Globals.Set(BrightnessId, mood.CC_Brightness);
        Shader.Globals.Set(ContrastId, mood.CC_Contrast);
        Shader.Globals.Set(SaturationId, mood.CC_Saturation);
        Graphics.FogColor = mood.Environment_FogColor;
        Graphics.FogStart = mood.Environment_FogNear;
        Graphics.FogEnd = mood.Environment_FogFar;
        Graphics.SkyMaterial = mood.Environment_SkydomeMaterial;
        // The default shadow colour goes through the manager and not through a shader property
        // here; without a manager it is skipped.
        ShadowmapManager.Instance?.SetDefaultShadowmapColor(mood.Environment_DefaultShadowmapColor);
        _quality?.SetPreferredFarClipPlane(mood.Environment_FarClipDistance);
    }

    public void ApplyShaderCurve(EnvironmentMood mood)
    {
        // Values that arrive while the curve is disabled are dropped, not stored.
        if (_curve is null || !_isCurveEnabled)
            return;
        _curve.SetCurveStart(mood.Curve_Start);
        _curve.SetCurvePower(mood.Curve_Power);
        _curve.StartOffsetAnimation(
            mood.Curve_OffsetRangeLeft.X,
            mood.Curve_OffsetRangeLeft.Y,
            mood.Curve_OffsetRangeRight.X,
            mood.Curve_OffsetRangeRight.Y,
            mood.Curve_OffsetRangeUp.X,
            mood.Curve_OffsetRangeUp.Y,
            mood.Curve_OffsetRangeDown.X,
            mood.Curve_OffsetRangeDown.Y
        );
    }

    public void EnableShaderCurve()
    {
        _isCurveEnabled = true;
        // Takes the values from the current mood, since those skipped in the meantime were not
        // kept. Before the first preset there is nothing to apply, and the flag alone lets that
        // preset set the curve.
        if (CurrentMood is not null)
            ApplyShaderCurve(CurrentMood);
    }

    /// <summary>Stops animating the curvature, and optionally flattens the world.</summary>
    public void DisableShaderCurve(bool resetCurveParams)
    {
        // The flag keeps later presets and blends from starting the animation again; only
        // EnableShaderCurve lifts it.
        _isCurveEnabled = false;
        _curve?.StopOffsetAnimation();
        if (resetCurveParams)
            _curve?.SetOffsets(0, 0, 0);
    }

    protected override void OnFrame()
    {
        if (CurrentMood is not null)
            ScrollWater(CurrentMood);
    }

    protected override void OnDestroyed()
    {
        // If a newer setter was initialized before this one is destroyed, the instance is already
        // the newer one and must stay.
        if (Instance == this)
            Instance = null;
    }
}
