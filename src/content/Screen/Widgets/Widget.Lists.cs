using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;

namespace Talvo.Content.Screen;

/// <content>Lists with one entry for each row of a model. Add the entry templates with <see cref="ListWidget{TRow}.Entry"/>.</content>
internal sealed partial class Widget
{
    /// <summary>Room for the outlines, glows and badges that reach beyond a list's entries.</summary>
    private const float ListBleed = 24;

    /// <summary>A list or grid that scrolls up and down.</summary>
    /// <param name="endSpace">Empty space after the last entry.</param>
    /// <param name="isZoomed">True to scale the entries up when the list widens; false to change only their width.</param>
    public ListWidget<TRow> VerticalList<TRow>(
        ModelBinding<TRow> model,
        Placement place,
        float gap = Places.Gap,
        float endSpace = ListBleed,
        bool isZoomed = false
    )
    {
        var clip = (isZoomed ? Zoomed(place) : Group(place)).Clip(Placement.Inset(-ListBleed, 0));
        var window = clip.Group(Placement.Stretch with { Position = new(0, endSpace / 2), Size = new(-2 * ListBleed, -endSpace) });
        var list = window.ScrollList(model, Direction.Vertical, gap);
        list.Container.StartMargin = ListBleed / 2;
        list.Scroll.SliderTransform = window.Fill(ScreenColors.Line.Fade(0.6f), Placement.Right(-18, 0, 8, 144)).Named("Knob").Rect;
        return list;
    }

    /// <summary>A vertical list that fills a page from a height down, and runs on under the tab bar.</summary>
    public ListWidget<TRow> PageList<TRow>(ModelBinding<TRow> model, float top = 891, float gap = Places.Gap) =>
        VerticalList(
            model,
            Places.PageRows(top + ListBleed / 2, bottom: -Height / 2),
            gap,
            endSpace: Places.TabBarHeight + 120,
            isZoomed: true
        );

    /// <summary>A row that scrolls sideways, and is centred while it fits.</summary>
    public ListWidget<TRow> HorizontalList<TRow>(ModelBinding<TRow> model, Placement place, float gap = Places.Gap) =>
        Frame(place)
            .Clip(Placement.Inset(-ListBleed / 2, -2 * ListBleed))
            .Group(Placement.Inset(ListBleed / 2, 2 * ListBleed))
            .ScrollList(model, Direction.Horizontal, gap);

    /// <summary>Buttons at the rectangle's sides that appear when a horizontal list has more entries than fit.</summary>
    public void ScrollArrows(GUIScrollListNew list, Placement place)
    {
        const float size = 100;
        // The arrows are moved forward twice, because a hosted card can have parts in front of its own slots.
        var arrows = Group(place).Named("ScrollArrows").InFrontOfSlots().InFrontOfSlots();
        arrows.Add<ScrollArrows>().List = list;
        var fields = Bindings.Model((ScrollArrows component) => component.Arrows).Row;
        var left = arrows.RoundButton(ButtonColor.Blue, ScreenIcon.Next, fields.OnScrollLeft, Placement.Left(0, 0, size, size)).Hidden();
        left.Get<GUISkinnedButton>().Content.LocalScale = new(-1, 1, 1);
        arrows.RoundButton(ButtonColor.Blue, ScreenIcon.Next, fields.OnScrollRight, Placement.Right(0, 0, size, size)).Hidden();
    }

    /// <summary>Pages that snap sideways, above a row of dots 26 high. Make the entries as large as the rectangle.</summary>
    public ListWidget<TRow> Pager<TRow>(ModelBinding<TRow> model, Placement place)
    {
        const float dotSize = 26;
        var window = Fixed(place).Clip(Placement.Stretch).Group(Placement.Stretch);
        var list = window.ScrollList(model, Direction.Horizontal, gap: 0);
        list.Scroll.snapScrollingTo = window.Object;
        var dots = window.Group(Placement.Bottom(0, 0, window.Width, dotSize)).Named("PageDots");
        var dot = dots.Sprite(ScreenSprite.Dot, Placement.Center(0, 0, dotSize, dotSize)).Hidden();
        dot.Sprite(ScreenSprite.BrightDot, dot.Area).Hidden();
        var indicator = dots.Add<GUIPageIndicator>();
        (indicator.DotTemplate, indicator.Spacing) = (dot.Rect, 18);
        return list;
    }

    /// <summary>A vertical list or grid that neither scrolls nor clips.</summary>
    public ListWidget<TRow> FixedList<TRow>(ModelBinding<TRow> model, Placement place)
    {
        var content = Zoomed(place).Named(model.Name);
        return new(content, model.Row, content.AddContainer(model.Name, Direction.Vertical, Places.Gap), scroll: null);
    }

    private GUIContainer AddContainer(string modelName, Direction direction, float gap)
    {
        var container = Add<GUIContainer>();
        container.SetDataModelName(modelName);
        (container.direction, container.contentDistance) = (direction, gap);
        return container;
    }

    private Widget Clip(Placement place)
    {
        var clip = Group(place).Named("Clip");
        clip.Add<MaskComponent>();
        return clip;
    }

    private ListWidget<TRow> ScrollList<TRow>(ModelBinding<TRow> model, Direction direction, float gap)
    {
        var content = Group(Placement.Stretch).Named("Content");
        var container = content.AddContainer(model.Name, direction, gap);
        var scroll = Named(model.Name).Add<GUIScrollListNew>();
        (scroll.Direction, scroll._guiContainerObject) = (direction, content.Object);
        return new(content, model.Row, container, scroll);
    }
}
