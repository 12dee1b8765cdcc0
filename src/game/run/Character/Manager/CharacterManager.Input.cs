/*
 * Connects swipes and taps to handlers along two routes. The first binds a control's own methods
 * and moves with each control switch. The second, added for the tutorial, binds this class's
 * methods, which ask the tutorial service first and pass the move to the running control only if
 * it accepts. Unbinding the directions of the active control leaves swipes to the second route
 * alone.
 */
using Talvo.Tutorials;

namespace Talvo.Character;

/// <content>Routes input to the active control, and during the tutorial run to the tutorial first.</content>
public partial class CharacterManager
{
    private InputEventsListener Input => _inputManager.InputListeners;

    public void BindInput(IControl control)
    {
        Input.DoubleTap.AddListener(control.DoubleTap);
        Input.Tap.AddListener(control.Tap);
        BindDirections(control);
    }

    /// <summary>
    /// Must receive the same control that was bound. Null is allowed because the first switch has
    /// no previous control.
    /// </summary>
    public void UnBindInput(IControl? control)
    {
        if (control is null)
            return;
        Input.DoubleTap.RemoveListener(control.DoubleTap);
        Input.Tap.RemoveListener(control.Tap);
        UnBindDirections(control);
    }

    /// <summary>Unbinds the swipe directions so that only the tutorial receives them.</summary>
    public void DisableGeneralInput()
    {
        // Taps and double taps stay bound to the control.
        if (_activeControl is not null)
            UnBindDirections(_activeControl);
    }

    public void EnableGeneralInput()
    {
        if (_activeControl is null)
            return;
        // Removing first keeps a repeated call from binding the swipes twice, which would run each
        // move twice.
        UnBindDirections(_activeControl);
        BindDirections(_activeControl);
    }

    /// <summary>Also forwards all input to the tutorial until the run ends.</summary>
    public void BindTutorialInput()
    {
        Input.DoubleTap.AddListener(DoubleTap);
        Input.Tap.AddListener(Tap);
        Input.Down.AddListener(SwipeDown);
        Input.Up.AddListener(SwipeUp);
        Input.Left.AddListener(SwipeLeft);
        Input.Right.AddListener(SwipeRight);
    }

    public void DoubleTap()
    {
        if (TutorialAccepts(IngameTutorialStep.Events.ActivateGadget))
            _characterControl?.DoubleTap();
    }

    public void Tap()
    {
        if (TutorialAccepts(IngameTutorialStep.Events.Tap))
            _characterControl?.Tap();
    }

    public void SwipeDown()
    {
        // The combined step is offered only if the plain one is refused, so one swipe causes at
        // most one move here.
        if (TutorialAccepts(IngameTutorialStep.Events.SwipeDown) || TutorialAccepts(IngameTutorialStep.Events.SwipeUpOrDown))
            _characterControl?.Down();
    }

    public void SwipeUp()
    {
        if (TutorialAccepts(IngameTutorialStep.Events.SwipeUp) || TutorialAccepts(IngameTutorialStep.Events.SwipeUpOrDown))
            _characterControl?.Up();
    }

    public void SwipeLeft()
    {
        if (TutorialAccepts(IngameTutorialStep.Events.SwipeLeft))
            _characterControl?.Left();
    }

    public void SwipeRight()
    {
        if (TutorialAccepts(IngameTutorialStep.Events.SwipeRight))
            _characterControl?.Right();
    }

    /// <summary>
    /// Needs the tutorial service, so these handlers may be bound only in a run that has one.
    /// </summary>
    private bool TutorialAccepts(IngameTutorialStep.Events action) => _ingameData.TutorialServiceIngame!.OnIngameTutorialEvent(action);

    /// <summary>
    /// Kept apart from the taps so that the tutorial can switch the swipes off and on alone.
    /// </summary>
    private void BindDirections(IControl control)
    {
        Input.Down.AddListener(control.Down);
        Input.Up.AddListener(control.Up);
        Input.Left.AddListener(control.Left);
        Input.Right.AddListener(control.Right);
    }

    private void UnBindDirections(IControl control)
    {
        Input.Down.RemoveListener(control.Down);
        Input.Up.RemoveListener(control.Up);
        Input.Left.RemoveListener(control.Left);
        Input.Right.RemoveListener(control.Right);
    }
}
