namespace Korvat.UI;

/// <summary>Scrolls its content vertically by drag, wheel or scroll bar. A <see cref="UIMask"/> above the content clips it.</summary>
public sealed class UIScrollView : UIDraggable
{
    /// <summary>In canvas units.</summary>
    private const float WheelStep = 72;

    private float _lastPointerY;

    /// <summary>The scrolled content. Its anchors and pivot must be at the top of its parent, the viewport.</summary>
    public RectTransform Content { get; set; } = null!;

    /// <summary>Must be set before the view starts.</summary>
    public UIScrollbar? Scrollbar { get; set; }

    /// <summary>From 0 at the top to 1 at the bottom. A view at its bottom stays there when the content grows.</summary>
    public float NormalizedPosition
    {
        get;
        set => field = Math.Clamp(value, 0, 1);
    }

    private float ViewportHeight => ((RectTransform)Content.Parent!).Rect.Height;
    private float Range => MathF.Max(0, Content.Rect.Height - ViewportHeight);

    internal void OnWheel(float notches) => ScrollDown(-notches * WheelStep);

    internal override void OnBeginDrag() => _lastPointerY = LocalPointer.Y;

    internal override void OnDrag()
    {
        ScrollDown(LocalPointer.Y - _lastPointerY);
        _lastPointerY = LocalPointer.Y;
    }

    protected override void OnStart() => Scrollbar?.OnValueChanged.AddListener(value => NormalizedPosition = value);

    protected override void OnLateFrame()
    {
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = NormalizedPosition * Range };
        if (Scrollbar != null)
            (Scrollbar.Size, Scrollbar.Value) = (Range > 0 ? ViewportHeight / Content.Rect.Height : 1, NormalizedPosition);
    }

    private void ScrollDown(float distance)
    {
        if (Range > 0)
            NormalizedPosition += distance / Range;
    }
}
