/*
 * Assembles an opaque blank cover and a result screen from the kit's widgets. AddTo first stores
 * the builder and the kit in fields that the helpers read, so nothing can be built before it has
 * run. A screen starts with Cover, receives its widgets, and is finished by Add, which attaches
 * the canvas and board and registers the object as a resource. The blank cover skips Add and is
 * reached through its property instead.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI.Plain;

namespace Talvo.Content.Screen;

/// <summary>Placeholder screens for the parts of the game that have no real GUI yet.</summary>
internal sealed class PlaceholderScreens : IContentProvider
{
    /// <summary>Larger than any window, in GUI units.</summary>
    private const float CoverSize = 6000;

    private static readonly LabelText Empty = LabelText.Literal("");

    private ContentBuilder _content = null!;
    private ScreenKit _kit = null!;

    /// <summary>An opaque full-screen cover without text.</summary>
    public Canvas BlankCover { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _content = content;
        _kit = await content.Of<ScreenKit>();
        BlankCover = AddCanvas(Cover("Blind"), order: 30);
        AddResult();
    }

    private void AddResult()
    {
        var screen = Cover("Result");
        screen.Rays(ScreenColors.Gold.Fade(0.3f), Placement.Center(0, 420, 2200, 2200));
        var panel = screen.Panel(Placement.Center(0, 0, 1008, 1140));
        // The offset of -72 is half the ribbon's height, so the ribbon is centred on the panel's
        // upper edge.
        var title = panel.Ribbon(Empty, Placement.Top(0, -72, 840, 144));
        var rewards = panel.Well(Placement.Bottom(0, 48, 912, 384));
        // The argument order sets each label's index on the board: the ribbon is 0 and the wrapped
        // rewards text is 4.
        Add<Board>(
            screen,
            order: 0,
            title,
            Outlined(panel, 210, Placement.Top(0, 108, 900, 280)),
            panel.Headline(Empty, Placement.Top(0, 396, 900, 150)),
            Outlined(panel, 54, Placement.Top(0, 564, 900, 96)),
            Outlined(rewards, 54, Placement.Center(0, 0, 840, 336)).Wrapped()
        );
    }

    private Widget Cover(string name)
    {
        var screen = Begin(name);
        // The fill is the first child, so that widgets added later lie over it.
        screen.Fill(ScreenColors.Ink9, Placement.Center(0, 0, CoverSize, CoverSize));
        return screen;
    }

    private Widget Begin(string name) => _kit.Begin(name, 1370, 2436);

    private static Widget Outlined(Widget parent, float size, Placement place) => parent.Outlined(Empty, place).Sized(size);

    private T Add<T>(Widget screen, int order, params Widget[] texts)
        where T : Board, new()
    {
        AddCanvas(screen, order);
        var board = screen.Add<T>();
        // Searches below each widget, so a composite such as the ribbon can be passed as well as a
        // plain text.
        board._labels = [.. texts.Select(text => text.Object.GetInChildren<TextLabel>()!)];
        _content.Resources.Add($"plain/{screen.Object.Name}", screen.Object);
        return board;
    }

    private static Canvas AddCanvas(Widget screen, int order)
    {
        var canvas = screen.Add<Canvas>();
        canvas.ReferenceSize = new Vector2(1125, 2436);
        canvas.Order = order;
        return canvas;
    }
}
