using Stage;

namespace Talvo.Sounds;

/// <summary>The sounds around a run.</summary>
public class SoundData
{
    /// <summary>The player's choice when the run began.</summary>
    public bool IngameSoundMuted;

    /// <summary>A template.</summary>
    public AudioSource? AmbientAudioSource;
}
