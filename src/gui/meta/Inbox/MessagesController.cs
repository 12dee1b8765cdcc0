using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record MessagesModel : IGUIModel;

/// <summary>The inbox tab.</summary>
public class MessagesController(MessagesModel model) : ClosedScreenController<MessagesModel>(model);
