using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record RateMePopupModel : IGUIModel;

/// <summary>Asks the player to rate the game, and responds with true if the player agrees.</summary>
public class RateMePopupController(RateMePopupModel model) : ClosedScreenController<RateMePopupModel>(model);
