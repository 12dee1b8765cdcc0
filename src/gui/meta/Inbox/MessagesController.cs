/*
 * Fills the inbox list from the message service and rebuilds it whole whenever a new list arrives.
 * InitializeEx draws the list the service already holds and then subscribes to its update event,
 * while OnRefresh asks the server and draws the answer itself. Each row keeps its message, so that
 * OnRead can get from the clicked button back to the message. Destroy removes the event handler,
 * since the service would otherwise keep calling a closed tab.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;
using Talvo.Messaging;

namespace Talvo.GUI;

public sealed record MessagesModel : IGUIModel;

/// <summary>The inbox tab. It mirrors the list of the <see cref="MessageService"/>.</summary>
public class MessagesController(MessagesModel model) : GUIBaseTabScreenController<MessagesModel, GUIMessages>(model)
{
    private readonly MessageService _messageService = ServiceLocator.Get<MessageService>();

    private MessagesFields Fields => _gui.Fields.DataRow;

    /// <summary>Shows the newest message, which is the last, on top.</summary>
    public void RefreshMessageScrollList(List<Message> messages)
    {
        _gui.MessageList.Clear();
        foreach (var message in messages.AsEnumerable().Reverse())
        {
            var row = _gui.MessageList.Append(0);
            row.message = message;
            row.Title.Set(message.Title);
            row.Text.Set(message.Text);
            row.SentDate.Set(message.SentDate.ToLocalTime().ToString("d", Device.Culture));
            row.Status.SetVisible(message.IsPending);
            row.OnRead.SetOnClickTask(OnRead);
            // Only the first attachment is shown, and only for a claimable message.
            if (message.IsClaimable)
                row.Attachments.Set(message.Attachments[0]);
        }
        _gui.Container.UpdateMask();
        Fields.NoMessage.SetVisible(messages.Count == 0);
    }

    public void OnMessagesUpdated(List<Message> messages) => RefreshMessageScrollList(messages);

    public async Task OnRefresh(object sender)
    {
        var messages = await _messageService.GetMessagesFromServer();
        // The tab may be gone by the time the server answers, so the rows are touched only while
        // the GUI exists.
        if (_gui.Exists())
            RefreshMessageScrollList(messages);
    }

    public async Task OnRead(object sender)
    {
        var row = ((GUIButtonBase)sender).GetRow<MessageData>();
        var message = row.message;
        // Reporting the message as read runs in the background, so the popup opens without waiting
        // for it.
        if (message.Status <= Message.STATE_UNREADED)
            TaskRunner.Run(_messageService.ReadMessage(message.ID));
        await _guiService.ShowMessagePopup(message);
        // IsPending is read again after the popup's task has ended, so the row and the badges show
        // the state at that point.
        row.Status.SetVisible(message.IsPending);
        _guiService.MainNavigator.RefreshAllBadge();
    }

    public Task OnCloseClick(object sender) => OnBack();

    public override Task Destroy()
    {
        _messageService._OnMessagesUpdated -= OnMessagesUpdated;
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        Fields.OnClose.SetOnClickTask(OnCloseClick);
        Fields.OnRefresh.SetOnClickTask(OnRefresh);
        RefreshMessageScrollList(_messageService.GetMessages());
        _messageService._OnMessagesUpdated += OnMessagesUpdated;
    }
}
