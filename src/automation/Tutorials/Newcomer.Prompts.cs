/*
 * Works out from the open views and the game's state what the player should do next, and returns
 * it as a prompt with a name and, where input is needed, an action. FindPrompt checks the possible
 * situations by priority and passes the age gate, the menu tutorials and the tutorial run to their
 * own methods. A prompt without an action means that the player just waits, and null means that
 * there is nothing to respond to yet. No input is sent while searching, only when a prompt's
 * action is invoked. usesKeys decides between keyboard and pointer for most steps.
 */
using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.GUI;
using Talvo.Tutorials;

namespace Talvo.Automation;

/// <content>Reads from the open views what the player is asked to do.</content>
internal sealed partial class Newcomer
{
    /// <summary>The control of an item card, which only opens a tooltip.</summary>
    private const string CardBackground = "OnBackground";

    /// <summary>The popup for which the player has chosen an entry of a list.</summary>
    private TutorialPopupController? _popupWithChoice;

    private static GUIManager Gui => ServiceLocator.Get<GUIManager>();

    /// <summary>
    /// The first tutorial in enum order that isn't completed, leaving out the enum's first value.
    /// It throws when all are completed, so it may be read only while one is outstanding.
    /// </summary>
    private static TutorialType PendingTutorial =>
        Enum.GetValues<TutorialType>()[1..].First(type => !ServiceLocator.Get<TutorialService>().IsCompleted(type));

    private TutorialPrompt? FindInTutorialRun(GUIIngameTutorialPopup popup)
    {
        var tutorial = ServiceLocator.Get<TutorialServiceIngame>();
        var name = $"Ingame-{tutorial.CurrentEvent}";
        // The first match wins, so gestures take priority over dialogs, and those over the states
        // where the player only watches. The swipe to the right adds the whole distance to its
        // name, 120 for 120.7, which tells repeated swipes apart.
        return popup switch
        {
            { swipeLeftObject.IsActive: true } => Swipe(name, KeyCode.Left, -Vector2.UnitX),
            { swipeRightObject.IsActive: true } => Swipe($"{name}-{(int)GameState.Distance}", KeyCode.Right, Vector2.UnitX),
            { swipeUpObject.IsActive: true } => Swipe(name, KeyCode.Up, Vector2.UnitY),
            { swipeDownObject.IsActive: true } => Swipe(name, KeyCode.Down, -Vector2.UnitY),
            // Both directions are correct. The keyboard uses one and the mouse the other, so that both are tested.
            { swipeUpOrDownObject.IsActive: true } => Swipe(name, KeyCode.Up, -Vector2.UnitY),
            { tapObject.IsActive: true } => UseGadget(name),
            { Dialog.IsActive: true } when tutorial.CurrentEvent == IngameTutorialStep.Events.End => ConfirmFirst(ButtonsOf(popup), name),
            { Dialog.IsActive: true } => ConfirmFirst(ButtonsOf(popup), "Ingame-Die"),
            { Bubble.IsActive: true } when tutorial.IsShowingIngameTutorialStep() => new(name),
            _ when GameState.Run?._abilityManager.Gadget.IsActive() == true => new("Ingame-gadget"),
            _ when GameState.Run?._character.IsVehicleMode() == true => new("Ingame-ride"),
            _ => null,
        };
    }

    /// <summary>Returns the buttons of a view that a tap would reach.</summary>
    private static List<BoxCollider2D> ButtonsOf(Component view)
    {
        List<BoxCollider2D> controls = [];
        view.SceneObject.GetAllInChildren(controls);
        // The hit test at the control's centre drops buttons that lie beneath another view, so the
        // callers can take the first one left without checking what covers it.
        return controls.FindAll(control =>
            control.Name != CardBackground
            && control.SceneObject.Get<GUIButtonBase>() != null
            && Gui.GetInputMgr().FindTopHit(GuiActions.CenterOf(control)) == control.SceneObject
        );
    }

    /// <summary>
    /// Null when no button can be reached, for example while another view covers them.
    /// </summary>
    private static TutorialPrompt? TapFirst(List<BoxCollider2D> buttons, string step) =>
        buttons is [var button, ..] ? Tap($"{step}-{button.Name}", GuiActions.CenterOf(button)) : null;

    private TutorialPrompt? ConfirmFirst(List<BoxCollider2D> buttons, string step) =>
        buttons is [var button, ..] ? Confirm($"{step}-{button.Name}", GuiActions.CenterOf(button)) : null;

    /// <summary>
    /// With keys, Return confirms whatever the game has in focus and the pixel goes unused; the
    /// button then only supplies the prompt's name.
    /// </summary>
    private TutorialPrompt Confirm(string name, Vector2 pixel) =>
        usesKeys ? new(name, input => input.Press(KeyCode.Return)) : Tap(name, pixel);

    private static TutorialPrompt Tap(string name, Vector2 pixel) => new(name, input => input.Tap(pixel));

