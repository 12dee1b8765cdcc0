using Stage;

namespace Talvo.Sounds;

/// <summary>Sound settings of a run.</summary>
public class SoundData
{
    /// <summary>The mute setting at the start of the run.</summary>
    public bool IngameSoundMuted;

    /// <summary>Prefab of the ambient audio sources.</summary>
    public AudioSource? AmbientAudioSource;
}
