/*
 * Holds the bound parts of the inbox tab: the fields of the tab as a whole, and the MessageList,
 * whose rows pair a message with the fields that display it.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Messaging;

namespace Talvo.GUI;

public class GUIMessages : GUITabScreen
{
    public DataModel<MessagesFields> Fields = new();
    public DataModel<MessageData> MessageList = new();
    public GUIContainer Container = null!;
}

public class MessagesFields : DataRow
{
    public EventField OnRefresh = null!;
    public EventField OnClose = null!;
    public DataField NoMessage = null!;
}

public class MessageData : DataRow
{
    /// <summary>
    /// The message itself, kept beside its display fields so that code holding the row can reach
    /// the data.
    /// </summary>
    public Message message = null!;
    public DataField Title = null!;
    public DataField Text = null!;

    /// <summary>The card of the first unclaimed item.</summary>
    public DataField Attachments = null!;
    public DataField SentDate = null!;

    /// <summary>Visible while the message is pending.</summary>
    public DataField Status = null!;
    public EventField OnRead = null!;
}
