using System.Collections;
using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays the menu and run music, and crossfades between them.</summary>
public class MusicManager : Script, IService
{
    private const float FadeTime = 1.5f;

    /// <summary>Fraction of its volume that the old piece keeps after a second.</summary>
    private const float RemainingVolume = 0.02f;

    public MusicPlayer InGameMusicPlayer = null!;
    public MusicPlayer InMenuMusicPlayer = null!;

    [Authored]
    internal bool _isMuted;
    private Coroutine? _fade;

    public bool IsMuted => _isMuted;

    public void Initialize() { }

    /// <param name="isGUI">True for the menu music, false for the run music.</param>
    public void PlayMusic(bool isGUI)
    {
        var (next, last) = isGUI ? (InMenuMusicPlayer, InGameMusicPlayer) : (InGameMusicPlayer, InMenuMusicPlayer);
        // A running fade may stop the player that starts now.
        StopCoroutine(_fade);
        // After a run, both pieces make room for the fanfare of the result.
        next.MainAudioSource.Volume = isGUI && last.IsPlaying ? 0 : 1;
        next.Play();
        _fade = StartCoroutine(Crossfade(last, next));
    }

    private static IEnumerator Crossfade(MusicPlayer last, MusicPlayer next)
    {
        for (float time = 0; time < FadeTime; time += Clock.UnscaledDelta)
        {
            last.MainAudioSource.Volume *= MathF.Pow(RemainingVolume, Clock.UnscaledDelta);
            next.MainAudioSource.Volume = MathF.Max(next.MainAudioSource.Volume, MathF.Pow(time / FadeTime, 2));
            yield return null;
        }
        next.MainAudioSource.Volume = 1;
        last.Stop();
    }
}
