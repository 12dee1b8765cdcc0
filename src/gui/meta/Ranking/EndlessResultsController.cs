using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record EndlessResultsModel : IGUIModel;

/// <summary>The popup with the player's result and prize in an endless event that has ended.</summary>
public class EndlessResultsController(EndlessResultsModel model) : ClosedScreenController<EndlessResultsModel>(model);
