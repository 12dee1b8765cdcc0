using Korvat.Utils;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays one of several tracks, and another one each time it is asked.</summary>
public class MusicPlayer : Script
{
    /// <summary>The track goes on until it is stopped.</summary>
    public bool Overlap;
    public bool Randomized = true;
    public List<AudioClip> Clips = [];
    public AudioSource MainAudioSource = null!;

    /// <summary>-1 before the first.</summary>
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

    private int SelectNextClip(bool random) => ClipChoice.Next(_currentClip, Clips.Count, random);
}
