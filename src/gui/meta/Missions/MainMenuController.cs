using Korvat.GUIEngine;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record MainMenuModel(UserData UserData) : IGUIModel;

/// <summary>The missions tab, which lists the episodes.</summary>
public class MainMenuController(MainMenuModel model) : ClosedScreenController<MainMenuModel>(model);
