/*
 * Collects the parts of an AudioMixerState through chained calls and creates it in Build. A setter
 * overwrites one field and returns the same builder, so the order of the setters is free and the
 * last value wins. Mute flags that are not set stay false, and the default transition time stays
 * zero.
 */
using Stage;

namespace Talvo.Sounds;

/// <summary>Builds an <see cref="AudioMixerState"/>. All four snapshots are required.</summary>
public class AudioMixerStateBuilder
{
    private MixerSnapshot _normal = null!;
    private MixerSnapshot _mutedSound = null!;
    private MixerSnapshot _mutedMusic = null!;
    private MixerSnapshot _muteAll = null!;
    private float _defaultTransitionTime;
    private bool _isSoundMuted;
    private bool _isMusicMuted;

    public static AudioMixerStateBuilder GetBuilder() => new();

    public AudioMixerStateBuilder DefaultTransitionTime(float seconds) => Set(out _defaultTransitionTime, seconds);

    public AudioMixerStateBuilder Normal(MixerSnapshot snapshot) => Set(out _normal, snapshot);

    public AudioMixerStateBuilder MutedSound(MixerSnapshot snapshot) => Set(out _mutedSound, snapshot);

    public AudioMixerStateBuilder MutedMusic(MixerSnapshot snapshot) => Set(out _mutedMusic, snapshot);

    public AudioMixerStateBuilder MutedAll(MixerSnapshot snapshot) => Set(out _muteAll, snapshot);

    public AudioMixerStateBuilder IsSoundMuted(bool isMuted) => Set(out _isSoundMuted, isMuted);

    public AudioMixerStateBuilder IsMusicdMuted(bool isMuted) => Set(out _isMusicMuted, isMuted);

    /// <summary>
    /// The required members demand an assignment, not a value: a snapshot that was not set arrives
    /// as null and fails once Apply selects it.
    /// </summary>
    public AudioMixerState Build() =>
        new()
        {
            Normal = _normal,
            MutedSound = _mutedSound,
            MutedMusic = _mutedMusic,
            MuteAll = _muteAll,
            DefaultTransitionTime = _defaultTransitionTime,
            SoundMuted = _isSoundMuted,
            MusicMuted = _isMusicMuted,
        };

    /// <summary>
    /// The out parameter refers to the caller's field, so one expression stores the value and
    /// yields the builder.
    /// </summary>
    private AudioMixerStateBuilder Set<T>(out T part, T value)
    {
        part = value;
        return this;
    }
}
