namespace Talvo.Revive;

/// <summary>Decides whether a run continues after a death.</summary>
public interface IReviveManager
{
    /// <summary>The most recently pushed source is tried first.</summary>
    void PushRevive(IRevive revive);
    IRevive PopRevive();

    /// <summary>Tries the automatic revives.</summary>
    Task<ReviveResult> GameTimeRevive();

    /// <summary>Offers the player a revive while the game is paused.</summary>
    Task<ReviveResult> PausedRevive();
}
