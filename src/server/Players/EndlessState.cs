namespace Talvo.Server.Players;

/// <summary>A player's way through the leagues of the endless events.</summary>
internal sealed class EndlessState
{
    /// <summary>From 1 to 5.</summary>
    public int League { get; set; } = 1;

    /// <summary>In the event that is running.</summary>
    public EndlessEntry? Entry { get; set; }

    /// <summary>In the last event that is over and had a score.</summary>
    public EndlessEntry? LastEntry { get; set; }

    /// <summary>Those whose rewards wait for the player, by event.</summary>
    public Dictionary<uint, EndlessResult> Results { get; set; } = [];
}
