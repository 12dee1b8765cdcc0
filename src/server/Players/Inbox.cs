namespace Talvo.Server.Players;

internal sealed class Inbox
{
    public int LastId { get; set; }

    /// <summary>Oldest first. Deleted messages are removed.</summary>
    public List<Message> Messages { get; set; } = [];

    public void Send(DateTime now, string text, Dictionary<uint, int> attachments) =>
        Messages.Add(
            new()
            {
                Id = ++LastId,
                Sent = now,
                Text = text,
                Attachments = attachments,
            }
        );
}
