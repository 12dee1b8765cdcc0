using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Events;

namespace Talvo.Messaging;

/// <summary>
/// The inbox. Messages are held in memory only. The operations on a message return true if the server accepted them, and show an error
/// otherwise.
/// </summary>
public class MessageService : IService
{
    /// <summary>Invoked after each successful fetch or delete request.</summary>
    public OnMessagesUpdated? _OnMessagesUpdated;

    private readonly TimeSpan _refreshInterval = TimeSpan.FromSeconds(30);
    private readonly List<Message> _messages = [];

    /// <summary>The ids of messages that the server is deleting.</summary>
    private readonly HashSet<int> _deletions = [];
    private IHttpService _httpService = null!;
    private BalanceService _balanceService = null!;
    private TimeService _timeService = null!;
    private UserEvents _userEvents = null!;
    private DateTime _lastRefreshTime;

    public delegate void OnMessagesUpdated(List<Message> messages);

    public long LastMessageID
    {
        get => SecuredPlayerPrefs.GetLong(PlayerPrefKeys.LAST_MESSAGE_ID, 0);
        set
        {
            if (value != LastMessageID)
                SecuredPlayerPrefs.SetLong(PlayerPrefKeys.LAST_MESSAGE_ID, value);
        }
    }

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _userEvents = EventLocator.Find<UserEvents>();
        _userEvents.UserChanged.AddListener(ResetMessageId);
    }

    public void ResetMessageId() => SecuredPlayerPrefs.DeleteKey(PlayerPrefKeys.LAST_MESSAGE_ID);

    /// <summary>Returns the service's own list.</summary>
    public List<Message> GetMessages() => _messages;

    public bool HasUnreadedMessage() => GetUnreadedMessageCount() > 0;

    public int GetUnreadedMessageCount() => _messages.Count(message => message.Status == Message.STATE_UNREADED);

    /// <summary>Fetches the messages again after a language change, because the server translates them.</summary>
    public Task ReloadMessages()
    {
        _lastRefreshTime = default;
        return GetMessagesFromServer();
    }

    /// <summary>Fetches new messages, at most once per refresh interval, and returns the service's own list.</summary>
    /// <param name="showsFailure">False for a request that the player has not asked for.</param>
    public async Task<List<Message>> GetMessagesFromServer(bool showsFailure = true)
    {
        var now = await _timeService.GetServerTimeAsync();
        if (now <= _lastRefreshTime + _refreshInterval)
            return _messages;
        _lastRefreshTime = now;

        var response = await _httpService.Send(
            ServerEndpointGroups.MESSAGESYSTEM,
            ServerEndpoints.GET_MESSAGES,
            new() { [ServerFields.LAST_MESSAGE_ID] = LastMessageID }
        );
        if (response.GetJson() is not { } json)
        {
            _lastRefreshTime = default;
            if (showsFailure)
                await response.ShowFailure(LocalizationKeys.FAILEDGETMSGS);
            return _messages;
        }
        foreach (var message in json[ServerFields.MESSAGES].AsArray())
            AddOrReplace(new(_balanceService, message.AsObject()));
        if (_messages is [.., var last])
            LastMessageID = last.ID;
        _userEvents.MessagesArrived.Raise();
        _OnMessagesUpdated?.Invoke(_messages);
        return _messages;
    }

    public Task<bool> ReadMessage(int messageID) => Send(ServerEndpoints.READ_MESSAGE, messageID, _ => Find(messageID)?.Read());

    /// <summary>The response adds the items to the inventory.</summary>
    public Task<bool> ClaimAttachments(int messageID) =>
        Send(ServerEndpoints.CLAIM_ATTACHMENTS, messageID, _ => Find(messageID)?.SetClaimed());

    /// <summary>
    /// The message stays in the list if the server keeps it, as it does while attachments are unclaimed. A message that is already deleted is
    /// no error: the player can open one again while the server deletes it.
    /// </summary>
    public async Task<bool> DeleteMessage(int messageID)
    {
        if (Find(messageID) is null || !_deletions.Add(messageID))
            return true;
        try
        {
            return await Send(
                ServerEndpoints.DELETE_MESSAGE,
                messageID,
                response =>
                {
                    if (response.GetJson()?[ServerFields.STATUS].AsInt(0) == Message.STATE_DELETED)
                        _messages.RemoveAll(message => message.ID == messageID);
                    _OnMessagesUpdated?.Invoke(_messages);
                }
            );
        }
        finally
        {
            _deletions.Remove(messageID);
        }
    }

    private Message? Find(int id) => _messages.Find(message => message.ID == id);

    private void AddOrReplace(Message message)
    {
        var index = _messages.FindIndex(old => old.ID == message.ID);
        if (index < 0)
            _messages.Add(message);
        else
            _messages[index] = message;
    }

    private async Task<bool> Send(string endpoint, int messageID, Action<KorvatWebResponse> onSuccess)
    {
        if (messageID <= 0)
            return false;
        JObject body = new() { [ServerFields.MESSAGE_ID] = messageID };
        var response = await (
            endpoint == ServerEndpoints.READ_MESSAGE
                ? _httpService.Send(ServerEndpointGroups.MESSAGESYSTEM, endpoint, body)
                : _httpService.SendBlocking(ServerEndpointGroups.MESSAGESYSTEM, endpoint, body)
        );
        if (await response.CheckSuccess(failureTextId: null))
            onSuccess(response);
        return response.Success;
    }

    public static class PlayerPrefKeys
    {
        public static string LAST_MESSAGE_ID => EnvironmentPrefixGenerator.AddEnvironmentPrefix("_lastMessageID");
    }
}
