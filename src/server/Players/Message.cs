namespace Talvo.Server.Players;

internal enum MessageStatus
{
    New = 1,
    Read,

    /// <summary>The player has what was attached.</summary>
    Taken,
    Deleted,
}

/// <summary>A letter to a player. Its words are looked up when they are read, in the language that is spoken then.</summary>
internal sealed class Message
{
    public int Id { get; set; }
    public MessageStatus Status { get; set; } = MessageStatus.New;
    public DateTime Sent { get; set; }
    public DateTime Read { get; set; }

    /// <summary>The id of the text; that of the title ends with "_Title".</summary>
    public string Text { get; set; } = "";
    public Dictionary<uint, int> Attachments { get; set; } = [];
}
