using Stage;

namespace Talvo.Character;

/// <summary>Plays an agent's voice lines. New events are ignored while a line plays and during a short cooldown.</summary>
public class SpeechEventHandler : Script
{
    [Authored]
    internal List<SpeechEvent> _events = [];

    [Authored]
    internal AudioSource? _audioSource;

    /// <summary>Unscaled seconds of silence after a line.</summary>
    [Authored]
    internal float _coolDownTime = 0.5f;

    private float _cooldownTimer;

    /// <summary>Unscaled seconds until the scheduled line starts. Until then another line can replace it.</summary>
    private float _untilLine;
    private bool _coolDownStarted;

    public void FireSpeechEvent(ActionType type)
    {
        if (_coolDownStarted)
            return;
        foreach (var speech in _events)
        {
            if (speech._eventType != type)
                continue;
            if (speech._sounds is { Count: > 0 } sounds && SharedRandom.Range(0, 100) <= speech._chanceToPlay)
                Playsound(SelectLine(sounds), speech._delay);
            return;
        }
    }

    public void Playsound(AudioClip clip, float delay)
    {
        if (!_audioSource.Exists())
            return;
        _audioSource.Stop();
        _audioSource.Clip = clip;
        _audioSource.Play(delay);
        _untilLine = delay;
        _coolDownStarted = delay <= 0;
    }

    public void Stop() => _audioSource?.Stop();

    protected override void OnFrame()
    {
        if (_untilLine > 0)
        {
            _untilLine -= Clock.UnscaledDelta;
            _coolDownStarted = _untilLine <= 0;
        }
        else if (_coolDownStarted && !_audioSource!.IsPlaying)
        {
            _cooldownTimer += Clock.UnscaledDelta;
            if (_cooldownTimer < _coolDownTime)
                return;
            _cooldownTimer = 0;
            _coolDownStarted = false;
        }
    }

    /// <summary>Does not repeat the last line, unless there is no other.</summary>
    private AudioClip SelectLine(List<AudioClip> lines)
    {
        var others = lines.FindAll(line => line != _audioSource?.Clip);
        if (others.Count > 0)
            lines = others;
        return lines[SharedRandom.Range(0, lines.Count)];
    }
}
