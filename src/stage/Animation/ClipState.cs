namespace Stage;

/// <summary>Playback state of one clip in a <see cref="ClipPlayer"/>.</summary>
[Authored]
public sealed class ClipState
{
    private float? _time;
    private float _weight;
    private float _weightSpeed;
    private BoundClip? _bound;

    internal ClipState(AnimationClip clip) => Clip = clip;

    private ClipState() => Clip = null!;

    [field: Authored]
    public AnimationClip Clip { get; }

    /// <summary>In seconds. Setting it on a stopped clip sets the start time.</summary>
    public float Time
    {
        get => _time ?? 0;
        set => _time = value;
    }

    /// <summary>Time as a fraction of the clip's length.</summary>
    public float NormalizedTime
    {
        get => Clip.Length > 0 ? Time / Clip.Length : 0;
        set => Time = value * Clip.Length;
    }
    public float Speed { get; set; } = 1;
    public bool IgnoresTimeScale { get; set; }

    internal bool IsPlaying { get; private set; }

    /// <summary>True if the clip is playing or its time was set.</summary>
    internal bool HasPose => IsPlaying || _time != null;

    private bool HasEnded => !Clip.Loops && (Speed > 0 ? Time >= Clip.Length : Speed < 0 && Time <= 0);

    /// <summary>A stopped clip starts at its current time; a playing clip restarts.</summary>
    internal void Play(float fadeSeconds)
    {
        if (IsPlaying)
            _time = 0;
        if (_bound is { IsFullyBound: false })
            _bound = null;
        IsPlaying = true;
        _weight = fadeSeconds > 0 ? 0 : 1;
        _weightSpeed = fadeSeconds > 0 ? 1 / fadeSeconds : 0;
    }

    /// <summary>The clip keeps playing until its weight reaches zero.</summary>
    internal void FadeOut(float seconds)
    {
        if (seconds > 0)
            _weightSpeed = -_weight / seconds;
        else
            Stop();
    }

    internal void Stop()
    {
        IsPlaying = false;
        _time = null;
    }

    /// <summary>Returns false once the clip has ended; its last pose is still mixed in.</summary>
    internal bool Advance(ClipMixer mixer)
    {
        var delta = IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        _weight = Math.Clamp(_weight + _weightSpeed * delta, 0, 1);
        _time = Clip.Wrap(Time + delta * Speed);
        Mix(mixer, _weight);
        return !HasEnded && (_weight > 0 || _weightSpeed >= 0);
    }

    internal void Mix(ClipMixer mixer, float weight)
    {
        _bound ??= mixer.Bind(Clip);
        _bound.Mix(Time, weight);
    }
}
