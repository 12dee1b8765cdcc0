using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record CreditsModel : IGUIModel;

/// <summary>The credits.</summary>
public class CreditsController(CreditsModel model) : ClosedScreenController<CreditsModel>(model);
