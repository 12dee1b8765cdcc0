/*
 * Draws the distortion layer with a second camera into a small texture, then uses that texture to
 * displace the scene image. EnableDistorsionForDuration only extends a countdown, which
 * OnLateFrame turns into the second camera's Enabled flag. While that is set, OnBeforeRender
 * redirects the main camera into the scene texture, and OnAfterRender ends the redirection and
 * blits the result.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Rendering;

/// <summary>
/// A timed heat distortion post effect, applied where objects on the "Distortion" layer are visible. Their red and green channels give the
/// displacement; 0.5 means none.
/// </summary>
public class TalvoPostEffect : Script
{
    private const int Pass = 3;

    private static readonly ShaderId DistorsionTextureId = "_DistorsionTex";
    private static readonly ShaderId DistorsionStrengthId = "_DistorsionStrength";

    public bool debug_ForceEnableDistorsion;

    [Authored]
    internal float _distorsionStrength = 0.1f;

    private Camera _camera = null!;
    private Camera _distorsionCamera = null!;
    private Material _material = null!;
    private RenderTexture? _sceneTexture;
    /// <summary>
    /// Keeps falling below zero while idle, which does no harm to the maximum taken on a new
    /// request: -5 and 2 give 2.
    /// </summary>
    private float _timeLeft;

    /// <summary>The most recently created instance; null once it is destroyed.</summary>
    public static TalvoPostEffect? Instance { get; private set; }

    public bool ShouldBeActive() => _timeLeft > 0 || debug_ForceEnableDistorsion;

    /// <summary>In seconds. Never shortens a running effect.</summary>
    public void EnableDistorsionForDuration(float duration) => _timeLeft = MathF.Max(_timeLeft, duration);

    /// <summary>Removes itself if the quality level does not allow post effects.</summary>
    protected override void OnAwake()
    {
        Instance = this;
        if (ServiceLocator.Find<QualityManager>() is { } quality && !quality.IsPostEffectAllowed())
        {
            Objects.Destroy(this);
            return;
        }
        _camera = SceneObject.Get<Camera>()!;
        _material = new(Shader.Find("Hidden/Talvo/PostEffect")!) { Name = nameof(TalvoPostEffect) };
        _distorsionCamera = new SceneObject("DistorsionCamera", Transform).Add<Camera>();
        _distorsionCamera.Enabled = false;
        _distorsionCamera.Order = _camera.Order - 1;
        _distorsionCamera.LayerMask = Layers.Mask("Distortion");
        (_distorsionCamera.Clear, _distorsionCamera.ClearColor) = (CameraClear.Color, new(0.5f, 0.5f, 0));
    }

    protected override void OnLateFrame()
    {
        // Decided before the countdown is reduced, so an effect with 0.01 seconds left still shows
        // in a frame of 0.016 seconds.
        _distorsionCamera.Enabled = ShouldBeActive();
        _timeLeft -= Clock.Delta;
        if (!_distorsionCamera.Enabled)
            return;
        var (width, height) = Graphics.SceneSize;
        // A missing scene texture also compares as unequal, so the first active frame creates both
        // textures.
        if (_sceneTexture?.Width != width || _sceneTexture.Height != height)
            CreateRenderTextures(width, height);
        (_distorsionCamera.Near, _distorsionCamera.Far, _distorsionCamera.FieldOfView) = (_camera.Near, _camera.Far, _camera.FieldOfView);
    }

    protected override void OnBeforeRender()
    {
        if (_distorsionCamera.Enabled)
            _camera.Target = _sceneTexture;
    }

    protected override void OnAfterRender()
    {
        // Only OnBeforeRender sets a target here, so null means that the effect is off in this
        // frame.
        if (_camera.Target is null)
            return;
        // Without this reset, the main camera would keep drawing into the texture after the effect
        // ends.
        _camera.Target = null;
        _material.Values.Set(DistorsionTextureId, _distorsionCamera.Target);
        _material.Values.Set(DistorsionStrengthId, _distorsionStrength);
        Graphics.Blit(_sceneTexture!, null, _material, Pass);
    }

    protected override void OnDestroyed()
    {
        // A newer instance may already have taken the slot and must keep it.
        if (Instance == this)
            Instance = null;
        ReleaseRenderTextures();
        Objects.Destroy(_material);
    }

    private void CreateRenderTextures(int width, int height)
    {
        ReleaseRenderTextures();
        _sceneTexture = new(width, height) { Name = "Undistorted" };
        _distorsionCamera.Target = new(Screen.Width / 4, Screen.Height / 4) { Name = "Distorsion" };
    }

    private void ReleaseRenderTextures()
    {
        // Both textures are created together, so this one stands for the pair.
        if (_sceneTexture is null)
            return;
        Objects.DestroyNow(_sceneTexture);
        Objects.DestroyNow(_distorsionCamera.Target);
    }
}
