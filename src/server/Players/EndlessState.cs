namespace Talvo.Server.Players;

/// <summary>A player's league and endless event history.</summary>
internal sealed class EndlessState
{
    /// <summary>From 1 to 5.</summary>
    public int League { get; set; } = 1;

    /// <summary>The entry in the current event.</summary>
    public EndlessEntry? Entry { get; set; }

    /// <summary>The entry in the last finished event in which the player scored.</summary>
    public EndlessEntry? LastEntry { get; set; }

    /// <summary>Results of finished events, by event id. A claimed result is kept until the id is reused for another event.</summary>
    public Dictionary<uint, EndlessResult> Results { get; set; } = [];
}
