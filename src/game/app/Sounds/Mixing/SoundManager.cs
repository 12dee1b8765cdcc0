/*
 * Selects the mixer snapshot from two inputs: the game state that callers apply, and the mutes,
 * which combine the player's settings with a background mute. OnAwake builds the state machine,
 * loads the stored settings and enters the menu state, so calls that apply a state or a mute must
 * come after it. A changed mute goes through ApplyMutes, which fades the current state to its new
 * snapshot.
 */
using Korvat.Core;
using Stage;
using Talvo.Events;

namespace Talvo.Sounds;

/// <summary>
/// Switches the mixer between menu, run and pause, and stores the mute settings. Mutes everything while the application is in the
/// background.
/// </summary>
public class SoundManager : Script, IService
{
    private const float TransitionTime = 0.5f;

    public MixerSnapshot Gui = null!;
    public MixerSnapshot GuiNoSound = null!;
    public MixerSnapshot GuiNoMusic = null!;
    public MixerSnapshot Ingame = null!;
    public MixerSnapshot IngameNoSound = null!;
    public MixerSnapshot IngameNoMusic = null!;
    public MixerSnapshot Pause = null!;
    public MixerSnapshot PauseNoSound = null!;
    public MixerSnapshot PauseNoMusic = null!;
    /// <summary>
    /// Shared by the three states, because silence sounds the same in all of them.
    /// </summary>
    public MixerSnapshot MuteAll = null!;

    [Authored]
    internal List<SoundEffectGroup> _groupEffects = [];
    private SoundManagerStateMachine _stateMachine = null!;
    private bool _isPaused;

    /// <summary>
    /// This and the next hold the player's own settings, which the background mute leaves
    /// untouched.
    /// </summary>
    public bool IsSoundMuted { get; private set; }
    public bool IsMusicMuted { get; private set; }

    public void Initialize() { }

    /// <param name="time">Transition time in unscaled seconds; negative uses the default.</param>
    public void ApplyIngame(float time) => _stateMachine.ApplyIngame(time);

    public void ApplyGui() => _stateMachine.ApplyGui(-1);

    /// <inheritdoc cref="ApplyIngame"/>
    public void ApplyPause(float time = -1) => _stateMachine.ApplyPaused(time);

    public void SetMuteSound(bool mute)
    {
        IsSoundMuted = mute;
        // Stores "True" or "False", which ReadBoolPreference parses back.
        Preferences.SetString(PlayerPrefKeys.IS_SOUND_MUTED, $"{mute}");
        ApplyMutes();
    }

    public void SetMuteMusic(bool mute)
    {
        IsMusicMuted = mute;
        Preferences.SetString(PlayerPrefKeys.IS_MUSIC_MUTED, $"{mute}");
        ApplyMutes();
    }

    /// <summary>Mutes everything temporarily. Mute settings changed meanwhile apply afterwards.</summary>
    public void SetPauseMute(bool paused)
    {
        _isPaused = paused;
        ApplyMutes();
    }

    /// <summary>
    /// Takes the first group whose name matches exactly, including case, or null if there is none.
    /// </summary>
    public SoundEffectGroup? GetSoundEffectGroup(string name) => _groupEffects.Find(group => group.GroupName == name);

    protected override void OnAwake()
    {
        EventLocator.Find<PauseEvents>().OnAppPausedOrLostFocus.AddListener(SetPauseMute);
        _stateMachine = new(
            CreateState(Ingame, IngameNoSound, IngameNoMusic),
            CreateState(Gui, GuiNoSound, GuiNoMusic),
            CreateState(Pause, PauseNoSound, PauseNoMusic)
        );
        // The setters write the loaded values back, and no state is current yet, so they only set
        // flags. ApplyGui below then starts directly with the right snapshot.
        SetMuteSound(ReadBoolPreference(PlayerPrefKeys.IS_SOUND_MUTED));
        SetMuteMusic(ReadBoolPreference(PlayerPrefKeys.IS_MUSIC_MUTED));
        // No transition: the menu music starts with its final volume.
        _stateMachine.ApplyGui(0);
    }

    /// <summary>
    /// Text that is not a bool, including null, counts as not muted.
    /// </summary>
    private static bool ReadBoolPreference(string key) => bool.TryParse(Preferences.GetString(key), out var value) && value;

    private AudioMixerState CreateState(MixerSnapshot normal, MixerSnapshot mutedSound, MixerSnapshot mutedMusic) =>
        AudioMixerStateBuilder
            .GetBuilder()
            .Normal(normal)
            .MutedSound(mutedSound)
            .MutedMusic(mutedMusic)
            .MutedAll(MuteAll)
            .DefaultTransitionTime(TransitionTime)
            .Build();

    /// <summary>
    /// With only the music muted, going to the background gives (true, true) and thus MuteAll; on
    /// return it is (true, false) again, the snapshot without music.
    /// </summary>
    private void ApplyMutes() => _stateMachine.ApplyMuteState(_isPaused || IsMusicMuted, _isPaused || IsSoundMuted);

    public static class PlayerPrefKeys
    {
        public const string IS_SOUND_MUTED = "isSoundMuted";
        public const string IS_MUSIC_MUTED = "isMusicMuted";
    }
}
