using System.Collections;
using Korvat.Core;
using Stage;

namespace Talvo.Sounds;

/// <summary>The music of menus and of runs. When one takes over from the other, both sound for a moment.</summary>
public class MusicManager : Script, IService
{
    private const float Overlap = 1.5f;

    public MusicPlayer InGameMusicPlayer = null!;
    public MusicPlayer InMenuMusicPlayer = null!;

    [Authored]
    internal bool _isMuted;
    private Routine? _stop;

    public bool IsMuted => _isMuted;

    public void Initialize() { }

    /// <param name="isGUI">The music of the menus; else that of runs.</param>
    public void PlayMusic(bool isGUI)
    {
        var (next, last) = isGUI ? (InMenuMusicPlayer, InGameMusicPlayer) : (InGameMusicPlayer, InMenuMusicPlayer);
        // The stop that is under way may be meant for the player that begins now.
        StopRoutine(_stop);
        next.Play();
        _stop = StartRoutine(StopDelayed(last));
    }

    private static IEnumerator StopDelayed(MusicPlayer player)
    {
        yield return Wait.RealSeconds(Overlap);
        player.Stop();
    }
}
