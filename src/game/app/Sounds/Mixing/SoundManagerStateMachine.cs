/*
 * Remembers which mixer state is current and keeps the mute flags of the three states equal, so
 * that a switch of state or a change of mutes selects the matching snapshot.
 */
namespace Talvo.Sounds;

/// <summary>Switches between the three mixer states. The mute settings apply to all of them.</summary>
public class SoundManagerStateMachine(AudioMixerState ingameState, AudioMixerState guiState, AudioMixerState pausedState)
{
    private readonly AudioMixerState[] _audioMixerStates = [ingameState, guiState, pausedState];
    private AudioMixerState? _currentState;

    public bool MuteMusic { get; private set; }
    public bool MuteSound { get; private set; }

    public void ApplyIngame(float transitionTime) => ApplyState(ingameState, transitionTime);

    public void ApplyGui(float transitionTime) => ApplyState(guiState, transitionTime);

    public void ApplyPaused(float transitionTime) => ApplyState(pausedState, transitionTime);

    public void ApplyMuteState(bool muteMusic, bool muteSound)
    {
        (MuteMusic, MuteSound) = (muteMusic, muteSound);
        // States that are not current get the flags too, because ApplyState passes on no mutes.
        foreach (var state in _audioMixerStates)
            (state.MusicMuted, state.SoundMuted) = (muteMusic, muteSound);
        // Before the first state is applied, this only stores the flags. Later, -1 fades with the
        // state's default time.
        _currentState?.Apply(-1);
    }

    private void ApplyState(AudioMixerState state, float transitionTime)
    {
        _currentState = state;
        state.Apply(transitionTime);
    }
}
