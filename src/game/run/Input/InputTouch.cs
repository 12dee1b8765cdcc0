using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.Character;

/// <summary>Reads gestures from the first touch or the mouse. A swipe is recognised as soon as it is long enough, before release.</summary>
public class InputTouch : IInputProfile
{
    /// <summary>Minimum swipe length, independent of the screen size.</summary>
    private const float SwipeCentimetres = 0.3f;
    private const float CentimetresPerInch = 2.54f;

    /// <summary>Maximum seconds from the end of the first tap of a double tap to the start of the second.</summary>
    private const float doubleClikTime = 0.2f;

    /// <summary>Maximum squared distance between the taps of a double tap.</summary>
    private const float DoubleTapDistanceSqr = 0.01f;

    // Positions and lengths are normalized to the window size.
    private Vector2 startPos;
    private Vector2 endPos;
    private bool touchEventBegan;
    private bool touchMoved;
    private double _touchTime;

    /// <summary>True if the current touch began on a button of the HUD. It can become a swipe, but not a tap.</summary>
    private bool _isOnControl;

    /// <summary>True if the last tap can be the first tap of a double tap.</summary>
    private bool isDoubleTapStarted;
    private double doubleTapTime;
    private Vector2 doubleTapStartPos;

    private static Vector2 Window => new(Screen.Width, Screen.Height);

    private static Vector2 Threshold => new Vector2(Screen.Dpi / CentimetresPerInch * SwipeCentimetres) / Window;

    public void Init() { }

    public void Update(float deltaTime)
    {
        if (Pointer.Touches is not [var touch, ..])
        {
            startPos = endPos = default;
            return;
        }
        if (touch.Phase == TouchPhase.Began)
        {
            startPos = endPos = touch.Position / Window;
            touchEventBegan = true;
            _touchTime = Clock.RealTime;
            _isOnControl = ServiceLocator.Find<GUIManager>()?.GetInputMgr().FindTopHit()?.Get<GUIButtonBase>() != null;
        }
        else if (touchEventBegan)
        {
            endPos = touch.Position / Window;
            var delta = Vector2.Abs(endPos - startPos);
            touchMoved = delta.X > Threshold.X || delta.Y > Threshold.Y;
        }
    }

    public SwipeType checkSwipe()
    {
        if (!touchEventBegan || !touchMoved)
            return SwipeType.NONE;
        var delta = (endPos - startPos) / Threshold;
        var isSideways = Math.Abs(delta.X) > Math.Abs(delta.Y);
        if (Math.Abs(isSideways ? delta.X : delta.Y) <= 1)
            return SwipeType.NONE;
        touchEventBegan = touchMoved = false;
        return isSideways
            ? delta.X < 0
                ? SwipeType.LEFT
                : SwipeType.RIGHT
            : delta.Y < 0
                ? SwipeType.DOWN
                : SwipeType.UP;
    }

    /// <summary>True for every new touch, including one that becomes a swipe.</summary>
    public bool IsTap() => !_isOnControl && Pointer.Touches is [{ Phase: TouchPhase.Began }, ..];

    /// <summary>Returns true when the second tap ends, not when it begins, because it could still become a swipe.</summary>
    public bool DoubleTap()
    {
        if (!touchEventBegan || _isOnControl || Pointer.Touches is not [{ Phase: TouchPhase.Ended }, ..])
            return false;
        var isSecond =
            isDoubleTapStarted
            && _touchTime - doubleTapTime <= doubleClikTime
            && Vector2.DistanceSquared(doubleTapStartPos, startPos) < DoubleTapDistanceSqr;
        (isDoubleTapStarted, doubleTapTime, doubleTapStartPos) = (!isSecond, Clock.RealTime, startPos);
        return isSecond;
    }
}
