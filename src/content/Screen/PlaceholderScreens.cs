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

    private ContentBuilder _content = null!;
    private ScreenKit _kit = null!;

    /// <summary>An opaque full-screen cover without text.</summary>
    public Canvas BlankCover { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _content = content;
        _kit = await content.Of<ScreenKit>();
        BlankCover = AddCanvas(Cover("Blind"), order: 30);
        AddLoading();
        AddOverlays();
        AddResult();
        AddNotice();
        AddVideo();
    }

    private void AddLoading()
    {
        var screen = Cover("Loading");
        screen.Rays(ScreenColors.Line.Fade(0.3f), Placement.Center(1700, 1700, 0, 260));
        screen.Icon(ScreenIcon.Agent, Placement.Center(380, 380, 0, 260));
        Add<Board>(
            screen,
            order: 10,
            screen.Headline("", Placement.Center(1000, 160, 0, -60)),
            Lines(screen.Body("", Placement.Center(900, 300, 0, -330), HorizontalAlign.Center))
        );
    }

    private void AddOverlays()
    {
        var waiting = Begin("Waiting");
        waiting.Well(Placement.Center(800, 200));
        Add<Board>(waiting, order: 20, waiting.Value("", Placement.Center(760, 160), HorizontalAlign.Center));

        var run = Begin("Run");
        Add<Board>(run, order: 0, Edged(run, 64, Placement.Top(0, 48, 1100, 100)), Edged(run, 64, Placement.Top(0, 144, 1100, 100)));
    }

    private void AddResult()
    {
        var screen = Cover("Result");
        screen.Rays(ScreenColors.Gold.Fade(0.3f), Placement.Center(2200, 2200, 0, 420));
        var panel = screen.Panel(Placement.Center(1008, 1140));
        var title = panel.Ribbon("", Placement.Top(0, -72, 840, 144));
        var rewards = panel.Well(Placement.Bottom(0, 48, 912, 384));
        Add<Board>(
            screen,
            order: 0,
            title,
            Edged(panel, 210, Placement.Top(0, 108, 900, 280)),
            panel.Headline("", Placement.Top(0, 396, 900, 150)),
            Edged(panel, 54, Placement.Top(0, 564, 900, 96)),
            Lines(Edged(rewards, 54, Placement.Center(840, 336)))
        );
    }

    private void AddNotice()
    {
        var screen = Begin("Notice");
        screen.Plate(ScreenColors.Shadow.Fade(0.5f), Placement.Center(CoverSize, CoverSize));
        var panel = screen.Panel(Placement.Center(1000, 900));
        var text = Lines(panel.Body("", Placement.Top(0, 60, 880, 440), HorizontalAlign.Center));
        var yes = panel.Button(ButtonColor.Gold, "OK", Placement.Bottom(0, 200, 520, 130));
        var no = panel.Button(ButtonColor.Red, "NO", Placement.Bottom(0, 50, 520, 130));
        AddNotice(screen, [text], [yes, no]);
    }

    private void AddVideo()
    {
        var screen = Cover("Video");
        screen.Rays(ScreenColors.Line.Fade(0.3f), Placement.Center(1700, 1700, 0, 460));
        screen.Icon(ScreenIcon.Video, Placement.Center(420, 420, 0, 460));
        var countdown = Edged(screen, 210, Placement.Center(900, 280, 0, 60));
        var text = Lines(screen.Body("", Placement.Center(1060, 340, 0, -290), HorizontalAlign.Center));
        var close = screen.Button(ButtonColor.Red, "Close", Placement.Center(520, 130, 0, -720));
        AddNotice(screen, [countdown, text, close], [close]);
    }

    private void AddNotice(Widget screen, Widget[] texts, Widget[] buttons)
    {
        var notice = Add<Notice>(screen, order: 100, texts);
        notice._canvas = notice.SceneObject.Get<Canvas>()!;
        notice._buttons = [.. buttons.Select(button => button.Object)];
    }

    private Widget Cover(string name)
    {
        var screen = Begin(name);
        screen.Fill(ScreenColors.Ink9, Placement.Center(CoverSize, CoverSize));
        return screen;
    }

    private Widget Begin(string name) => _kit.Begin(name, 1370, 2436);

    private Widget Edged(Widget on, float size, Placement place) =>
        on.Text(_kit.Texts.Outlined with { Size = size }, "", place, HorizontalAlign.Center);

    private static Widget Lines(Widget text)
    {
        var label = text.Object.Get<TextLabel>()!;
        label.Wraps = true;
        label.Vertical = VerticalAlign.Middle;
        return text;
    }

    private T Add<T>(Widget screen, int order, params Widget[] texts)
        where T : Board, new()
    {
        AddCanvas(screen, order);
        var board = screen.Add<T>();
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
