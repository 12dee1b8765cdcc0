namespace Stage;

/// <summary>Plays one clip at a time. Playback advances in real time, whether or not it is audible.</summary>
public sealed class AudioSource : Component
{
    private AudioClip? _playing;
    private double _position;

    /// <summary>The real time that the position corresponds to. It is in the future during a start delay.</summary>
    private double _clock;
    private float _pitchFactor = 1;
    private bool _isStartedOnDevice;
    private (float Volume, float Pitch, float Pan) _deviceSettings;

    public AudioClip? Clip { get; set; }
    public MixerGroup Group { get; set; }

    /// <summary>0 to 1, linear.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>Playback speed; 1 is normal.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>Maximum random pitch deviation, chosen anew for each playback: 0.1 means up to 10 % higher or lower.</summary>
    public float PitchVariation { get; set; }
    public bool IsMuted { get; set; }
    public bool Loops { get; set; }
    public bool PlaysOnEnable { get; set; }

    /// <summary>Enables distance attenuation and panning.</summary>
    public bool IsSpatial { get; set; }

    /// <summary>Up to this distance from the main camera the sound has full volume.</summary>
    public float NearDistance { get; set; } = 1;

    /// <summary>Beyond this distance the sound is silent.</summary>
    public float FarDistance { get; set; } = 50;

    private float Speed => Math.Max(0, Pitch * _pitchFactor);

    /// <summary>True from <see cref="Play"/>, including the delay, until stopped or finished.</summary>
    public bool IsPlaying => _playing != null;

    public int SamplePosition => (int)_position;

    /// <summary>Restarts if already playing.</summary>
    /// <param name="delay">In real seconds.</param>
    public void Play(float delay = 0) => Begin(Clip, delay);

    /// <summary>Plays a clip without changing <see cref="Clip"/>.</summary>
    public void PlayOnce(AudioClip clip) => Begin(clip, 0);

    public void Stop()
    {
        if (!IsPlaying)
            return;
        _playing = null;
        SoundWorld.Playing.Remove(this);
        SoundWorld.Device?.Stop(ObjectId);
    }

    internal override void OnActivated()
    {
        if (PlaysOnEnable)
            Play();
    }

    internal override void OnDeactivated() => Stop();

    /// <summary>Advances playback to the current time. Returns false once the clip has ended; the device finishes it by itself.</summary>
    internal bool Advance()
    {
        var now = Clock.RealTime;
        if (now < _clock)
            return true;
        _position += (now - _clock) * Speed * _playing!.SampleRate;
        _clock = now;
        if (_position >= _playing.Samples)
        {
            if (!Loops || _playing.Samples == 0)
            {
                _playing = null;
                return false;
            }
            _position %= _playing.Samples;
        }
        UpdateDevice();
        return true;
    }

    private void Begin(AudioClip? clip, float delay)
    {
        Stop();
        if (clip == null || !IsActivated)
            return;
        _playing = clip;
        _position = 0;
        _pitchFactor = 1 + PitchVariation * (2 * CosmeticRandom.Generator.NextSingle() - 1);
        _clock = Clock.RealTime + Math.Max(0, delay);
        _isStartedOnDevice = false;
        SoundWorld.Playing.Add(this);
        if (delay <= 0)
            UpdateDevice();
    }

    private void UpdateDevice()
    {
        if (SoundWorld.Device is not { } device)
            return;
        if (!_isStartedOnDevice)
            device.Start(ObjectId, _playing!, Loops, SamplePosition);
        var (attenuation, pan) = IsSpatial ? SoundWorld.Spatialize(this) : (1, 0);
        var volume = IsMuted ? 0 : attenuation * Math.Clamp(Volume, 0, 1) * SoundWorld.VolumeOf(Group);
        if (!_isStartedOnDevice || _deviceSettings != (volume, Speed, pan))
            device.Set(ObjectId, volume, Speed, pan);
        _deviceSettings = (volume, Speed, pan);
        _isStartedOnDevice = true;
    }
}
