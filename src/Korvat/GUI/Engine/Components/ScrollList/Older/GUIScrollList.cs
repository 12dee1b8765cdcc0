namespace Korvat.GUIEngine.Components;

/// <summary>The older scroll list, which creates and places its entries itself. New screens use <see cref="GUIScrollListNew"/>.</summary>
public sealed partial class GUIScrollList : GUIScrollableComponent
{
    private const float MaxScale = 1.2f;

    /// <summary>A row's type is an index into this list.</summary>
    public List<GUIScrollListContent?> EntryTemplates = [];

    /// <summary>The content object, stretched over the list.</summary>
    public RectTransform container = null!;
    public RectTransform? SliderTransform;
    public SceneObject? SliderRail;
    public float contentDistance;

    /// <summary>Centres a horizontal row that is narrower than the mask area.</summary>
    public bool AlignCenterX;

    /// <summary>Takes the size of the mask area from the list's rectangle.</summary>
    public bool IsStretched;

    /// <summary>Lets an outer list scale this one when it becomes an entry.</summary>
    public bool NeedToScale;

    /// <summary>Scales the entries up on wide windows.</summary>
    public bool NeedToScaleContent;

    private readonly Dictionary<int, int> _instanceCounter = [];
    private float _width;
    private float _height;
    private int _numberInRow;

    /// <summary>The type of the first entry that was ever placed at each position.</summary>
    public Dictionary<int, int> EntryTypes { get; } = [];

    /// <summary>The touch area, which follows the list's rectangle. It is added on first use.</summary>
    public BoxCollider2D BoxCollider => field ??= SceneObject.Get<BoxCollider2D>() ?? SceneObject.Add<BoxCollider2D>();

    private float Scale => NeedToScaleContent ? MathF.Min(MaxScale, Manager.GetWidthAspectScale()) : 1;

    public void SetStrech()
    {
        BoxCollider.FillsRect = true;
        if (IsStretched)
            (maskArea.Width, maskArea.Height) = (RectTransform.Rect.Width, RectTransform.Rect.Height);
    }

    /// <summary>Destroys all entries without touching the model.</summary>
    public void Reset()
    {
        _entries.ForEach(Objects.DestroyNow);
        _entries.Clear();
        _motion.Stop();
        PlaceAll();
    }

    public void RefreshRectTransformScale() => RectTransform.SizeDelta *= Scale;

    public void ScrollToRecordX(int index)
    {
        _motion.ScrollToRecordX(index);
        UpdateMask(rescanForMaskables: true);
    }

    public void ScrollToRecordY(int index) => _motion.ScrollToRecordY(index);

    public void AutoScrollToRecordX(int index)
    {
        _motion.AutoScrollToRecordX(index);
        UpdateMask(rescanForMaskables: true);
    }

    public void ScrollToRecordXFromStart(int index) => _motion.ScrollToRecordXFromStart(index);

    public void SetScrollPositionX(float x) => SetScrollablePosition(GetScrollablePosition() with { X = x });

    public void SetScrollPositionY(float y) => SetScrollablePosition(GetScrollablePosition() with { Y = y });

    public override Vector3 GetScrollablePosition() => new(container.AnchoredPosition, 0);

    public override void SetScrollablePosition(Vector3 position) => container.AnchoredPosition = position.AsVector2();

    public override bool UseOnSwipe() =>
        SwipeAllowed && (IsVertical ? _height - RectTransform.Rect.Height : _width - RectTransform.Rect.Width) > contentDistance;

    public override void Tick(float dt)
    {
        base.Tick(dt);
        UpdateSlider();
    }

    public void UpdateSlider() => _motion.UpdateSlider(SliderTransform, SliderRail, RectTransform.Rect.Size);

    public void OnAppend(int typeIndex)
    {
        SetStrech();
        if (EntryTemplates.ElementAtOrDefault(typeIndex) is not { } template)
            return;
        var number = _instanceCounter.GetValueOrDefault(typeIndex);
        _instanceCounter[typeIndex] = number + 1;
        var entry = CreateInstance(template.SceneObject, container, this, _entries.Count, number);
        if (entry.Get<GUIScrollList>() is { NeedToScale: true } nested)
            nested.RefreshRectTransformScale();
        entry.Transform.LocalScale *= new Vector3(Scale, Scale, 1);
        Place(entry);
        entry.IsActive = true;
        EntryTypes.TryAdd(_entries.Count, typeIndex);
        _entries.Add(entry);
        (pageIndicator as IPageIndicator)?.Append();
        UpdateChildScrollables();
    }

