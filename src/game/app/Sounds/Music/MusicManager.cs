using System.Collections;
using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>Plays the menu and run music, with a short overlap when switching.</summary>
public class MusicManager : Script, IService
{
    private const float Overlap = 1.5f;

    public MusicPlayer InGameMusicPlayer = null!;
    public MusicPlayer InMenuMusicPlayer = null!;

    [Authored]
    internal bool _isMuted;
    private Coroutine? _stop;

    public bool IsMuted => _isMuted;

    public void Initialize() { }

    /// <param name="isGUI">True for the menu music, false for the run music.</param>
    public void PlayMusic(bool isGUI)
    {
        var (next, last) = isGUI ? (InMenuMusicPlayer, InGameMusicPlayer) : (InGameMusicPlayer, InMenuMusicPlayer);
        // A pending stop may target the player that starts now.
        StopCoroutine(_stop);
        next.Play();
        _stop = StartCoroutine(StopDelayed(last));
    }

    private static IEnumerator StopDelayed(MusicPlayer player)
    {
        yield return Wait.RealSeconds(Overlap);
        player.Stop();
    }
}
