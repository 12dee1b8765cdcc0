namespace Talvo.Server.Players;

/// <summary>A player's league and endless event history.</summary>
internal sealed class EndlessState
{
    /// <summary>From 1 to 5.</summary>
    public int League { get; set; } = 1;

    /// <summary>
    /// The score that the player can be expected to reach in an event. It follows the player's scores, so that the rivals are equally strong
    /// in every league. The initial value suits a newcomer who has a car.
    /// </summary>
    public double ExpectedScore { get; set; } = 10_000;

    /// <summary>The entry in the current event.</summary>
    public EndlessEntry? Entry { get; set; }

    /// <summary>The entry in the last finished event in which the player scored.</summary>
    public EndlessEntry? LastEntry { get; set; }

    /// <summary>Results of finished events, by event id. A claimed result is kept until the id is reused for another event.</summary>
    public Dictionary<uint, EndlessResult> Results { get; set; } = [];
}
