using System.Numerics;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI.Plain;

namespace Talvo.Content.Screen;

/// <summary>The boards that speak where the game has no screen yet.</summary>
internal sealed class PlainScreens : IContent
{
    /// <summary>More than any window shows.</summary>
    private const float Everything = 6000;

    private ContentBuilder _content = null!;
    private ScreenKit _kit = null!;

    /// <summary>Hides the window. It has no text.</summary>
    public Canvas Blind { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _content = content;
        _kit = await content.Of<ScreenKit>();
        AddCovers();
        AddOverlays();
        AddNotice();
    }

    private void AddCovers()
    {
        Blind = AddCanvas(Cover("Blind"), order: 30);
        var splash = Cover("Splash");
        Add<Board>(splash, splash.Headline("", Place.Center(900, 240)), order: 10);
        var loading = Cover("Loading");
        Add<Board>(loading, Lines(loading.Value("", Place.Center(1000, 400, 0, -300), HorizontalAlign.Center)), order: 10);
    }

    private void AddOverlays()
    {
        var waiting = Begin("Waiting");
        waiting.Well(Place.Center(800, 200));
        Add<Board>(waiting, waiting.Value("", Place.Center(760, 160), HorizontalAlign.Center), order: 20);

        var run = Begin("Run");
        Add<Board>(run, Lines(run.Text(_kit.Texts.Edged, "", Place.Top(0, 60, 1100, 160), HorizontalAlign.Center)), order: 0);

        var result = Begin("Result");
        var panel = result.Panel(Place.Center(1000, 1000));
        Add<Board>(result, Lines(panel.Value("", Place.Center(880, 880), HorizontalAlign.Center)), order: 0);
    }

    private void AddNotice()
    {
        var screen = Begin("Notice");
        screen.Plate(ScreenColors.Shadow.Fade(0.5f), Place.Center(Everything, Everything));
        var panel = screen.Panel(Place.Center(1000, 900));
        var text = Lines(panel.Body("", Place.Top(0, 60, 880, 440), HorizontalAlign.Center));
        var yes = panel.Button(ButtonColor.Gold, "OK", Place.Bottom(0, 200, 520, 130));
        var no = panel.Button(ButtonColor.Red, "NO", Place.Bottom(0, 50, 520, 130));
        var notice = Add<Notice>(screen, text, order: 100);
        notice._canvas = notice.SceneObject.Get<Canvas>()!;
        notice._buttons = [yes.Object, no.Object];
    }

    private Piece Cover(string name)
    {
        var screen = Begin(name);
        screen.Fill(ScreenColors.Ink9, Place.Center(Everything, Everything));
        return screen;
    }

    private Piece Begin(string name) => _kit.Begin(name, 1370, 2436);

    private static Piece Lines(Piece text)
    {
        var label = text.Object.Get<TextLabel>()!;
        label.Wraps = true;
        label.Vertical = VerticalAlign.Middle;
        return text;
    }

    private T Add<T>(Piece screen, Piece text, int order)
        where T : Board, new()
    {
        AddCanvas(screen, order);
        var board = screen.Add<T>();
        board._text = text.Object.Get<TextLabel>()!;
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
