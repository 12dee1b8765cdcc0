/*
 * Polls an animator each frame and compares the watched state's time with two thresholds: reaching
 * PlayTime plays the actions, and reaching StopTime afterwards destroys them. Two flags limit both
 * steps to once per pass.
 */
using Stage;

namespace Talvo.Effects;

/// <summary>Starts and stops actions at given times of an animator state, once per loop.</summary>
public class AnimTrigger : Script
{
    /// <summary>Normalized state time.</summary>
    public float PlayTime;
    public float StopTime;
    public IFxAction[] Actions = [];
    public Animator? Animator;
    public string StateName = "state";

    private int _stateHash;
    private float _lastTime = -1;
    private bool _wasPlayed;
    private bool _wasStopped;

    protected override void OnAwake() => _stateHash = Animator.Hash(StateName);

    protected override void OnFrame()
    {
        if (!Animator.Exists() || Animator.GetState() is not { } state || state.NameHash != _stateHash)
            return;
        var time = Animator.GetTime();
        // A looping state's time keeps counting up, so the whole loops are removed: 2.3 becomes
        // 0.3.
        if (state.Clip is { Loops: true })
            time -= MathF.Floor(time);
        // Time that runs backwards, such as 0.95 followed by 0.05, means a new pass, so both steps
        // are allowed again.
        if (time < _lastTime)
            _wasPlayed = _wasStopped = false;
        _lastTime = time;
        if (!_wasPlayed && time >= PlayTime)
            Play();
        else if (_wasPlayed && !_wasStopped && time >= StopTime)
            Stop();
    }

    private void Play()
    {
        _wasPlayed = true;
        foreach (var action in Actions)
        {
            action.SetSpeed(1);
            action.Play(null);
        }
    }

    private void Stop()
    {
        _wasStopped = true;
        foreach (var action in Actions)
            action.Destroy();
    }
}
