/*
 * Turns swipes, wheel notches and scroll requests into movement of one transform, and leaves the
 * arithmetic to ScrollMotion, which reads the settings and range back through IScrollHost. The
 * scheduler calls Tick once the object is awake; the motion then writes the new position through
 * SetScrollablePosition, and nested scrollables refresh their masks if it changed. Nothing moves
 * in Tick until a subclass has set the transform.
 */
namespace Korvat.GUIEngine.Components;

/// <summary>
/// Base class of the older scrollables, which are their own clip mask and have no container. A subclass sets
/// <see cref="_scrollableTransform"/> and the range. The settings work like those of <see cref="GUIScrollableComponentNew"/>.
/// </summary>
public abstract class GUIScrollableComponent : GUIMask, IUpdatable, IInputWheelComponent, IScrollableComponent, IInputComponent, IScrollHost
{
    public ScrollDirection type;
    public bool isScrollingEnabled = true;

    /// <summary>An optional component that implements <see cref="IPageIndicator"/>.</summary>
    public Component? pageIndicator;

    protected readonly List<SceneObject> _entries = [];

    /// <summary>The object that moves.</summary>
    protected Transform? _scrollableTransform;
    private protected readonly ScrollMotion _motion;
    private List<IScrollableComponent> childScrollables = [];
    private bool _rescanForMaskables;
    private FrameScheduler? _scheduler;

    /// <summary>
    /// ScrollMotion only stores its host here, so it reads nothing from a subclass that is still
    /// being constructed.
    /// </summary>
    protected GUIScrollableComponent() => _motion = new(this);

    public enum ScrollDirection
    {
        Vertical,
        Horizontal,
    }

    public bool AnimatedAutoScrollEnable { get; set; }
    public SceneObject? snapScrollingTo { get; set; }
    public float snappingSpeed { get; set; } = 4;
    /// <summary>
    /// Positions are clamped to this range. A row 1000 wide in a viewport of 600 runs from -400 to
    /// 0, while a column of the same sizes runs from 0 to 400. Equal bounds pin the content.
    /// </summary>
    public float minContainerPos { get; set; }
    public float maxContainerPos { get; set; }
    /// <summary>
    /// Setting this does not scroll. The motion writes it when a snap starts, counts wheel pages
    /// from it, and raises OnSelectionChange only on arrival.
    /// </summary>
    public int SelectedEntryIndex { get; set; }
    public bool SwipeAllowed { get; set; } = true;
    public SceneObject? AvtiveEntry => _motion.EntryToSnap;
    public bool IsVertical => type == ScrollDirection.Vertical;
    public List<SceneObject> Entries => _entries;
    public Dispatch<int> OnSelectionChange { get; } = new();

    /// <summary>True while the content is being dragged.</summary>
    protected bool IsScrolling => _motion.IsDragging;

    public void ScrollTo(Vector3 position) => _motion.ScrollTo(position);

    public virtual Vector3 GetScrollablePosition() => _scrollableTransform!.LocalPosition;

    public abstract void SetScrollablePosition(Vector3 position);

    /// <summary>Sets whether nested scrollables collect their renderers again on every move.</summary>
    public void SetRescanForMaskables(bool rescan) => _rescanForMaskables = rescan;

    public void UpdateChildScrollables() =>
        childScrollables = AllInChildren<IScrollableComponent>(SceneObject).FindAll(child => !ReferenceEquals(child, this));

    public virtual void Tick(float dt)
    {
        // The motion's Tick comes last because it advances the movement. While scrolling is
        // disabled, a glide is therefore suspended, not ended, and resumes afterwards.
        if (!isScrollingEnabled || _scrollableTransform == null || !_motion.Tick())
            return;
        // The list is a snapshot, so children destroyed since the last UpdateChildScrollables are
        // still in it.
        childScrollables.RemoveAll(static child => !child.Exists());
        foreach (var child in childScrollables)
            child.UpdateMask(_rescanForMaskables);
    }

    public virtual bool UseOnSwipe() => SwipeAllowed;

    public virtual bool SwallowSwipe() => false;

    public virtual void OnSwipeStart(bool multipleScrollables)
    {
        // Only the start is checked, so a drag begun before scrolling was disabled can still end.
        if (isScrollingEnabled)
            _motion.BeginDrag(multipleScrollables);
    }

    public virtual void OnSwipeEnd() => _motion.EndDrag();

    public void OnWheel(float notches) => _motion.Wheel(notches);

    public virtual bool UseOnTap() => false;

    public virtual void OnTap(Camera camera) { }

    public virtual void OnPush(Camera camera) { }

    /// <summary>
    /// A snap goes to minus index times this width, so entry 2 at width 500 rests at -1000. Null
    /// makes the snap log an error and leave the content in place.
    /// </summary>
    float? IScrollHost.GetPageWidth(SceneObject entry) => entry.GetInParent<GUIScrollListContent>()?.RectTransform.Rect.Width;

    protected override void OnAwake()
    {
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _scheduler?.Schedule(this);
    }

    protected override void OnStart()
    {
        UpdateChildScrollables();
        UpdateMask(rescanForMaskables: true);
    }

    protected override void OnDestroyed() => _scheduler?.Unschedule(this);
}
