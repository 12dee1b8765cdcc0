/*
 * Lets the player read one message and then claim or delete it. InitializeEx shows the claim
 * button or the delete button, depending on whether the message is claimable. Claiming continues
 * into deletion, and each path ends in OnClose, whose response ends the wait of whoever opened the
 * popup.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Messaging;

namespace Talvo.GUI;

public sealed record MessagePopupModel(Message Message) : IGUIModel;

/// <summary>Shows one message of the inbox, to claim its items or to delete it.</summary>
public class MessagePopupController(MessagePopupModel model) : GUIBaseScreenController<MessagePopupModel, GUIMessagePopup>(model)
{
    private readonly MessageService _messageService = ServiceLocator.Get<MessageService>();

    private MessagePopupMethods Methods => _gui.Methods.DataRow;

    public override Task OnClose(object? sender) => Respond(true);

    /// <summary>The message is deleted only after a successful claim, so that its items cannot be lost.</summary>
    public async Task OnClaim(object sender)
    {
        // After a failed claim the popup closes and the message stays, so the player can try again
        // from the inbox.
        if (!await _messageService.ClaimAttachments(Model.Message.ID))
        {
            await OnClose(sender);
            return;
        }
        // Hidden before the reward is shown, so that the button cannot start a second claim during
        // that wait.
        Methods.OnClaim.SetVisible(false);
        await _guiService.ShowRewardAsync(0, Model.Message.GetRewards(), forceShowPopup: false);
        await OnDelete(sender);
    }

    public async Task OnDelete(object sender)
    {
        await _messageService.DeleteMessage(Model.Message.ID);
        await OnClose(sender);
    }

    protected override void InitializeEx()
    {
        var message = Model.Message;
        _gui.MessageData.DataRow.Titile.Set(message.Title);
        _gui.MessageData.DataRow.Message.Set(message.Text);
        Methods.OnOk.SetOnClickTask(OnClose);
        Methods.OnClaim.SetOnClickTask(OnClaim);
        Methods.OnDelete.SetOnClickTask(OnDelete);
        Methods.OnClaim.SetVisible(message.IsClaimable);
        // The opposite of the claim button: a message with items to claim offers no deletion.
        Methods.OnDelete.SetVisible(!message.IsClaimable);

        // Clears earlier rows first, so that a message without claimable items leaves the list
        // empty as well as hidden.
        _gui.Attachments.Clear();
        _gui.AttachmentScrollList.SceneObject.IsActive = message.IsClaimable;
        if (!message.IsClaimable)
            return;
        foreach (var attachment in message.Attachments)
            _gui.Attachments.Append(0).Attachment.Set(attachment);
        _gui.Container.UpdateMask();
    }
}
