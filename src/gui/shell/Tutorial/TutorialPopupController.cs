using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The popup with which the menu tutorials guide the player.</summary>
public class TutorialPopupController(GUIScreen view)
{
    /// <summary>The current popup, or null.</summary>
    public static TutorialPopupController? Instance { get; internal set; }

    public bool IsChildOfTutorialPopup(IInputComponent inputComponent) => inputComponent.IsInside(view.goAnim);
}