    private TutorialPrompt Swipe(string name, KeyCode key, Vector2 direction) =>
        usesKeys ? new(name, input => input.Press(key)) : new(name, input => input.Swipe(direction));

    private TutorialPrompt UseGadget(string name) =>
        usesKeys ? new(name, input => input.Press(KeyCode.Space)) : new(name, input => input.DoubleTap(input.Center));

    private TutorialPrompt? FindPrompt()
    {
        // There is nothing to read before the manager is registered or once its object is gone.
        if (ServiceLocator.Find<GUIManager>() is not { } gui || !gui.Exists())
            return null;
        // A message can open over any of the views below, so it has to be dealt with first.
        if (gui.Get<GUIInfoPopup>() is { } message)
            return ConfirmFirst(ButtonsOf(message), "message");
        if (gui.IsScreenOpened(typeof(GUIPause)))
            return new("pause", input => input.Press(KeyCode.Escape));
        if (gui.Get<GUIGdprAgeSelect>() is { } gate)
            return FindInAgeGate(gate);
        if (TutorialPopupController.Current is { } popup)
            return FindInMenuTutorial(popup);
        if (GameState.Cinematics?.IsPlaying == true)
            return new($"{PendingTutorial}-cinematic");
        // During the tutorial run only the gesture popup gives instructions. Without it, the
        // result is null even though a run is going on.
        if (gui.Get<GUIIngameTutorial>() != null)
            return gui.Get<GUIIngameTutorialPopup>() is { } gestures ? FindInTutorialRun(gestures) : null;
        // Reached only outside the tutorial run, where this popup asks for the gadget. It must
        // precede the check for a plain run, which would just wait.
        if (gui.Get<GUIIngameTutorialPopup>() != null)
            return UseGadget($"{PendingTutorial}-gadget");
        if (GameState.IsRunning)
            return new($"{PendingTutorial}-run");
        if (gui.ActualGuiScreen is { NeedFullscreenPopupBg: true } dialog)
            return TapFirst(ButtonsOf(dialog), dialog.GetType().Name);
        if (GameState.IsResultReady)
            return new("results", input => input.Tap(GuiActions.PositionOf("ButtonMainMenu")));
        if (gui.IsScreenOpened(typeof(GUINews)))
            return new("news", input => input.Press(KeyCode.Escape));
        // The GUI is between screens, so a tap now could be lost.
        if (!gui.BackButtonEnabled || GameState.Tab == null)
            return null;
        // From any other tab, the player first goes back to the hub.
        return GameState.IsAtHub ? new(FreeHub) : new("free-tab", input => input.Tap(GuiActions.PositionOf("ButtonAgency")));
    }

    /// <summary>The confirm button is hidden until the consent box is ticked.</summary>
    private static TutorialPrompt FindInAgeGate(GUIBase gate) =>
        gate.SceneObject.FindInChildren("OnConfirmClicked")?.IsActiveInHierarchy == true
            ? Tap("age-gate-ticked", GuiActions.PositionOf("OnConfirmClicked"))
            : Tap("age-gate", GuiActions.PositionOf("OnConfirmCheckboxClicked"));

    private TutorialPrompt? FindInMenuTutorial(TutorialPopupController popup)
    {
        var step = $"{PendingTutorial}";
        // A ring marks one exact spot, so it is used directly, without searching for buttons.
        if (popup.GUI.highlight is { IsActive: true } ring)
            return Confirm($"{step}-{TargetHighlighter.TargetNames}", GuiActions.PixelOf(ring.Transform.Position));
        // The background is still fading in: at an alpha of 0.3 on the way to 0.7, for example,
        // the popup isn't ready for input.
        if (popup.GUI.blackoutRenderer.Color.A < popup.GUI.blackoutColor.A)
            return null;

        var okButton = ButtonsOf(popup.GUI);
        // Searches the whole GUI, since the targets lie outside the popup. ButtonsOf has already
        // made sure that each has a GUIButtonBase.
        var targets = ButtonsOf(Gui).FindAll(button => TargetHighlighter.IsChildOfAnyTarget(button.SceneObject.Get<GUIButtonBase>()!));
        // Without a button of its own, the popup wants the target itself pressed. With one, the
        // player first chooses an entry and then confirms.
        if (okButton.Count == 0)
            return ConfirmFirst(targets, step);
        // Compares the instance, so a choice made for an earlier popup doesn't count for a new
        // one.
        if (_popupWithChoice == popup)
            return ConfirmFirst(okButton, step);
        // The first entry of a list is the one that a new player has selected already.
        return new(
            $"{step}-{TargetHighlighter.TargetNames}",
            input =>
            {
                // Takes the second target, so the list must offer at least two. The choice is
                // recorded only when the action runs, so building the prompt repeatedly changes
                // nothing; the next search then finds the confirm step.
                input.Tap(GuiActions.CenterOf(targets[1]));
                _popupWithChoice = popup;
            }
        );
    }
}
