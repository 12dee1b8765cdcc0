using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>A tab of the bottom bar.</summary>
public class GUIBottombarButton : GUIButton
{
    public SceneObject? goIcon;
}
