/*
 * Moves a timeline's clock in the animation step and applies what each track holds at that time.
 * While started, Advance updates Time, and Write then resolves every track's target and sets its
 * active flag, pose or camera. Pose reuses the mixers and bound clips it has stored per object.
 * Playback ends through Stop, whether called directly, by reaching Duration or by deactivation,
 * and Release then hands animators and camera rigs back.
 */
namespace Stage;

/// <summary>
/// Plays a timeline on the targets bound to its tracks: an <see cref="Animator"/>, a <see cref="SceneObject"/> (active while a clip covers
/// the current time) or a <see cref="CameraRig"/>. Bindings and clips may change at any time.
/// </summary>
public sealed class Director : Component, IAnimated
{
    private readonly Dictionary<TimelineTrack, StageObject?> _bindings = [];
    private readonly Dictionary<SceneObject, ClipMixer> _mixers = [];
    private readonly Dictionary<(SceneObject, AnimationClip), BoundClip> _clips = [];
    private bool _isStarted;
    private bool _isPaused;

    public event Action<Director>? Played;
    public event Action<Director>? Paused;
    public event Action<Director>? Stopped;

    public Timeline Timeline { get; set; } = new();
    public bool IgnoresTimeScale { get; set; }
    public float Time { get; set; }

    /// <summary>End time of the last clip.</summary>
    public float Duration
    {
        get
        {
            var end = 0f;
            foreach (var track in Timeline.Tracks)
            foreach (var clip in track.Clips)
                end = MathF.Max(end, clip.End);
            return end;
        }
    }

    public void Bind(TimelineTrack track, StageObject? target)
    {
        // The old target is looked up before the binding is replaced; afterwards TargetOf would
        // return the new one and the old animator would stay directed.
        if (_isStarted && TargetOf(track) is { } old && old != target)
            Release(old);
        _bindings[track] = target;
    }

    /// <summary>Plays from <see cref="Time"/>, which is 0 unless it was set.</summary>
    public void Play()
    {
        // Resume comes through here too, so Played is also raised after a pause.
        if (!IsActivated || (_isStarted && !_isPaused))
            return;
        (_isStarted, _isPaused) = (true, false);
        Played?.Invoke(this);
    }

    public void Pause()
    {
        if (!_isStarted || _isPaused)
            return;
        _isPaused = true;
        Paused?.Invoke(this);
    }

    public void Resume()
    {
        if (_isPaused)
            Play();
    }

    /// <summary>Leaves all targets as they are at the current time. Does nothing, and raises no event, if already stopped.</summary>
    public void Stop()
    {
        if (!_isStarted)
            return;
        // The final pose must be written before Time returns to 0. The event comes last, so its
        // handlers see a stopped director at time 0.
        Write();
        (_isStarted, _isPaused) = (false, false);
        foreach (var track in Timeline.Tracks)
            Release(TargetOf(track));
        Time = 0;
        Stopped?.Invoke(this);
    }

    void IAnimated.Advance()
    {
        if (!_isStarted)
            return;
        if (!_isPaused)
            Time += IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta;
        // A paused director still gets here, so a changed Time or binding takes effect. Without
        // clips Duration is 0, and playback from 0 stops at the first step.
        if (Time >= Duration)
            Stop();
        else
            Write();
    }

    internal override void OnActivated() => AnimationWorld.Add(this);

    internal override void OnDeactivated()
    {
        AnimationWorld.Remove(this);
        Stop();
    }

    /// <summary>
    /// A track bound to null yields null; the default target applies only to tracks that were never
    /// bound.
    /// </summary>
    private StageObject? TargetOf(TimelineTrack track) => _bindings.GetValueOrDefault(track, track.DefaultTarget);

    private void Write()
    {
        foreach (var track in Timeline.Tracks)
        {
            var target = TargetOf(track);
            if (!target.Exists())
                continue;
            var covering = track.ClipAt(Time);
            switch (target)
            {
                case SceneObject obj:
                    obj.IsActive = covering != null;
                    Pose(obj, track);
                    break;
                case Animator animator:
                    animator.IsDirected = true;
                    Pose(animator.SceneObject, track);
                    break;
                case CameraRig rig:
                    rig.Cut = covering?.Camera;
                    break;
            }
        }
    }

    /// <summary>Applies the most recently started clip, clamped to its end.</summary>
    private void Pose(SceneObject obj, TimelineTrack track)
    {
        TimelineClip? last = null;
        // The latest start wins, and on a tie the clip later in the list. With clips of length 1
        // at 0 and 2, Time 1.5 picks the first and samples it at min(1.5, 1) = 1, so its end pose
        // fills the gap.
        foreach (var clip in track.Clips)
            if (clip.Animation != null && clip.Start <= Time && clip.Start >= (last?.Start ?? 0))
                last = clip;
        if (last?.Animation is not { } animation)
            return;
        if (!_mixers.TryGetValue(obj, out var mixer))
            _mixers.Add(obj, mixer = new(obj, hasLayers: false));
        if (!_clips.TryGetValue((obj, animation), out var bound))
            _clips.Add((obj, animation), bound = mixer.Bind(animation));
        bound.Mix(MathF.Min(Time - last.Start, last.Length), 1);
        // Writing after each track makes a later track on the same object overwrite shared members
        // instead of blending with them.
        mixer.WriteMixed();
    }

    /// <summary>
    /// A scene object keeps its last active flag.
    /// </summary>
    private static void Release(StageObject? target)
    {
        if (target is Animator animator)
            animator.IsDirected = false;
        if (target is CameraRig rig)
            rig.Cut = null;
    }
}
