namespace Stage;

/// <summary>
/// Plays clips on its object and that object's descendants. A clip that ends, is stopped or is deactivated leaves its last pose and
/// rewinds. Unknown clip names are ignored.
/// </summary>
public sealed class ClipPlayer : Component, IAnimated
{
    [Authored]
    private readonly List<ClipState> _states = [];

    /// <summary>In authored order.</summary>
    public IReadOnlyList<ClipState> States => _states;
    public ClipState? this[string clip]
    {
        get
        {
            foreach (var state in _states)
            {
                if (state.Clip.Name == clip)
                    return state;
            }
            return null;
        }
    }

    /// <summary>Setting it adds the clip if necessary.</summary>
    public AnimationClip? DefaultClip
    {
        get;
        set
        {
            field = value;
            if (value != null)
                Add(value);
        }
    }
    public bool PlaysOnEnable { get; set; }
    public bool IsPlaying => IsActivated && HasPlaying;

    private ClipMixer Mixer => field ??= new(SceneObject, hasLayers: false);
    private bool HasPlaying => _states.Exists(static state => state.IsPlaying);

    /// <summary>Returns the clip's state, appending a new one if necessary.</summary>
    public ClipState Add(AnimationClip clip)
    {
        if (_states.Find(state => state.Clip == clip) is { } known)
            return known;
        var state = new ClipState(clip);
        _states.Add(state);
        return state;
    }

    public bool IsPlayingClip(string clip) => IsActivated && this[clip] is { IsPlaying: true };

    /// <summary>Plays a clip and stops all others. Null plays the default clip.</summary>
    public void Play(string? clip = null) => Start(clip ?? DefaultClip?.Name, 0);

    public void CrossFade(string clip, float seconds) => Start(clip, seconds);

    /// <summary>Null stops all clips.</summary>
    public void Stop(string? clip = null)
    {
        foreach (var state in _states)
        {
            if (clip == null || state.Clip.Name == clip)
                state.Stop();
        }
    }

    /// <summary>Applies the pose of every clip that is playing or whose time was set, in order, without advancing time.</summary>
    public void Sample()
    {
        foreach (var state in _states)
        {
            if (!state.HasPose)
                continue;
            state.Mix(Mixer, 1);
            Mixer.WriteMixed();
        }
    }

    void IAnimated.Advance()
    {
        if (!HasPlaying)
            return;
        foreach (var state in _states)
        {
            if (state.IsPlaying && !state.Advance(Mixer))
                state.Stop();
        }
        Mixer.WriteMixed();
    }

    internal override void OnActivated()
    {
        AnimationWorld.Add(this);
        if (PlaysOnEnable && !HasPlaying)
            Play();
    }

    internal override void OnDeactivated()
    {
        AnimationWorld.Remove(this);
        Stop();
    }

    private void Start(string? clip, float fadeSeconds)
    {
        if (clip == null || this[clip] is not { } started)
            return;
        foreach (var state in _states)
        {
            if (state != started)
                state.FadeOut(fadeSeconds);
        }
        started.Play(fadeSeconds);
    }
}
