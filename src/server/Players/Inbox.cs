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

    /// <summary>
    /// Sends rewards that the player has earned, but not claimed in time. Ignores id 0, and sends no letter without rewards.
    /// </summary>
    public void SendUnclaimed(DateTime now, IEnumerable<(uint Item, int Amount)> rewards)
    {
        var items = rewards
            .Where(reward => reward.Item != 0)
            .GroupBy(reward => reward.Item)
            .ToDictionary(item => item.Key, item => item.Sum(reward => reward.Amount));
        if (items.Count > 0)
            Send(now, "Letter_Unclaimed", items);
    }
}
