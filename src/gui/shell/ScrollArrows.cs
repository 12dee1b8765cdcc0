using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Arrow buttons for a horizontal list. Each is visible while the list has more entries on its side.</summary>
public sealed class ScrollArrows : BaseDataContainer
{
    private const float WheelNotchesPerTap = 2;

    /// <summary>The arrow disappears this far before the end of the scroll range.</summary>
    private const float EndTolerance = 24;

    public DataModel<ScrollArrowsFields> Arrows = new();
    public GUIScrollListNew List = null!;

    protected override void OnStart()
    {
        Arrows.DataRow.OnScrollLeft.SetOnClick(_ => List.OnWheel(WheelNotchesPerTap));
        Arrows.DataRow.OnScrollRight.SetOnClick(_ => List.OnWheel(-WheelNotchesPerTap));
    }

    protected override void OnLateFrame()
    {
        var position = List.GetScrollablePosition().X;
        Arrows.DataRow.OnScrollLeft.SetVisible(position < List.maxContainerPos - EndTolerance);
        Arrows.DataRow.OnScrollRight.SetVisible(position > List.minContainerPos + EndTolerance);
    }
}

public sealed class ScrollArrowsFields : DataRow
{
    public EventField OnScrollLeft = null!;
    public EventField OnScrollRight = null!;
}
