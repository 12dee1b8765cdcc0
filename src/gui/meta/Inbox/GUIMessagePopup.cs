/*
 * Holds the bound parts of the message popup. MessagePopupController fills them on opening: the
 * texts, the buttons that fit the message's state and one Attachments row for each item.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

public class GUIMessagePopup : GUIScreen
{
    public DataModel<MessagePopupMethods> Methods = new();
    public DataModel<MessagePopupData> MessageData = new();
    public DataModel<AttachmentData> Attachments = new();
    /// <summary>
    /// Inactive unless the message is claimable.
    /// </summary>
    public GUIScrollListNew AttachmentScrollList = null!;
    public GUIContainer Container = null!;
}

public class MessagePopupMethods : DataRow
{
    public EventField OnOk = null!;
    public EventField OnClaim = null!;
    public EventField OnDelete = null!;
}

public class MessagePopupData : DataRow
{
    public DataField Titile = null!;
    public DataField Message = null!;
}

public class AttachmentData : DataRow
{
    public DataField Attachment = null!;
}
