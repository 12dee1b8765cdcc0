using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays one of several clips, or many after each other, with pauses between them or without.</summary>
public class SoundPlayer : Script, IUpdatable
{
    /// <summary>Empty for a player on its own.</summary>
    [Authored]
    internal string _soundEffectGroupName = "";

    [Authored]
    internal bool _playOnAwake = true;

    /// <summary>One source takes all the clips; else each clip has its own.</summary>
    [Authored]
    internal bool _oneAudioSourceForAll = true;

    [Authored]
    internal AudioSource? _audioSource;

    [Authored]
    internal List<AudioSource> _audioSources = [];

    [Authored]
    internal List<AudioClip> _clips = [];

    [Authored]
    internal bool _random;

    /// <summary>Plays several, then stops.</summary>
    [Authored]
    internal bool _sequence;

    /// <summary>How many a random sequence has; 0 for each clip once.</summary>
    [Authored]
    internal int _playTimes;

    /// <summary>Goes on for ever, and begins by itself.</summary>
    [Authored]
    internal bool _loop;

    [Authored]
    internal bool _useDelay;

    /// <summary>Game seconds between two clips.</summary>
    [Authored]
    internal float _minDelay;

    [Authored]
    internal float _maxDelay;

    private SoundEffectGroup? _soundEffectGroup;
    private FrameScheduler _schedulerService = null!;

    /// <summary>The clips of a sequence in their order.</summary>
    private int[] _playSequence = [];

    /// <summary>A clip, or the place in the sequence; -1 when there is no more to play.</summary>
    private int _currentlyPlayingId = -1;

    /// <summary>Null while no pause is under way.</summary>
    private float? _currentDelay;

    public AudioSource? CurrentPlaying { get; private set; }

    /// <summary>How many clips there are to choose from.</summary>
    public int Length => _oneAudioSourceForAll ? _clips.Count : _audioSources.Count;

    public void Play()
    {
        if (Length > 0)
            CurrentPlaying?.Play();
    }

    public void PlayClip(int id)
    {
        if (id >= Length)
            return;
        CurrentPlaying?.Stop();
        _currentlyPlayingId = id;
        Choose(id);
        Play();
    }

    public void Tick(float dt)
    {
        if (!IsActiveAndEnabled || _currentlyPlayingId < 0 || _soundEffectGroup?.GroupDrivenPlay() == true)
            return;
        if (CurrentPlaying?.IsPlaying == true || _useDelay && IsInPause(dt))
            return;
        if (_loop)
            Choose(_currentlyPlayingId = ClipChoice.Next(_currentlyPlayingId, Length, _random));
        else if (++_currentlyPlayingId < _playSequence.Length)
            Choose(_playSequence[_currentlyPlayingId]);
        else
            _currentlyPlayingId = -1;
        if (_currentlyPlayingId >= 0)
            Play();
    }

    protected override void OnWake() => CurrentPlaying = _oneAudioSourceForAll ? _audioSource : null;

    protected override void OnStart()
    {
        _schedulerService = ServiceLocator.Find<FrameScheduler>()!;
        _schedulerService.Schedule(this);
        if (Length == 0)
            return;
        _currentlyPlayingId = ClipChoice.Next(-1, Length, _random);
        if (_sequence && !_loop)
        {
            _playSequence = CreateSequence();
            _currentlyPlayingId = 0;
        }
        Choose(_playSequence.Length > 0 ? _playSequence[0] : _currentlyPlayingId);
        if (!_playOnAwake)
            return;
        if (_soundEffectGroupName.Length > 0)
            _soundEffectGroup = ServiceLocator.Find<SoundManager>()!.GetSoundEffectGroup(_soundEffectGroupName);
        _soundEffectGroup?.RegisterEffect(this);
        if (_soundEffectGroup?.GroupDrivenPlay() != true)
            Play();
    }

    protected override void OnDestroyed()
    {
        _schedulerService?.Unschedule(this);
        _soundEffectGroup?.UnRegisterEffect(this);
    }

    /// <summary>Of a random one, no clip comes twice in a row.</summary>
    private int[] CreateSequence()
    {
        var all = Enumerable.Range(0, Length).ToArray();
        if (!_random)
            return all;
        if (_playTimes > Length)
        {
            var last = -1;
            return [.. Enumerable.Range(0, _playTimes).Select(_ => last = ClipChoice.Next(last, Length, isRandom: true))];
        }
        Random.Shared.Shuffle(all);
        return _playTimes > 0 ? all[.._playTimes] : all;
    }

    private void Choose(int clip)
    {
        if (!_oneAudioSourceForAll)
            CurrentPlaying = _audioSources[clip];
        if (clip < _clips.Count && CurrentPlaying is { } source)
            source.Clip = _clips[clip];
    }

    private bool IsInPause(float dt)
    {
        if (_currentDelay is null)
        {
            _currentDelay = SharedRandom.Range(_minDelay, _maxDelay);
            return true;
        }
        _currentDelay -= dt;
        if (_currentDelay >= 0)
            return true;
        _currentDelay = null;
        return false;
    }
}
