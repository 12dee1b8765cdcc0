namespace Korvat.GUIEngine.Components;

/// <content>Places the entries one after another, from the top left.</content>
public partial class GUIContainer
{
    /// <summary>Keeps rounding from pushing an entry that fits exactly to the next line.</summary>
    private const float FitTolerance = 0.01f;

    public Direction direction;

    /// <summary>The gap between entries and between lines. A line of a grid has it above even if it is the first.</summary>
    public float contentDistance;
    public float StartMargin;

    /// <summary>Horizontal lists only.</summary>
    public float EndMargin;

    /// <summary>Keeps the entries' own anchors in a horizontal list.</summary>
    public bool StrechEntries;

    /// <summary>Centres each line of a grid whose entries are equally wide.</summary>
    public bool CentersLines;

    /// <summary>The column of the next entry of a grid.</summary>
    private int NumberInCurrentRow;

    public float Width { get; private set; }
    public float Height { get; private set; }
    public float ContentDistance => contentDistance;
    private float ContentScale => NeedToScaleContent ? CalculateMaximumScaling() : 1;

    /// <summary>Shifts entries by the room that an entry with this rectangle takes. A backward move shortens the list by as much.</summary>
    public void MoveElements(Rect rect, int indexFrom, MoveDirection moveDirection)
    {
        var room = rect.Size * ContentScale + new Vector2(contentDistance);
        var towardsEnd = direction == Direction.Horizontal ? new Vector2(room.X, 0) : new(0, -room.Y);
        var isBackward = moveDirection == MoveDirection.Backward;
        foreach (var entry in isBackward ? Entries.Skip(indexFrom) : Entries.Take(indexFrom + 1))
            ((RectTransform)entry.Transform).AnchoredPosition += isBackward ? -towardsEnd : towardsEnd;
        if (isBackward)
            (Width, Height) = (Width - towardsEnd.X, Height + towardsEnd.Y);
        OnSizeChanged.Raise();
    }

    private void PlaceAll()
    {
        (Width, Height, NumberInCurrentRow) = (0, 0, 0);
        for (var i = 0; i < Entries.Count; i++)
            Place(i);
    }

    private void Place(int index)
    {
        var entry = (RectTransform)Entries[index].Transform;
        var type = EntryTemplates[_entryTypes[index]].Type;
        if (direction == Direction.Horizontal)
        {
            PlaceInRow(entry, Width + (index == 0 ? StartMargin : contentDistance - EndMargin));
            return;
        }
        if (index == 0)
            Height = StartMargin;
        if (type == ItemCount.Simple)
            PlaceInColumn(entry, Height + (index == 0 ? 0 : contentDistance));
        else
            PlaceInGrid(index, maxColumns: type == ItemCount.Multiple ? int.MaxValue : (int)type);
    }

    /// <summary>The container grows with its entries, so that a row outside a scroll list stays centred.</summary>
    private void PlaceInRow(RectTransform entry, float left)
    {
        var size = entry.Rect.Size * ContentScale;
        if (!StrechEntries)
            Anchor(entry, min: new(0, 0.5f), max: new(0, 0.5f), pivot: new(0, 0.5f));
        entry.AnchoredPosition = new(left, 0);
        Width = left + size.X + EndMargin;
        if (entry.AnchorMax.X - entry.AnchorMin.X < 1)
            RectTransform.SetSize(new(Width, RectTransform.Rect.Height));
    }

    private void PlaceInColumn(RectTransform entry, float top)
    {
        Anchor(entry, min: Vector2.UnitY, max: Vector2.One, pivot: new(0.5f, 1));
        entry.AnchoredPosition = new(0, -top);
        Height = top + entry.Rect.Height * ContentScale;
        NumberInCurrentRow = 0;
    }

    private void PlaceInGrid(int index, int maxColumns)
    {
        var entry = (RectTransform)Entries[index].Transform;
        var size = entry.Rect.Size * ContentScale;
        var cell = size.X + contentDistance;
        var columns = Math.Clamp((int)((RectTransform.Rect.Width + contentDistance + FitTolerance) / cell), 1, maxColumns);
        if (NumberInCurrentRow == 0)
            Height += contentDistance + size.Y;
        Anchor(entry, min: Vector2.UnitY, max: Vector2.UnitY, pivot: new(0, 0.5f));
        entry.AnchoredPosition = new(cell * NumberInCurrentRow, size.Y / 2 - Height);
        Width = MathF.Max(Width, cell * NumberInCurrentRow + size.X);
        if (CentersLines)
            CenterLine(first: index - NumberInCurrentRow, count: NumberInCurrentRow + 1, cell);
        NumberInCurrentRow = NumberInCurrentRow + 1 < columns ? NumberInCurrentRow + 1 : 0;
    }

    private void CenterLine(int first, int count, float cell)
    {
        Width = RectTransform.Rect.Width;
        var left = (Width + contentDistance - count * cell) / 2;
        for (var column = 0; column < count; column++)
        {
            var entry = (RectTransform)Entries[first + column].Transform;
            entry.AnchoredPosition = entry.AnchoredPosition with { X = left + column * cell };
        }
    }

    /// <summary>Changes the anchors and the pivot, and keeps the size.</summary>
    private static void Anchor(RectTransform entry, Vector2 min, Vector2 max, Vector2 pivot)
    {
        var size = entry.Rect.Size;
        (entry.AnchorMin, entry.AnchorMax, entry.Pivot) = (min, max, pivot);
        entry.SetSize(size);
    }
}
