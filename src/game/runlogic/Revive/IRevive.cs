namespace Talvo.Revive;

/// <summary>Something that may revive the runner by itself.</summary>
public interface IRevive
{
    /// <summary>Whether it is asked while the world goes on, rather than after it has been stopped.</summary>
    bool IsGameTime();
    Task<ReviveResult> Revive();
}
