namespace Korvat.UI;

/// <summary>
/// Turns the pointer into hovering, clicks, drags and wheel steps on the controls of all canvases that have a <see cref="UIRaycaster"/>.
/// If there are several event systems, only one of them acts.
/// </summary>
public sealed class EventSystem : Script
{
    /// <summary>In pixels.</summary>
    private const float DragThreshold = 10;

    private static EventSystem? _current;
    private UIControl? _highlighted;
    private UIControl? _pressed;
    private UIDraggable? _dragged;
    private Vector2 _pressPosition;

    /// <summary>Creates an event system that survives scene loads.</summary>
    public static EventSystem Create()
    {
        var root = new SceneObject(nameof(EventSystem));
        Objects.KeepAcrossScenes(root);
        return root.Add<EventSystem>();
    }

    protected override void OnFrame()
    {
        if (!_current.Exists())
            _current = this;
        if (_current != this)
            return;
        var hit = UIRaycaster.FindTopmost(Pointer.Position)?.SceneObject;
        var control = hit?.GetInParent<UIControl>();
        if (Pointer.WentDown)
        {
            (_pressed, _dragged, _pressPosition) = (control, hit?.GetInParent<UIDraggable>(), Pointer.Position);
            _dragged?.OnBeginDrag();
        }
        if (Pointer.IsDown && _dragged.Exists())
            Drag(_dragged);
        Highlight(control);
        if (Pointer.Wheel != 0)
            hit?.GetInParent<UIScrollView>()?.OnWheel(Pointer.Wheel);
        if (Pointer.WentUp && control == _pressed)
            control?.OnClicked();
    }

    /// <summary>A drag cancels the click on a control inside the dragged one.</summary>
    private void Drag(UIDraggable dragged)
    {
        dragged.OnDrag();
        if (Vector2.Distance(Pointer.Position, _pressPosition) > DragThreshold)
            _pressed = dragged;
    }

    private void Highlight(UIControl? control)
    {
        _highlighted?.SetHighlight(isHovered: false, isPressed: false);
        _highlighted = control;
        control?.SetHighlight(isHovered: true, isPressed: Pointer.IsDown && control == _pressed);
    }
}
