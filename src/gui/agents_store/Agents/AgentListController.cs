using Korvat.GUIEngine;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record AgentListModel(UserData UserData) : IGUIModel;

/// <summary>The grid of all agents.</summary>
public class AgentListController(AgentListModel model) : ClosedScreenController<AgentListModel>(model);
