using Korvat.GUIEngine;

namespace Talvo.GUI;

public sealed record AgencyWarsModel : IGUIModel;

/// <summary>The tab about the contest between agencies.</summary>
public class AgencyWarsController(AgencyWarsModel model) : ClosedScreenController<AgencyWarsModel>(model);
