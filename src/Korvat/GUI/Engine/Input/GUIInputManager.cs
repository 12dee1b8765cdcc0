using Korvat.GUIEngine.Components;
using Korvat.UI;

namespace Korvat.GUIEngine;

/// <summary>
/// Turns the pointer into presses, taps, drags and wheel steps on the colliders of the "GUI" layer, and reports the keys for menus.
/// </summary>
public sealed class GUIInputManager(Camera camera)
{
    /// <summary>The drag threshold as a fraction of the window's height.</summary>
    private const float DragThresholdFraction = 10 / 750f;

    /// <summary>Maximum seconds between the ends of the two clicks of a double click.</summary>
    private const float DoubleClickSeconds = 0.4f;

    /// <summary>Used as the tap position for taps from the keyboard. It is off-screen, so that no click is near it.</summary>
    private static readonly Vector2 KeyboardPixel = new(-10_000);

    private readonly int _layerMaskGUI = Layers.Mask("GUI");
    private readonly List<BoxCollider2D> _hits = [];
    private readonly List<IInputSwipeComponent> _swipeComponents = [];
    private IInputComponent? _pushedComponent;
    private bool _isPressed;
    private Vector2 mouseDownPos;
    private bool isDragged;
    private float dragThreshold;
    private bool isEnabled = true;

    /// <summary>The last button that was tapped, and the screen position of the tap.</summary>
    private (GUIButtonBase Button, Vector2 Pixel)? _lastTap;
    private float _secondsSinceTap;

    /// <summary>Null allows every tap.</summary>
    public IInputValidator? Validator { get; set; }

    /// <summary>Raised with the hit object just before a tap is delivered.</summary>
    public Dispatch<SceneObject> OnComponentTapped { get; } = new();
    public Dispatch OnEscapeTapped { get; } = new();
    public Dispatch OnEnterTapped { get; } = new();
    public Dispatch OnF2Tapped { get; } = new();
    public Camera? Camera3D { get; private set; }

    /// <summary>The pointer's position in GUI units.</summary>
    public Vector2 PointerWorldPosition => camera.ScreenToWorld(new(Pointer.Position, 0)).AsVector2();

    private static bool IsPointerOnCanvas => UIRaycaster.FindTopmost(Pointer.Position) != null;

    public void Enable() => isEnabled = true;

    public void Disable() => isEnabled = false;

    public bool IsEnabled() => isEnabled;

    public void SetCamera3D(Camera camera3D) => Camera3D = camera3D;

    public void Update()
    {
        // Frame time is capped, so that a long frame, such as one that opens a page, does not separate the clicks of a double click.
        _secondsSinceTap += Clock.UnscaledDelta;
        if (!isEnabled)
            return;
        if (Keyboard.WentDown(KeyCode.Escape))
            OnEscapeTapped.Raise();
        if (Keyboard.WentDown(KeyCode.Return) || Keyboard.WentDown(KeyCode.KeypadEnter))
            OnEnterTapped.Raise();
        if (Keyboard.WentDown(KeyCode.F2))
            OnF2Tapped.Raise();
        if ((Pointer.WentDown || Pointer.SecondaryWentDown) && !IsPointerOnCanvas)
            Press();
        if (_isPressed)
            Hold();
        else if (Pointer.Wheel != 0 && !IsPointerOnCanvas)
            Scroll(Pointer.Wheel);
    }

    /// <summary>Returns the frontmost object under the pointer, or null.</summary>
    public SceneObject? FindTopHit() => FindTopHit(Pointer.Position);

    public SceneObject? FindTopHit(Vector2 pixel) => FindHits(pixel) is [var first, ..] ? first.SceneObject : null;

    /// <summary>Taps a point of the GUI from the keyboard. Returns false if there is nothing to tap.</summary>
    /// <param name="control">If it is set, only this object is tapped, and only if nothing covers it.</param>
    internal bool TryTap(Vector3 point, SceneObject? control = null)
    {
        if (FindTapTarget(camera.WorldToScreen(point).AsVector2()) is not { } target || (control != null && target != control))
            return false;
        Tap(target, KeyboardPixel);
        return true;
    }

    private void Press()
    {
        EndPress();
        (_isPressed, isDragged, mouseDownPos) = (true, false, Pointer.Position);
        dragThreshold = MathF.Max(1, Screen.Height * DragThresholdFraction);
        _swipeComponents.AddRange(SwipeTargets(FindHits(Pointer.Position)));
        foreach (var target in _swipeComponents)
            target.OnSwipeStart(_swipeComponents.Count > 1);
        _pushedComponent = _hits.Select(TapTargetOf).FirstOrDefault(target => target != null);
        _pushedComponent?.OnPush(camera);
    }

