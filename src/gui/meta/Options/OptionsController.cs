using Korvat.GUIEngine;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record OptionsModel(UserData UserData) : IGUIModel;

/// <summary>The options tab.</summary>
public class OptionsController(OptionsModel model) : ClosedScreenController<OptionsModel>(model);
