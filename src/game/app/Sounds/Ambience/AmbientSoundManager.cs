using Korvat.Core.Modular;
using Stage;
using Talvo.Character;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Sounds;

/// <summary>
/// What is heard of the place where a run goes: of its environment, or of a road that sounds different. One fades into the other.
/// </summary>
public class AmbientSoundManager : IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    private AudioClip? _environmentClip;
    private AudioClip? _currentClip;

    /// <summary>The one that fades in or is heard; the other one fades out. Null in a silent run.</summary>
    private AmbientVoice? _voice;
    private AmbientVoice? _lastVoice;
    private SceneObject? _go;

    public void Init()
    {
        _environmentClip = _gameData.LevelData.AmbientSound;
        if (_gameData.SoundData is not { IngameSoundMuted: false, AmbientAudioSource: { } template })
            return;
        _go = new("AmbientSounds");
        _voice = new(Objects.Copy(template, _go.Transform));
        _lastVoice = new(Objects.Copy(template, _go.Transform));
        _characterManager.OnRoadEnded += OnNewRoadEntered;
    }

    public void Play() => PlayAmbientSound(_environmentClip);

    public void StopAmbientSound()
    {
        _voice?.Stop();
        _lastVoice?.Stop();
    }

    public void Destroy()
    {
        _characterManager.OnRoadEnded -= OnNewRoadEntered;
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