    private void Hold()
    {
        var travel = Vector2.Abs(Pointer.Position - mouseDownPos);
        isDragged |= travel.X > dragThreshold || travel.Y > dragThreshold;
        if (!Pointer.WentUp && !Pointer.SecondaryWentUp)
            return;
        EndPress();
        if (!isDragged && FindTapTarget(Pointer.Position) is { } target)
            Tap(target, Pointer.Position);
    }

    private void EndPress()
    {
        var pushed = _pushedComponent;
        (_isPressed, _pushedComponent) = (false, null);
        if (pushed.Exists())
            pushed.OnPush(camera);
        foreach (var target in _swipeComponents)
        {
            if (target.Exists())
                target.OnSwipeEnd();
        }
        _swipeComponents.Clear();
    }

    private void Tap(SceneObject target, Vector2 pixel)
    {
        var button = target.Get<GUIButtonBase>();
        if (IsMeantForLastButton(button, pixel))
            return;
        if (button != null)
            (_lastTap, _secondsSinceTap) = ((button, pixel), 0);
        OnComponentTapped.Raise(target);
        if (target.Exists())
            target.Get<IInputComponent>()?.OnTap(camera);
    }

    /// <summary>
    /// True for the second click of a double click, or the second press of Enter, if a different control is now at that position, for example
    /// because the first click opened or closed a popup. The same button in another list entry does not count as different, because players
    /// claim several rewards by clicking quickly at one position.
    /// </summary>
    private bool IsMeantForLastButton(GUIButtonBase? button, Vector2 pixel) =>
        _lastTap is var (last, lastPixel)
        && _secondsSinceTap < DoubleClickSeconds
        && Vector2.Distance(pixel, lastPixel) <= dragThreshold
        && button?.HasSameFieldAs(last) != true;

    /// <summary>Returns the object that a tap at this pixel goes to, or null.</summary>
    private SceneObject? FindTapTarget(Vector2 pixel) =>
        FindHits(pixel).Find(hit => TapTargetOf(hit) is { } target && Validator?.ValidateOnTap(target) != false)?.SceneObject;

    /// <summary>
    /// Scrolls the list under the pointer. If there is none, scrolls the list at the center of the window, which is the page's main list.
    /// </summary>
    private void Scroll(float notches) =>
        (FindWheelTarget(Pointer.Position) ?? FindWheelTarget(new Vector2(Screen.Width, Screen.Height) / 2))?.OnWheel(notches);

    private IInputWheelComponent? FindWheelTarget(Vector2 pixel)
    {
        var targets = SwipeTargets(FindHits(pixel)).OfType<IInputWheelComponent>().ToList();
        return targets.Find(target => target.IsVertical) ?? targets.FirstOrDefault();
    }

    /// <summary>Returns the colliders under a pixel, nearest first. The list is reused.</summary>
    private List<BoxCollider2D> FindHits(Vector2 pixel)
    {
        Physics.FindUnder(camera, pixel, _hits, _layerMaskGUI);
        var point = camera.ScreenToWorld(new(pixel, 0)).AsVector2();
        _hits.RemoveAll(hit => !IsReachable(hit.Transform, point));
        return _hits;
    }

    /// <summary>
    /// False if a mask clips the point, if the view's input is disabled (for example while it closes), or if the control cannot be seen yet.
    /// </summary>
    private static bool IsReachable(Transform hit, Vector2 point)
    {
        for (var node = hit; node != null; node = node.Parent)
        {
            if (
                node.SceneObject.Get<IClipMask>()?.Contains(point) == false
                || node.SceneObject.Get<GUIBase>() is { IsInputEnabled: false }
                || node.SceneObject.Get<GUIEntrance>() is { IsInvisible: true }
            )
                return false;
        }
        return true;
    }

    private static IInputComponent? TapTargetOf(BoxCollider2D hit) =>
        hit.SceneObject.Get<IInputComponent>() is { } target && target.UseOnTap() ? target : null;

    private IEnumerable<IInputSwipeComponent> SwipeTargets(List<BoxCollider2D> hits)
    {
        foreach (var hit in hits)
        {
            if (hit.SceneObject.Get<IInputSwipeComponent>() is not { } target)
                continue;
            if (target.UseOnSwipe() && Validator?.ValidateOnSwipe(hit) != false)
                yield return target;
            if (target.SwallowSwipe())
                yield break;
        }
    }
}
