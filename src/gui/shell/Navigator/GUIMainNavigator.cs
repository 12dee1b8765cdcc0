using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The frame around the menus.</summary>
public class GUIMainNavigator : GUITabScreen
{
    public GUITopbar Topbar = null!;
    public GUIBottombar Bottombar = null!;
}
