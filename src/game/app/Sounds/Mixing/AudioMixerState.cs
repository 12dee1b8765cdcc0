using Stage;

namespace Talvo.Sounds;

/// <summary>How loud things are in one part of the game, with or without what the player has switched off.</summary>
public class AudioMixerState
{
    public required MixerSnapshot Normal { get; init; }
    public required MixerSnapshot MutedSound { get; init; }
    public required MixerSnapshot MutedMusic { get; init; }
    public required MixerSnapshot MuteAll { get; init; }
    public float DefaultTransitionTime { get; init; }
    public bool SoundMuted { get; set; }
    public bool MusicMuted { get; set; }

    /// <param name="transitionTime">In real seconds; below 0 for the usual time.</param>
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
