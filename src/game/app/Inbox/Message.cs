using Korvat.Json;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Messaging;

/// <summary>An inbox message, parsed from the server's JSON.</summary>
public class Message(BalanceService balanceService, JObject message)
{
    public const int STATE_UNREADED = 1;
    public const int STATE_READED = 2;
    public const int STATE_CLAIMED = 3;
    public const int STATE_DELETED = 4;

    public int ID { get; } = message[ServerFields.ID];
    public int Type { get; } = message[ServerFields.TYPE];
    public int Status { get; private set; } = message[ServerFields.STATUS];
    public DateTime SentDate { get; } = message[ServerFields.SENT_DATE].AsDate() ?? DateTime.MinValue;
    public DateTime ReadDate { get; } = message[ServerFields.READ_DATE].AsDate() ?? DateTime.MinValue;
    public string Title { get; } = message[ServerFields.TITLE].AsString();
    public string Text { get; } = message[ServerFields.MESSAGE].AsString();

    public ItemDisplayModel[] Attachments { get; } =
    [
        .. message[ServerFields.ATTACHMENTS]
            .AsArray()
            .Select(attachment => new ItemProperties(attachment.AsObject()))
            .Where(item => item.Id != 0 && item.Amount > 0)
            .Select(item => new ItemDisplayModel(balanceService.GetBalanceData(item.Id), item.Amount)),
    ];

    /// <summary>True while the message has items that the player has not claimed.</summary>
    public bool IsClaimable => Attachments.Length > 0 && Status < STATE_CLAIMED;

    /// <summary>True until the player has read the message and claimed its items.</summary>
    public bool IsPending => Status <= STATE_UNREADED || IsClaimable;

    public void Read() => Status = Math.Max(Status, STATE_READED);

    public void SetClaimed() => Status = Math.Max(Status, STATE_CLAIMED);

    /// <summary>Sums the attachments by item id. Skips items that the balance does not know.</summary>
    public Dictionary<uint, int> GetRewards() =>
        Attachments
            .Where(attachment => attachment.BalanceData is not null)
            .GroupBy(attachment => attachment.BalanceData!.ID)
            .ToDictionary(item => item.Key, item => item.Sum(attachment => attachment.Amount));
}
