namespace Korvat.GUIEngine.Components;

/// <summary>Fades, slides and scales its object into place each time the object is activated. It runs on unscaled time.</summary>
public sealed class GUIEntrance : GUIComponent
{
    /// <summary>The frame in which a view is built can be long, and must not swallow the animation.</summary>
    internal const float MaxStep = 1 / 30f;

    /// <summary>From this opacity on, a control counts as visible.</summary>
    private const float VisibleOpacity = 0.5f;

    /// <summary>Relative to the resting position.</summary>
    public Vector2 StartOffset;

    /// <summary>Relative to the resting scale.</summary>
    public float StartScale = 1;

    public float StartOpacity;

    public float Delay;
    public float Duration = 0.18f;

    /// <summary>Swings past the resting pose before it settles.</summary>
    public bool Overshoots;

    private float _elapsed;
    private Vector2 _appliedOffset;
    private Vector3 _restScale;

    public bool IsPlaying => IsActiveAndEnabled && _elapsed < Delay + Duration;

    /// <summary>True until the animation has made the object visible.</summary>
    public bool IsInvisible => IsPlaying && RectTransform.Opacity < VisibleOpacity;

    /// <summary>Jumps to the resting pose.</summary>
    public void Finish() => Seek(Delay + Duration);

    protected override void OnAwake() => _restScale = Transform.LocalScale;

    protected override void OnEnabled() => Seek(0);

    protected override void OnLateFrame()
    {
        if (IsPlaying)
            Seek(_elapsed + MathF.Min(Clock.UnscaledDelta, MaxStep));
    }

    private void Seek(float seconds)
    {
        _elapsed = seconds;
        var t = seconds >= Delay + Duration ? 1 : MathF.Max(0, seconds - Delay) / Duration;
        var remaining = (1 - t) * (1 - t) * (Overshoots ? 1 - 4 * t : 1 - t);
        // The offset is additive, so that code can move the object meanwhile.
        var offset = StartOffset * remaining;
        RectTransform.AnchoredPosition += offset - _appliedOffset;
        _appliedOffset = offset;
        var scale = 1 + (StartScale - 1) * remaining;
        Transform.LocalScale = _restScale * new Vector3(scale, scale, 1);
        RectTransform.Opacity = float.Lerp(StartOpacity, 1, MathF.Min(1, t / 0.55f));
    }
}
