using Korvat.GUIEngine;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record InventoryAgentsModel(UserData UserData, CharacterSkin CharacterSkin, GmBase? GameMode) : IGUIModel;

/// <summary>The agents tab.</summary>
public class InventoryAgentsController(InventoryAgentsModel model) : ClosedScreenController<InventoryAgentsModel>(model);
