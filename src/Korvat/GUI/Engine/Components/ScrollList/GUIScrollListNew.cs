namespace Korvat.GUIEngine.Components;

/// <summary>
/// The scroll list that screens use. It follows its container's size, drives an optional scroll bar and culls distant entries.
/// </summary>
public class GUIScrollListNew : GUIScrollableComponentNew
{
    /// <summary>How far an entry's graphics may reach beyond its rectangle without being culled too early.</summary>
    private const float CullMargin = 300;

    public HorizontalAlignment AlignmentX = HorizontalAlignment.Center;

    /// <summary>The scroll bar's knob; optional.</summary>
    public RectTransform? SliderTransform;

    /// <summary>The scroll bar's track, shown and hidden with the knob.</summary>
    public SceneObject? SliderRail;

    /// <summary>The size of the viewport when the range was last calculated.</summary>
    private Vector2 _viewportSize;

    /// <summary>The scroll position that the entries were last culled for.</summary>
    private float? _culledAt;

    /// <summary>The collider that receives drags, sized to the viewport. It is added on first use.</summary>
    public BoxCollider2D BoxCollider => field ??= SceneObject.Get<BoxCollider2D>() ?? SceneObject.Add<BoxCollider2D>();

    /// <summary>Brings an entry of a horizontal list to the start of the viewport.</summary>
    public void ScrollToRecordX(int index) => _motion.ScrollToRecordX(index);

    /// <summary>Brings an entry of a vertical list to the top of the viewport; a full-width entry stops half its height below it.</summary>
    public void ScrollToRecordY(int index)
    {
        _motion.ScrollToRecordY(index);

        // A list that was just filled would otherwise draw all its entries once, before its first tick.
        CullEntries();
    }

    /// <summary>Scrolls to an entry and selects it without raising an event.</summary>
    public void AutoScrollToRecordX(int index) => _motion.AutoScrollToRecordX(index);

    /// <summary>Scrolls half the entry's width further than <see cref="ScrollToRecordX"/>.</summary>
    public void ScrollToRecordXFromStart(int index) => _motion.ScrollToRecordXFromStart(index);

    public void SetScrollPositionX(float x) => SetScrollablePosition(GetScrollablePosition() with { X = x });

    public void SetScrollPositionY(float y) => SetScrollablePosition(GetScrollablePosition() with { Y = y });

    public override void SetScrollablePosition(Vector3 position)
    {
        GUIContainer.RectTransform.SizeDelta = Vector2.Zero;
        GUIContainer.RectTransform.AnchoredPosition = position.AsVector2();
        if (_culledAt != null)
            CullEntries();
    }

    /// <summary>A list whose content fits takes no drags, so they go to the targets behind it.</summary>
    public override bool UseOnSwipe() =>
        SwipeAllowed
        && GUIContainer is { } content
        && (IsVertical ? content.Height - RectTransform.Rect.Height : content.Width - RectTransform.Rect.Width) > content.ContentDistance;

    public override void Tick(float dt)
    {
        if (GUIContainer == null || !SceneObject.IsActiveInHierarchy)
            return;
        if (_viewportSize != RectTransform.Rect.Size)
            CalculateRange();
        base.Tick(dt);
        UpdateSlider();
        CullEntries();
    }

    /// <summary>Destroys all entries without touching the model.</summary>
    public void Reset()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        (GUIContainer as GUIContainer)?.Clear();
    }

    public void SetStrech() => BoxCollider.FillsRect = true;

    /// <summary>Calculates the scroll range, and moves a horizontal list to its start.</summary>
    public void CalculateContainerConstraints()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        CalculateRange();
        if (!IsVertical)
            SetScrollPositionX(maxContainerPos);
        UpdateSlider();
    }

    public void UpdateSlider() => _motion.UpdateSlider(SliderTransform, SliderRail, RectTransform.Rect.Size);

    protected override void OnAwake()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        base.OnAwake();
        if (GUIContainer is not { } container)
            return;
        container.OnAppend.AddListener(Append);
        container.OnSizeChanged.AddListener(CalculateContainerConstraints);
        container.OnRemove.AddListener(Remove);
        container.BeforeClear.AddListener(_motion.Stop);
        container.AfterClear.AddListener(AfterClear);
        SetStrech();
        // The container may have been filled while the list was inactive.
        CalculateContainerConstraints();
    }

    private void Append(int typeIndex, SceneObject entry)
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        OnAppend.Raise();
        if (entry.Get<GUIScrollList>() is { NeedToScale: true } nested)
            nested.RefreshRectTransformScale();
        if (GUIContainer.Entries.Count == 1)
            OnSelectionChange.Raise(SelectedEntryIndex = 0);
    }

    private void Remove(int index)
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        OnRemove.Raise(index);
        index = Math.Min(index, GUIContainer.Entries.Count - 1);
        if (index < 0)
            return;
        AutoScrollToRecordX(index);
        OnSelectionChange.Raise(index);
    }

    private void AfterClear()
    {
        using var trace = new MethodTrace(_logMethodEvents, Name);
        CalculateContainerConstraints();
        OnClear.Raise();
    }

    private void CalculateRange()
    {
        _viewportSize = RectTransform.Rect.Size;
        _culledAt = null;
        var spare = _viewportSize.X - GUIContainer.Width;
        if (!IsVertical)
        {
            (minContainerPos, maxContainerPos) = spare > 0 ? (AlignedX(spare), AlignedX(spare)) : (spare, 0);
            return;
        }
        (minContainerPos, maxContainerPos) = (0, MathF.Max(0, GUIContainer.Height - _viewportSize.Y));
        var isNarrow = GUIContainer.Width > 0 && spare > 0;
        if (isNarrow && AlignmentX is HorizontalAlignment.Left or HorizontalAlignment.Right)
            throw new NotImplementedException($"The vertical list {Name} cannot be aligned {AlignmentX}.");
        SetScrollPositionX(isNarrow ? AlignedX(spare) : 0);
    }

    private float AlignedX(float spareWidth) =>
        AlignmentX switch
        {
            HorizontalAlignment.Center => spareWidth / 2,
            HorizontalAlignment.Left => -_viewportSize.X / 2,
            HorizontalAlignment.Right => spareWidth - _viewportSize.X / 2,
            _ => 0,
        };

    /// <summary>Spares the camera from testing every renderer of the entries that are far outside the viewport.</summary>
    private void CullEntries()
    {
        var position = _motion.Position;
        if (MathF.Abs(position - (_culledAt ?? float.MaxValue)) < CullMargin / 2)
            return;
        _culledAt = position;
        var axis = IsVertical ? 1 : 0;
        var viewportCenter = RectTransform.Rect.Center[axis] - GUIContainer.RectTransform.LocalPosition[axis];
        foreach (var entry in GUIContainer.Entries)
        {
            var rect = (RectTransform)entry.Transform;
            var distance = MathF.Abs(rect.LocalPosition[axis] + rect.Rect.Center[axis] - viewportCenter);
            entry.SetCulled(distance > (_viewportSize[axis] + rect.Rect.Size[axis]) / 2 + CullMargin * 1.5f);
        }
    }
}
