using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record RedeemPopupModel : IGUIModel;

/// <summary>The popup in which the player enters a gift code.</summary>
public class RedeemPopupController(RedeemPopupModel model) : ClosedScreenController<RedeemPopupModel>(model);