    /// <summary>Destroys an entry and closes the gap. A horizontal list deactivates itself with its last entry.</summary>
    public void OnRemove(int index)
    {
        if (index >= _entries.Count)
            return;
        Objects.DestroyNow(_entries[index]);
        _entries.RemoveAt(index);
        PlaceAll();
        (pageIndicator as IPageIndicator)?.Remove(index);
        UpdateMask(rescanForMaskables: true);
        if (!IsVertical && _entries.Count == 0)
            SceneObject.IsActive = false;
    }

    /// <summary>Shifts entries by the room that an entry with this rectangle takes, and shortens the scroll range by as much.</summary>
    public void MoveElements(Rect rect, int indexFrom, MoveDirection direction)
    {
        var room = rect.Size * Scale + new Vector2(contentDistance);
        var towardsEnd = IsVertical ? new Vector3(0, -room.Y, 0) : new(room.X, 0, 0);
        foreach (var (index, entry) in _entries.Index())
            if (ShouldMove(direction, indexFrom, index))
                entry.Transform.LocalPosition += direction == MoveDirection.Forward ? towardsEnd : -towardsEnd;
        if (IsVertical)
            maxContainerPos = MathF.Max(minContainerPos, maxContainerPos - room.Y);
        else
            minContainerPos = MathF.Min(maxContainerPos, minContainerPos + room.X);
    }

    public static bool ShouldMove(MoveDirection direction, int fromIndex, int actualIndex) =>
        direction == MoveDirection.Backward ? actualIndex >= fromIndex : actualIndex <= fromIndex;

    public void OnClear() => Reset();

    public void OnUpdateMask() => UpdateMask(rescanForMaskables: false);

    protected override void OnAwake()
    {
        base.OnAwake();
        _scrollableTransform = container;
        SetStrech();
        foreach (var template in EntryTemplates)
            template?.SceneObject.IsActive = false;
    }

    private void PlaceAll()
    {
        (_width, _height, _numberInRow) = (0, 0, 0);
        (minContainerPos, maxContainerPos) = (0, 0);
        _entries.ForEach(Place);
    }

    /// <summary>Places an entry after the previous ones, and extends the scroll range.</summary>
    private void Place(SceneObject entry)
    {
        var rect = (RectTransform)entry.Transform;
        var position = IsVertical
            ? NextInGrid(rect.Rect.Size * Scale, entry.Get<GUIScrollListContent>()!.ContentType)
            : NextInRow(rect.Rect.Width * Scale);
        rect.LocalPosition = new(position, rect.LocalPosition.Z);
    }

    private Vector2 NextInRow(float entryWidth)
    {
        var viewport = RectTransform.Rect.Width;
        var right = _width + entryWidth;
        var centred = (maskArea.Width - right) / 2;
        (minContainerPos, maxContainerPos) = AlignCenterX && centred > 0 ? (centred, centred) : (MathF.Min(0, viewport - right), 0);
        _width = right + contentDistance;
        return new(right - viewport / 2 - entryWidth / 2, 0);
    }

    private Vector2 NextInGrid(Vector2 entrySize, GUIScrollListContent.Type contentType)
    {
        var viewport = RectTransform.Rect.Size;
        var cell = entrySize.X + contentDistance;
        var maxColumns = contentType == GUIScrollListContent.Type.multiplePerRow ? int.MaxValue : (int)contentType;
        var lastColumn = Math.Clamp((int)(viewport.X / cell), 1, maxColumns) - 1;
        var column = _numberInRow;
        if (column == 0)
            _height += entrySize.Y + contentDistance;
        _numberInRow = column < lastColumn ? column + 1 : 0;
        (minContainerPos, maxContainerPos) = (0, MathF.Max(0, _height - viewport.Y));
        return new(cell * (column - lastColumn / 2f), viewport.Y / 2 - _height + entrySize.Y / 2);
    }
}
