/*
 * Assembles the loading, waiting, run, result and notice screens and an opaque cover from the
 * kit's pieces. AddTo stores the builder and the kit before it calls the other methods, because
 * Begin and Add read those fields. Each screen starts with Begin, or with Cover if it needs an
 * opaque background, and ends with Add, which attaches the canvas and a board holding the labels.
 * Add also registers the screen under "plain/" and its name, so these names must stay distinct.
 */
using System.Numerics;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI.Plain;

namespace Talvo.Content.Screen;

/// <summary>Placeholder screens for the parts of the game that have no real GUI yet.</summary>
internal sealed class PlainScreens : IContent
{
    /// <summary>Larger than any window, in GUI units.</summary>
    private const float Everything = 6000;

    private ContentBuilder _content = null!;
    private ScreenKit _kit = null!;

    /// <summary>An opaque full-screen cover without text.</summary>
    public Canvas Blind { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _content = content;
        _kit = await content.Of<ScreenKit>();
        // Only a canvas is attached here: the cover has no board and is not registered as a
        // resource, so the property is the way to reach it.
        Blind = AddCanvas(Cover("Blind"), order: 30);
        AddLoading();
        AddOverlays();
        AddResult();
        AddNotice();
    }

    private void AddLoading()
    {
        var screen = Cover("Loading");
        screen.Rays(ScreenColors.Line.Fade(0.3f), Place.Center(1700, 1700, 0, 260));
        screen.Icon(ScreenIcon.Agent, Place.Center(380, 380, 0, 260));
        Add<Board>(
            screen,
            order: 10,
            screen.Headline("", Place.Center(1000, 160, 0, -60)),
            Lines(screen.Body("", Place.Center(900, 300, 0, -330), HorizontalAlign.Center))
        );
    }

    private void AddOverlays()
    {
        var waiting = Begin("Waiting");
        waiting.Well(Place.Center(800, 200));
        Add<Board>(waiting, order: 20, waiting.Value("", Place.Center(760, 160), HorizontalAlign.Center));

        var run = Begin("Run");
        // The two lines become labels 0 and 1, in the order of the arguments.
        Add<Board>(run, order: 0, Edged(run, 64, Place.Top(0, 48, 1100, 100)), Edged(run, 64, Place.Top(0, 144, 1100, 100)));
    }

    private void AddResult()
    {
        var screen = Cover("Result");
        screen.Rays(ScreenColors.Gold.Fade(0.3f), Place.Center(2200, 2200, 0, 420));
        var panel = screen.Panel(Place.Center(1008, 1140));
        var title = panel.Ribbon("", Place.Top(0, -72, 840, 144));
        var rewards = panel.Well(Place.Bottom(0, 48, 912, 384));
        // Label indexes follow this order: ribbon, large text, headline, small text, rewards.
        // Inserting a text in the middle shifts the indexes of those after it.
        Add<Board>(
            screen,
            order: 0,
            title,
            Edged(panel, 210, Place.Top(0, 108, 900, 280)),
            panel.Headline("", Place.Top(0, 396, 900, 150)),
            Edged(panel, 54, Place.Top(0, 564, 900, 96)),
            Lines(Edged(rewards, 54, Place.Center(840, 336)))
        );
    }

    private void AddNotice()
    {
        var screen = Begin("Notice");
        // Begin is used instead of Cover, so a faded plate lies behind the panel and not the
        // opaque fill.
        screen.Plate(ScreenColors.Shadow.Fade(0.5f), Place.Center(Everything, Everything));
        var panel = screen.Panel(Place.Center(1000, 900));
        var text = Lines(panel.Body("", Place.Top(0, 60, 880, 440), HorizontalAlign.Center));
        var yes = panel.Button(ButtonColor.Gold, "OK", Place.Bottom(0, 200, 520, 130));
        // The lower button spans 50 to 180 units above the panel's bottom and the upper one 200 to
        // 330. The text ends at 400, which leaves 70 units free above the buttons.
        var no = panel.Button(ButtonColor.Red, "NO", Place.Bottom(0, 50, 520, 130));
        var notice = Add<Notice>(screen, order: 100, text);
        // This must follow Add, which attaches the canvas that is looked up here.
        notice._canvas = notice.SceneObject.Get<Canvas>()!;
        // The order matters to whoever reads the array: index 0 is "OK" and index 1 is "NO".
        notice._buttons = [yes.Object, no.Object];
    }

    private Piece Cover(string name)
    {
        var screen = Begin(name);
        screen.Fill(ScreenColors.Ink9, Place.Center(Everything, Everything));
        return screen;
    }

    private Piece Begin(string name) => _kit.Begin(name, 1370, 2436);

    private Piece Edged(Piece on, float size, Place place) =>
        on.Text(_kit.Texts.Edged with { Size = size }, "", place, HorizontalAlign.Center);

    private static Piece Lines(Piece text)
    {
        // Looks on the widget's own object, so it suits a plain text but not a ribbon, whose label
        // sits on a child.
        var label = text.Object.Get<TextLabel>()!;
        label.Wraps = true;
        label.Vertical = VerticalAlign.Middle;
        return text;
    }

    private T Add<T>(Piece screen, int order, params Piece[] texts)
        where T : Board, new()
    {
        AddCanvas(screen, order);
        var board = screen.Add<T>();
        // Unlike Lines, this searches below the object, which is how the label inside a ribbon is
        // found.
        board._labels = [.. texts.Select(text => text.Object.GetBelow<TextLabel>()!)];
        _content.Resources.Add($"plain/{screen.Object.Name}", screen.Object);
        return board;
    }

    private static Canvas AddCanvas(Piece screen, int order)
    {
        var canvas = screen.Add<Canvas>();
        canvas.ReferenceSize = new Vector2(1125, 2436);
        canvas.Order = order;
        return canvas;
    }
}
