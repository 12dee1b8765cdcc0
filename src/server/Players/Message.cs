namespace Talvo.Server.Players;

internal enum MessageStatus
{
    New = 1,
    Read,

    /// <summary>The attachments have been claimed.</summary>
    Taken,
    Deleted,
}

/// <summary>An inbox message. It is localized when it is fetched, in the player's language at that time.</summary>
internal sealed class Message
{
    public int Id { get; set; }
    public MessageStatus Status { get; set; } = MessageStatus.New;
    public DateTime Sent { get; set; }
    public DateTime Read { get; set; }

    /// <summary>The localization id of the body; the title's id adds "_Title".</summary>
    public string Text { get; set; } = "";
    public Dictionary<uint, int> Attachments { get; set; } = [];
}
