using Korvat.GUIEngine;
using Talvo.Messaging;

namespace Talvo.GUI;

public sealed record MessagePopupModel(Message Message) : IGUIModel;

/// <summary>Shows one message of the inbox.</summary>
public class MessagePopupController(MessagePopupModel model) : ClosedScreenController<MessagePopupModel>(model);
