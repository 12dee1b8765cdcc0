namespace Talvo.Revive;

/// <summary>Decides whether a run goes on after a death.</summary>
public interface IReviveManager
{
    /// <summary>Whoever came last is asked first.</summary>
    void PushRevive(IRevive revive);
    IRevive PopRevive();

    /// <summary>Asks those that revive by themselves.</summary>
    Task<ReviveResult> GameTimeRevive();

    /// <summary>Asks the player. The world has been stopped.</summary>
    Task<ReviveResult> PausedRevive();
}
