using Stage;

namespace Talvo.Sounds;

/// <summary>Plays a different track from its list on each call.</summary>
public class MusicPlayer : Script
{
    /// <summary>Loops the track until it is stopped.</summary>
    public bool Overlap;
    public bool Randomized = true;
    public List<AudioClip> Clips = [];
    public AudioSource MainAudioSource = null!;

    /// <summary>-1 before the first track.</summary>
    private int _currentClip = -1;

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (Clips.Count == 0)
            return;
        _currentClip = SelectNextClip(Randomized);
        MainAudioSource.Loops = Overlap;
        MainAudioSource.Clip = Clips[_currentClip];
        MainAudioSource.Play();
        IsPlaying = true;
    }

    public void Stop()
    {
        if (IsPlaying)
            MainAudioSource.Stop();
        IsPlaying = false;
    }

    private int SelectNextClip(bool random) => ClipSelector.Next(_currentClip, Clips.Count, random);
}
