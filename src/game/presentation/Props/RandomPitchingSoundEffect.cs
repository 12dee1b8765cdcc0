/*
 * Varies the pitch of the sound that the inherited player is currently playing. OnStart sets it
 * once, or OnFrame counts down to each new random target and glides there.
 */
using Stage;

namespace Talvo.Props;

/// <summary>Randomizes a sound's pitch, either once or continuously while it plays.</summary>
public class RandomPitchingSoundEffect : SoundEffect
{
    [Authored]
    internal bool _animatedPitch;

    [Authored]
    internal float _minPitch;

    [Authored]
    internal float _maxPitch;

    /// <summary>Seconds between pitch changes; each change takes one second.</summary>
    [Authored]
    internal float _minTime;

    /// <inheritdoc cref="_minTime"/>
    [Authored]
    internal float _maxTime;

    private float _currentTime;
    private float _currentMaxTime;
    private float _pitchDelta;
    private float _lastPitch;

    protected override void OnStart()
    {
        base.OnStart();
        if (!_animatedPitch && soundPlayer?.CurrentPlaying is { } source)
            source.Pitch = SharedRandom.Range(_minPitch, _maxPitch);
    }

    protected override void OnFrame()
    {
        if (!_animatedPitch || soundPlayer?.CurrentPlaying is not { } source)
            return;
        // Starts at zero, so the first frame with elapsed time draws a target.
        _currentTime -= Clock.Delta;
        if (_currentTime < 0)
        {
            _lastPitch = source.Pitch;
            _pitchDelta = SharedRandom.Range(_minPitch, _maxPitch) - _lastPitch;
            _currentTime = _currentMaxTime = SharedRandom.Range(_minTime, _maxTime);
        }
        // The clamp holds the target after one second: with an interval of 3, a countdown at 2.5
        // is halfway there, and from 2 down the pitch stays put.
        source.Pitch = _lastPitch + _pitchDelta * Math.Clamp(_currentMaxTime - _currentTime, 0, 1);
    }
}
