using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays one of several clips, or a sequence of them with optional delays.</summary>
public class SoundPlayer : Script, IUpdatable
{
    /// <summary>Empty if the player belongs to no group.</summary>
    [Authored]
    internal string _soundEffectGroupName = "";

    [Authored]
    internal bool _playOnAwake = true;

    /// <summary>True plays all clips on one source; false uses one source per clip.</summary>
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

    /// <summary>Plays a sequence of clips, then stops.</summary>
    [Authored]
    internal bool _sequence;

    /// <summary>Length of a random sequence; 0 plays each clip once.</summary>
    [Authored]
    internal int _playTimes;

    /// <summary>Plays clips endlessly and starts automatically.</summary>
    [Authored]
    internal bool _loop;

    [Authored]
    internal bool _useDelay;

    /// <summary>Delay between two clips, in scaled seconds.</summary>
    [Authored]
    internal float _minDelay;

    [Authored]
    internal float _maxDelay;

    private SoundEffectGroup? _soundEffectGroup;
    private FrameScheduler _schedulerService = null!;

    /// <summary>Clip indices in playing order.</summary>
    private int[] _playSequence = [];

    /// <summary>Clip index, or position in the sequence; -1 when playback has finished.</summary>
    private int _currentlyPlayingId = -1;

    /// <summary>Remaining delay; null while no delay is running.</summary>
    private float? _currentDelay;

    public AudioSource? CurrentPlaying { get; private set; }

    /// <summary>Number of available clips.</summary>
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
        SelectClip(id);
        Play();
    }

    public void Tick(float dt)
    {
        if (!IsActiveAndEnabled || _currentlyPlayingId < 0 || _soundEffectGroup?.GroupDrivenPlay() == true)
            return;
        if (CurrentPlaying?.IsPlaying == true || _useDelay && UpdateDelay(dt))
            return;
        if (_loop)
            SelectClip(_currentlyPlayingId = ClipSelector.Next(_currentlyPlayingId, Length, _random));
        else if (++_currentlyPlayingId < _playSequence.Length)
            SelectClip(_playSequence[_currentlyPlayingId]);
        else
            _currentlyPlayingId = -1;
        if (_currentlyPlayingId >= 0)
            Play();
    }

    protected override void OnAwake() => CurrentPlaying = _oneAudioSourceForAll ? _audioSource : null;

    protected override void OnStart()
    {
        _schedulerService = ServiceLocator.Get<FrameScheduler>();
        _schedulerService.Schedule(this);
        if (Length == 0)
            return;
        _currentlyPlayingId = ClipSelector.Next(-1, Length, _random);
        if (_sequence && !_loop)
        {
            _playSequence = CreateSequence();
            _currentlyPlayingId = 0;
        }
        SelectClip(_playSequence.Length > 0 ? _playSequence[0] : _currentlyPlayingId);
        PlayOnAwake();
    }

    /// <summary>Called at the start, and by pools whenever they reuse the object in place of a new instance.</summary>
    internal void PlayOnAwake()
    {
        if (!_playOnAwake)
            return;
        if (_soundEffectGroupName.Length > 0)
            _soundEffectGroup = ServiceLocator.Get<SoundManager>().GetSoundEffectGroup(_soundEffectGroupName);
        _soundEffectGroup?.RegisterEffect(this);
        if (_soundEffectGroup?.GroupDrivenPlay() != true)
            Play();
    }

    protected override void OnDestroyed()
    {
        _schedulerService?.Unschedule(this);
        _soundEffectGroup?.UnRegisterEffect(this);
    }

    /// <summary>A random sequence never repeats a clip twice in a row.</summary>
    private int[] CreateSequence()
    {
        var all = Enumerable.Range(0, Length).ToArray();
        if (!_random)
            return all;
        if (_playTimes > Length)
        {
            var last = -1;
            return [.. Enumerable.Range(0, _playTimes).Select(_ => last = ClipSelector.Next(last, Length, isRandom: true))];
        }
        CosmeticRandom.Generator.Shuffle(all);
        return _playTimes > 0 ? all[.._playTimes] : all;
    }

    private void SelectClip(int clip)
    {
        if (!_oneAudioSourceForAll)
            CurrentPlaying = _audioSources[clip];
        if (clip < _clips.Count && CurrentPlaying is { } source)
            source.Clip = _clips[clip];
    }

    private bool UpdateDelay(float dt)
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
