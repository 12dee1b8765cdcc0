/*
 * Shows a tutorial text in one of two boxes and the animation of one gesture. The controller hides
 * both boxes, sets the speaker's head in each and then activates the one it needs.
 * ShowActionAnimation switches the gesture objects and plays the state named by StateOf. Text and
 * gesture are independent here, so hiding one leaves the other.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Player;
using static Talvo.Tutorials.IngameTutorialStep;

namespace Talvo.GUI;

/// <summary>A speaker's text over the run, and the animation of the gesture that the player must make.</summary>
public class GUIIngameTutorialPopup : GUIScreen
{
    public DataModel<IngameTutorialFields> Fields = new();

    /// <summary>The small box for texts that hide themselves.</summary>
    public SceneObject Bubble = null!;
    /// <summary>
    /// Heads are numbered from 1, like the speakers that select them.
    /// </summary>
    public SceneObject BubbleHead1 = null!;
    public SceneObject BubbleHead2 = null!;
    public SceneObject BubbleHead3 = null!;

    /// <summary>The large box for texts that wait for the player.</summary>
    public SceneObject Dialog = null!;
    public SceneObject DialogHead1 = null!;
    public SceneObject DialogHead2 = null!;
    public SceneObject DialogHead3 = null!;

    public SceneObject swipeUpObject = null!;
    public Animator swipeUpAnimator = null!;
    public SceneObject swipeDownObject = null!;
    public Animator swipeDownAnimator = null!;
    public SceneObject swipeLeftObject = null!;
    public Animator swipeLeftAnimator = null!;
    public SceneObject swipeRightObject = null!;
    public Animator swipeRightAnimator = null!;
    public SceneObject swipeUpOrDownObject = null!;
    public Animator swipeUpOrDownAnimator = null!;
    public SceneObject tapObject = null!;
    public Animator tapAnimator = null!;

    /// <summary>Returns the name of the animator state that shows a gesture.</summary>
    public static string StateOf(Input input) => input == Input.DoubleTap ? "VFX_GUI_Tutorial_Gadget" : $"VFX_GUI_Tutorial_Arrow_{input}";

    public void HideDialog() => Dialog.IsActive = Bubble.IsActive = false;

    public void SetBubbleHeadSprite(int speaker) => ShowHead(speaker, BubbleHead1, BubbleHead2, BubbleHead3);

    public void SetDialogHeadSprite(int speaker) => ShowHead(speaker, DialogHead1, DialogHead2, DialogHead3);

    /// <summary>
    /// Input.None matches no entry of the gesture table, so the roots are all switched off.
    /// </summary>
    public void HideActionAnimation() => ShowActionAnimation(Input.None);

    public void ShowActionAnimation(Input input)
    {
        (Input, SceneObject, Animator)[] gestures =
        [
            (Input.Up, swipeUpObject, swipeUpAnimator),
            (Input.Right, swipeRightObject, swipeRightAnimator),
            (Input.Down, swipeDownObject, swipeDownAnimator),
            (Input.Left, swipeLeftObject, swipeLeftAnimator),
            (Input.DoubleTap, tapObject, tapAnimator),
            (Input.UpOrDown, swipeUpOrDownObject, swipeUpOrDownAnimator),
        ];
        // Each call writes all roots, so the previous gesture goes as the new one comes. Up
        // activates swipeUpObject and plays VFX_GUI_Tutorial_Arrow_Up. The Input member's name is
        // part of the state's name, so renaming one without the other breaks the animation.
        foreach (var (gesture, root, animator) in gestures)
        {
            root.IsActive = gesture == input;
            if (root.IsActive)
                animator.Play(Animator.Hash(StateOf(input)));
        }
    }

    /// <summary>
    /// Only the double-tap animation follows the player's control setting; the cast needs a
    /// RectTransform on tapObject.
    /// </summary>
    public void SetSkillComponentsPosition(UserSettings.ControlPosition position) =>
        ((RectTransform)tapObject.Transform).AnchorAt(position);

    private static void ShowHead(int speaker, params ReadOnlySpan<SceneObject> heads)
    {
        // Speaker 2 shows the head at index 1. A number outside 1 to 3 shows no head.
        for (var i = 0; i < heads.Length; i++)
            heads[i].IsActive = i + 1 == speaker;
    }
}
