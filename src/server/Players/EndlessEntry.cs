namespace Talvo.Server.Players;

/// <summary>A player's participation in one endless event.</summary>
internal sealed class EndlessEntry
{
    public uint Event { get; set; }
    public DateTime Ends { get; set; }
    public int League { get; set; }

    /// <summary>The best score; <see cref="Agent"/> is the agent that achieved it.</summary>
    public float Score { get; set; }
    public uint Agent { get; set; }
}
