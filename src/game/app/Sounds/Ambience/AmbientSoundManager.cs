using Korvat.Core.Modular;
using Stage;
using Talvo.Character;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Sounds;

/// <summary>Plays the ambient sound of the run's environment, or of a road that overrides it, and crossfades between them.</summary>
public class AmbientSoundManager : IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    private AudioClip? _environmentClip;
    private AudioClip? _currentClip;

    /// <summary>The current voice; <see cref="_lastVoice"/> is the one fading out. Both are null when sound is muted.</summary>
    private AmbientVoice? _voice;
    private AmbientVoice? _lastVoice;
    private SceneObject? _go;

    public void Init()
    {
        _environmentClip = _gameData.LevelData.AmbientSound;
        if (_gameData.SoundData is not { IngameSoundMuted: false, AmbientAudioSource: { } template })
            return;
        _go = new("AmbientSounds");
        _voice = new(Objects.Instantiate(template, _go.Transform));
        _lastVoice = new(Objects.Instantiate(template, _go.Transform));
        _characterManager.OnNewRoadEntered += OnNewRoadEntered;
    }

    public void Play() => PlayAmbientSound(_environmentClip);

    public void StopAmbientSound()
    {
        _voice?.Stop();
        _lastVoice?.Stop();
    }

    public void Destroy()
    {
        _characterManager.OnNewRoadEntered -= OnNewRoadEntered;
        Objects.Destroy(_go);
    }

    private void OnNewRoadEntered(Road road)
    {
        var clip = road.AmbientSoundClip ?? _environmentClip;
        if (clip != _currentClip)
            PlayAmbientSound(clip);
    }

    private void PlayAmbientSound(AudioClip? clip)
    {
        _currentClip = clip;
        (_voice, _lastVoice) = (_lastVoice, _voice);
        _lastVoice?.Stop();
        _voice?.Play(clip);
    }
}
