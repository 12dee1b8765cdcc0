namespace Korvat.GUIEngine.Components;

/// <summary>
/// Moves the content of a scrollable along one axis: dragging, gliding, the mouse wheel and animated scrolling. It works in GUI units and
/// unscaled time, so it feels the same in every window size and frame rate, and while the game is paused.
/// </summary>
internal sealed partial class ScrollMotion(IScrollHost host)
{
    /// <summary>Momentum is the distance per step of this length.</summary>
    private const float StepSeconds = 1 / 60f;
    private const float _swipeMaxMomentum = 300;

    /// <summary>The length of a glide at the maximum momentum, in seconds.</summary>
    private const float _maxScrollTime = 2;
    private const float AutoScrollSeconds = 1;

    /// <summary>
    /// Distance in GUI units after which the direction of a drag decides which of several nested lists scrolls. The first pixel of a mouse
    /// movement often points in another direction.
    /// </summary>
    private const float AxisDecisionDistance = 20;
    private const float WheelNotchDistance = 240;

    /// <summary>The time constant of the wheel's easing, in seconds.</summary>
    private const float WheelSmoothing = 0.06f;

    private bool _isAxisUndecided;
    private Vector2 _previousPointer;

    /// <summary>Pointer travel and time since the momentum was last measured.</summary>
    private (float Distance, float Seconds) _sample;
    private float _momentum;
    private float _scrollTime;
    private float _elapsedTime;
    private float _wheelRemaining;
    private (float From, float To, float Seconds)? _autoScroll;

    public bool IsDragging { get; private set; }

    /// <summary>The content's coordinate on the scroll axis.</summary>
    public float Position
    {
        get => host.GetScrollablePosition()[Axis];
        set => host.SetScrollablePosition(host.GetScrollablePosition().WithElement(Axis, value));
    }

    private int Axis => host.IsVertical ? 1 : 0;

    /// <summary>Pointer position in the list's own units, which differ from world units if the list is scaled.</summary>
    private Vector2 Pointer => host.Manager.GetInputMgr().PointerWorldPosition / host.Transform.WorldScale.AsVector2();

    /// <param name="multipleScrollables">Makes the direction of the first movement decide whether this list keeps the drag.</param>
    public void BeginDrag(bool multipleScrollables)
    {
        Stop();
        IsDragging = true;
        _isAxisUndecided = multipleScrollables;
        _previousPointer = Pointer;
        _swipeStart = (Position, Clock.RealTime);
    }

    public void EndDrag()
    {
        if (IsDragging)
        {
            // At low frame rates, the frame of the release can contain most of a flick.
            if (Pointer != _previousPointer)
                Position = Clamp(Position + Drag(Clock.UnscaledDelta));
            _momentum = Math.Clamp(_momentum, -_swipeMaxMomentum, _swipeMaxMomentum);
            _scrollTime = MathF.Abs(_momentum) / _swipeMaxMomentum * _maxScrollTime;
        }
        IsDragging = false;
        if (Snaps)
            SnapAfterSwipe();
    }

    /// <summary>Ends every kind of movement.</summary>
    public void Stop()
    {
        IsDragging = false;
        _sample = default;
        _momentum = _scrollTime = _elapsedTime = _wheelRemaining = 0;
        _autoScroll = null;
        _snap = null;
    }

    /// <summary>A snapping list turns one page per event; any other eases by a distance per notch.</summary>
    public void Wheel(float notches)
    {
        var remaining = _wheelRemaining + notches * (host.IsVertical ? -WheelNotchDistance : WheelNotchDistance);
        Stop();
        if (Snaps)
            SnapTo(host.SelectedEntryIndex - MathF.Sign(notches));
        else
            _wheelRemaining = remaining;
    }

    public void ScrollTo(Vector3 position)
    {
        var wasDragging = IsDragging;
        Stop();
        IsDragging = wasDragging;
        if (host.AnimatedAutoScrollEnable)
            _autoScroll = (Position, position[Axis], 0);
        else
            Position = Clamp(position[Axis]);
    }

    /// <summary>Advances by one frame and returns whether the content has moved.</summary>
    public bool Tick()
    {
        var dt = Clock.UnscaledDelta;
        var before = Position;
        var after =
            _snap != null ? AdvanceSnap(dt)
            : IsDragging ? Clamp(before + Drag(dt))
            : _autoScroll != null ? Clamp(AdvanceAutoScroll(dt))
            : Clamp(before + Glide(dt) + EaseWheel(dt));
        if (after != before)
            Position = after;
        AnnounceArrival();
        return after != before;
    }

    /// <summary>Places a scroll bar's knob within a viewport of this size, and hides the bar while there is nothing to scroll.</summary>
    public void UpdateSlider(RectTransform? knob, SceneObject? rail, Vector2 viewport)
    {
        if (knob == null)
            return;
        var canScroll = host.minContainerPos != host.maxContainerPos;
        knob.SceneObject.IsActive = canScroll;
        rail?.IsActive = canScroll;
        if (!canScroll)
            return;
        var travel = viewport[Axis] - knob.Rect.Size[Axis];
        var offset = host.IsVertical ? 0.5f - Position / host.maxContainerPos : Position / host.minContainerPos - 0.5f;
        knob.LocalPosition = knob.LocalPosition.WithElement(Axis, travel * offset);
    }

    private float Clamp(float position) => MathF.Min(MathF.Max(position, host.minContainerPos), host.maxContainerPos);

    private float Drag(float dt)
    {
        var pointer = Pointer;
        var move = pointer - _previousPointer;
        _autoScroll = null;
        if (_isAxisUndecided)
        {
            if (move.Length() < AxisDecisionDistance)
                return 0;
            _isAxisUndecided = false;
            IsDragging = MathF.Abs(move[Axis]) >= MathF.Abs(move[1 - Axis]);
            if (!IsDragging)
                return 0;
        }
        _previousPointer = pointer;
        // At high frame rates a single frame often sees no mouse movement, so the momentum is measured over about one step.
        _sample = (_sample.Distance + move[Axis], _sample.Seconds + dt);
        if (_sample.Seconds >= 0.75f * StepSeconds)
            (_momentum, _sample) = (_sample.Distance * StepSeconds / _sample.Seconds, default);
        return move[Axis];
    }

    private float Glide(float dt)
    {
        if (_elapsedTime >= _scrollTime)
            return 0;
        var strength = 1 - MathF.Sqrt(_elapsedTime / _scrollTime);
        _elapsedTime += dt;
        return strength * _momentum * dt / StepSeconds;
    }

    private float EaseWheel(float dt)
    {
        var step = MathF.Abs(_wheelRemaining) < 1 ? _wheelRemaining : _wheelRemaining * (1 - MathF.Exp(-dt / WheelSmoothing));
        _wheelRemaining -= step;
        return step;
    }

    private float AdvanceAutoScroll(float dt)
    {
        var (from, to, seconds) = _autoScroll!.Value;
        _autoScroll = (from, to, seconds + dt);
        return Geometry.Lerp(from, to, Geometry.SmoothStep((seconds + dt) / AutoScrollSeconds));
    }
}
