using System.Collections;
using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays the menu and run music, and crossfades between them.</summary>
public class MusicManager : Script, IService
{
    private const float FadeTime = 1.5f;

    /// <summary>Seconds in which the old music fades out before a fanfare.</summary>
    private const float ShortFadeTime = 0.6f;

    public MusicPlayer InGameMusicPlayer = null!;
    public MusicPlayer InMenuMusicPlayer = null!;

    [Authored]
    internal bool _isMuted;
    private Coroutine? _fade;

    public bool IsMuted => _isMuted;

    public void Initialize() { }

    /// <param name="isGUI">True for the menu music, false for the run music.</param>
    /// <param name="makesRoom">Keeps all music quiet for a second, so that a fanfare stands out.</param>
    public void PlayMusic(bool isGUI, bool makesRoom = false)
    {
        var (next, last) = isGUI ? (InMenuMusicPlayer, InGameMusicPlayer) : (InGameMusicPlayer, InMenuMusicPlayer);
        // A running fade may stop the player that starts now.
        StopCoroutine(_fade);
        next.MainAudioSource.Volume = makesRoom ? 0 : 1;
        next.Play();
        _fade = StartCoroutine(Crossfade(last, next, makesRoom ? ShortFadeTime : FadeTime));
    }

    private static IEnumerator Crossfade(MusicPlayer last, MusicPlayer next, float fadeOutTime)
    {
        var lastVolume = last.MainAudioSource.Volume;
        for (float time = 0; time < FadeTime; time += Clock.UnscaledDelta)
        {
            last.MainAudioSource.Volume = lastVolume * MathF.Pow(MathF.Max(0, 1 - time / fadeOutTime), 2);
            next.MainAudioSource.Volume = MathF.Max(next.MainAudioSource.Volume, MathF.Pow(time / FadeTime, 2));
            yield return null;
        }
        next.MainAudioSource.Volume = 1;
        last.Stop();
    }
}
