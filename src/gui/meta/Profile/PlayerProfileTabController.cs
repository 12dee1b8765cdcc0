using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record PlayerProfileTabModel : IGUIModel;

/// <summary>The profile tab.</summary>
public class PlayerProfileTabController(PlayerProfileTabModel model) : ClosedScreenController<PlayerProfileTabModel>(model);
