using Stage;

namespace Talvo.Sounds;

/// <summary>The mixer snapshots of one game state, one for each combination of muted sound and music.</summary>
public class AudioMixerState
{
    public required MixerSnapshot Normal { get; init; }
    public required MixerSnapshot MutedSound { get; init; }
    public required MixerSnapshot MutedMusic { get; init; }
    public required MixerSnapshot MuteAll { get; init; }
    public float DefaultTransitionTime { get; init; }
    public bool SoundMuted { get; set; }
    public bool MusicMuted { get; set; }

    /// <param name="transitionTime">In unscaled seconds; negative uses the default.</param>
    public void Apply(float transitionTime)
    {
        var snapshot = (SoundMuted, MusicMuted) switch
        {
            (true, true) => MuteAll,
            (true, false) => MutedSound,
            (false, true) => MutedMusic,
            _ => Normal,
        };
        snapshot.TransitionTo(transitionTime < 0 ? DefaultTransitionTime : transitionTime);
    }
}
