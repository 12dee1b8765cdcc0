using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>An empty popup, reserved for test tools.</summary>
public class GUITestToolsPopup : GUIScreen;

public class TestToolsPopupModel : IGUIModel;
