using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <summary>
/// Makes a list container scrollable by drag and wheel. It sits on the viewport, together with a <see cref="MaskComponent"/> and a
/// collider; the container is a child that is stretched over the viewport.
/// </summary>
public abstract class GUIScrollableComponentNew : GUIComponent, IUpdatable, IInputWheelComponent, IInputComponent, IScrollHost
{
    public Direction Direction;
    public bool isScrollingEnabled = true;

    [Authored]
    internal SceneObject? _guiContainerObject;

    [Authored]
    internal bool _logMethodEvents;

    private protected readonly ScrollMotion _motion;
    private FrameScheduler? _scheduler;

    protected GUIScrollableComponentNew() => _motion = new(this);

    /// <summary>Null only if the template names no container.</summary>
    public IGUIContainer GUIContainer => (field ??= _guiContainerObject?.Get<IGUIContainer>())!;

    /// <summary>Makes <see cref="ScrollTo"/> move for one second instead of jumping.</summary>
    public bool AnimatedAutoScrollEnable { get; set; }

    /// <summary>
    /// If set, a horizontal list snaps to this marker at its centre. Its entries must be pages that are as wide as the viewport.
    /// </summary>
    public SceneObject? snapScrollingTo { get; set; }

    /// <summary>Snaps per second.</summary>
    public float snappingSpeed { get; set; } = 4;

    /// <summary>The range of the content's coordinate on the scroll axis.</summary>
    public float minContainerPos { get; set; }

    /// <inheritdoc cref="minContainerPos"/>
    public float maxContainerPos { get; set; }
    public int SelectedEntryIndex { get; set; }
    public bool SwipeAllowed { get; set; } = true;

    /// <summary>The entry chosen by the last snap.</summary>
    public SceneObject? AvtiveEntry => _motion.EntryToSnap;
    public bool IsVertical => Direction == Direction.Vertical;
    public Dispatch<int> OnSelectionChange { get; } = new();
    public Dispatch OnAppend { get; } = new();
    public Dispatch<int> OnRemove { get; } = new();
    public Dispatch OnClear { get; } = new();

    List<SceneObject> IScrollHost.Entries => GUIContainer.Entries;

    /// <summary>Only the component on the scroll axis is used, and it is clamped to the range.</summary>
    public void ScrollTo(Vector3 position) => _motion.ScrollTo(position);

    /// <summary>The content's offset from the viewport.</summary>
    public Vector3 GetScrollablePosition() => new(GUIContainer.RectTransform.AnchoredPosition, 0);

    public abstract void SetScrollablePosition(Vector3 position);

    /// <summary>Has no effect: a <see cref="MaskComponent"/> finds new renderers by itself.</summary>
    public void SetRescanForMaskables(bool rescan) { }

    public virtual void Tick(float dt)
    {
        if (isScrollingEnabled && GUIContainer != null)
            _motion.Tick();
    }

    public virtual bool UseOnSwipe() => SwipeAllowed;

    public virtual bool SwallowSwipe() => false;

    public virtual void OnSwipeStart(bool multipleScrollables)
    {
        if (IsInputEnabled && isScrollingEnabled)
            _motion.BeginDrag(multipleScrollables);
    }

    public virtual void OnSwipeEnd() => _motion.EndDrag();

    public void OnWheel(float notches)
    {
        if (IsInputEnabled && isScrollingEnabled)
            _motion.Wheel(notches);
    }

    public virtual bool UseOnTap() => false;

    public virtual void OnTap(Camera camera) { }

    public virtual void OnPush(Camera camera) { }

    float? IScrollHost.GetPageWidth(SceneObject entry) => (entry.Transform.Parent as RectTransform)?.Rect.Width;

    protected override void OnAwake()
    {
        if (GUIContainer == null)
            Log.Error("Scrollable setup error: no GUIContainer object is specified");
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.Schedule(this);
    }

    protected override void OnDestroyed() => _scheduler?.Unschedule(this);
}
