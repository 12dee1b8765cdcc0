using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>
/// Restricts taps during a tutorial to its targets and its popup. While an enabled screen is open, only that screen accepts taps; while the
/// waiting popup is open, nothing does.
/// </summary>
public class TutorialInputValidator : IInputValidator
{
    private readonly List<GUIBase> _enabledScreens = [];

    public bool IsEnabled { get; set; }

    public bool HasEnabledScreen => _enabledScreens.Count > 0;

    public Vector3? HighlightedPoint => IsEnabled && !HasEnabledScreen ? TutorialPopupController.Current?.HighlightedPoint : null;

    public void EnableScreen(GUIBase screen) => _enabledScreens.Add(screen);

    public void DisableScreen(GUIBase screen) => _enabledScreens.Remove(screen);

    public bool ValidateOnTap(IInputComponent component)
    {
        var gui = ServiceLocator.Get<GUIManager>();
        // A rejected tap passes to the next control behind. The eater that blocks all input during a tab change must therefore accept it.
        if (!IsEnabled || ReferenceEquals(component, gui.AllInputEater))
            return true;
        if (HasEnabledScreen)
            return _enabledScreens.Exists(screen => component.IsInside(screen.SceneObject));
        return !gui.IsScreenOpened(typeof(GUIWaitingPopup))
            && (
                TargetHighlighter.IsChildOfAnyTarget(component)
                || TutorialPopupController.Instance?.IsChildOfTutorialPopup(component) == true
            );
    }

    /// <summary>Allows swipes only on highlighted targets, so that the next target cannot be scrolled out of view.</summary>
    public bool ValidateOnSwipe(Component component) => !IsEnabled || TargetHighlighter.Contains(component);
}
