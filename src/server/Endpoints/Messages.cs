/*
 * Serves the player's inbox: listing, reading, claiming and deleting messages. A message's status
 * carries the rules, going from New to Read to Taken, where claiming may skip the reading step.
 * Taken blocks a second claim and permits deletion. Stored messages hold a text key, not the text
 * itself, which is looked up for each listing.
 */
using Talvo.Server.Players;
using Talvo.Server.Requests;
using Talvo.Server.Rules;

namespace Talvo.Server.Endpoints;

/// <summary>Inbox endpoints. A message cannot be deleted until its attachments are claimed.</summary>
internal static class Messages
{
    /// <summary>Always returns all messages, because the client does not store them between sessions.</summary>
    [Endpoint("messages/get")]
    public static JObject Get(PlayerRequest request)
    {
        // Runs before the listing, so that messages it sends appear in this response.
        SpyMissions.MailUnclaimed(request);
        return new() { [MESSAGES] = new JArray(request.Player.Inbox.Messages.Select(message => Describe(message, request))) };
    }

    [Endpoint("messages/read")]
    public static JObject Read(PlayerRequest request)
    {
        var message = Find(request);
        // Only a new message changes. Setting Read on a taken one would make its attachments
        // claimable again.
        if (message.Status == MessageStatus.New)
            (message.Status, message.Read) = (MessageStatus.Read, request.Now);
        return new();
    }

    [Endpoint("messages/claim_attachments")]
    public static JObject TakeAttachments(PlayerRequest request)
    {
        var message = Find(request);
        if (message.Status == MessageStatus.Taken)
            throw new TalvoException("The attachments were already claimed.", TalvoServerErrorCode.MessageRewardAlreadyRedeemed);
        // A message without attachments also becomes Taken; the loop then gives nothing.
        message.Status = MessageStatus.Taken;
        foreach (var (item, amount) in message.Attachments)
            request.Ledger.Give(InventoryChangeType.MessageAttachment, item, amount);
        return new();
    }

    [Endpoint("messages/delete")]
    public static JObject Delete(PlayerRequest request)
    {
        var message = Find(request);
        // A message with unclaimed attachments stays, and no error is raised: the client learns of
        // it from the unchanged status in the response.
        if (message.Status == MessageStatus.Taken || message.Attachments.Count == 0)
        {
            message.Status = MessageStatus.Deleted;
            // The message object outlives its removal from the list, so its Deleted status can
            // still be returned.
            request.Player.Inbox.Messages.Remove(message);
        }
        return new() { [STATUS] = (int)message.Status };
    }

    /// <summary>
    /// Searches only the requesting player's inbox, so an id from another inbox is not looked up
    /// there.
    /// </summary>
    private static Message Find(PlayerRequest request)
    {
        var id = request.Number<int>(MESSAGE_ID);
        return request.Player.Inbox.Messages.Find(message => message.Id == id)
            ?? throw new TalvoException("There is no such message.", TalvoServerErrorCode.MessageIDInvalid);
    }

    /// <summary>
    /// The title's key is the text's key with a suffix: Letter_Referral has the title
    /// Letter_Referral_Title. Both use the player's current language, so older messages follow a
    /// language change.
    /// </summary>
    private static JObject Describe(Message message, PlayerRequest request) =>
        new()
        {
            [ID] = message.Id,
            [TYPE] = 0,
            [STATUS] = (int)message.Status,
            [SENT_DATE] = $"{message.Sent:s}",
            [READ_DATE] = $"{message.Read:s}",
            [TITLE] = request.Game.Texts.Find($"{message.Text}_Title", request.Player.Language),
            [MESSAGE] = request.Game.Texts.Find(message.Text, request.Player.Language),
            [ATTACHMENTS] = new JArray(message.Attachments.Select(item => ItemJson.Describe(item.Key, item.Value))),
        };
}
