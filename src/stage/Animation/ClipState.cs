namespace Stage;

/// <summary>A clip of a <see cref="ClipPlayer"/>, and how it plays there.</summary>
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

    /// <summary>In seconds. Set at rest, it is where the clip will start.</summary>
    public float Time
    {
        get => _time ?? 0;
        set => _time = value;
    }

    /// <summary>In lengths of the clip.</summary>
    public float NormalizedTime
    {
        get => Clip.Length > 0 ? Time / Clip.Length : 0;
        set => Time = value * Clip.Length;
    }
    public float Speed { get; set; } = 1;
    public bool IgnoresTimeScale { get; set; }

    internal bool IsPlaying { get; private set; }

    /// <summary>Whether it has a pose to show: it plays, or code has set its time.</summary>
    internal bool HasPose => IsPlaying || _time != null;

    private bool HasEnded => !Clip.Loops && (Speed > 0 ? Time >= Clip.Length : Speed < 0 && Time <= 0);

    /// <summary>A clip at rest starts at its time, a playing one anew.</summary>
    internal void Play(float fadeSeconds)
    {
        if (IsPlaying)
            _time = 0;
        if (_bound is { IsWhole: false })
            _bound = null;
        IsPlaying = true;
        _weight = fadeSeconds > 0 ? 0 : 1;
        _weightSpeed = fadeSeconds > 0 ? 1 / fadeSeconds : 0;
    }

    /// <summary>It goes on playing until nothing is left of it.</summary>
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

    /// <summary>False once it has come to its end; its last pose is still in the mix.</summary>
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
