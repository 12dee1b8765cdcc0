namespace Talvo.Revive;

/// <summary>A source of automatic revives.</summary>
public interface IRevive
{
    /// <summary>Whether the source is tried before the game is paused rather than after.</summary>
    bool IsGameTime();
    Task<ReviveResult> Revive();
}
