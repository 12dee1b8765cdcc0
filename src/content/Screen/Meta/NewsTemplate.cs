/*
 * Builds the news screen: a paper page with a masthead, an article, a note for when there is no
 * news, and a bottom row of buttons around a counter. AddTo first collects the image references,
 * then Build lays out the widgets and binds them to the fields of GUINews. The article becomes an
 * HtmlView that View keeps, with its heading, photo and body already assigned.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.GUI;
using Talvo.Rendering;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta;

internal sealed class NewsTemplate : ViewTemplate<GUINews>
{
    private const float TextWidth = 936;

    /// <summary>
    /// Filled by AddTo and read by Article, so it has to be set before Build runs; otherwise the
    /// HtmlView would get the empty array.
    /// </summary>
    private AssetData[] _images = [];

    public override Task AddTo(ContentBuilder content)
    {
        string[] names =
        [
            PuzzleAndNewsImages.PigeonPost,
            .. EnvironmentDefinition.All.Select(environment => environment.PosterName(mood: 0)),
        ];
        // The default image comes first, then one poster per environment at mood 0, so three
        // environments give four references.
        _images = [.. names.Select(name => content.Reference(name))];
        return base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var page = Page();
        var paper = page.Sprite(ScreenSprite.Paper, Places.PageRows(top: 1026, bottom: -732));
        Masthead(paper);
        View._webView = Article(paper.Group(Top(0, 276, TextWidth, 1446)));
        NoNews(paper.Group(Center(0, -60, TextWidth, 720)).ShownBy(fields.NoNews).Hidden());

        page.SquareButton(ScreenIcon.Back, fields.OnPreviousClick, Left(0, -836, 130, 130));
        var counter = page.Well(Center(0, -836, 264, 100)).ShownBy(fields.NewsCounter);
        counter.Title(fields.NewsCounter, counter.Area);
        // Next and Ok share this rectangle. Ok starts hidden, so whatever shows it must also hide
        // Next, or the two overlap.
        var forward = Right(0, -836, 360, 130);
        page.Button(ButtonColor.Gold, "Button_Next", fields.OnNextClick, forward);
        page.Button(ButtonColor.Gold, "Button_Ok", fields.OnClose, forward).Hidden();
    }

    private static void Masthead(Widget paper)
    {
        paper.Image(ScreenIllustration.Seal, TopLeft(54, 36, 168, 168));
        paper.Value("News_Masthead", TopLeft(246, 36, 732, 114)).Sized(90).UpperCase().Tinted(ScreenColors.Ink8);
        paper.Value("News_Motto", TopLeft(250, 150, 728, 54)).Sized(38).Tinted(ScreenColors.StampRed);
        paper.Fill(ScreenColors.Ink8, Top(0, 228, TextWidth, 10));
        paper.Fill(ScreenColors.Ink8, Top(0, 246, TextWidth, 4));
    }

    private HtmlView Article(Widget article)
    {
        var view = article.Entering(0.4f, offset: new(36, 0)).Hidden().Add<HtmlView>();
        view.Images = _images;
        view.Heading = article
            .Value(LabelText.Literal(""), Top(0, 0, TextWidth, 108), HorizontalAlign.Center)
            .Sized(78)
            .WithoutMarkup()
            .Tinted(ScreenColors.Ink8)
            .Get<TextLabel>();

        // The photo spans 156 to 786 from the top, and the body starts at 1446 - 594 = 852, which
        // leaves 66 units for the tilted corners.
        var photo = article.Photo(ScreenIllustration.Seal, Top(0, 156, 840, 630), tilt: 1.5f);
        // Relies on the order of the children that Photo creates: the sprite that shows the
        // article's image must stay at index 1.
        view.Image = photo.Child(1).Add<GUISprite>();

        var body = article
            .Body(LabelText.Literal(""), Bottom(0, 0, TextWidth, 594), HorizontalAlign.Left)
            .Sized(56)
            .Wrapped(VerticalAlign.Top)
            .Tinted(ScreenColors.Ink7);
        // The body takes input over its whole rectangle for the sake of its hyperlinks.
        body.Add<BoxCollider2D>().FillsRect = true;
        body.Add<Hyperlinks>();
        view.Body = body.Get<TextLabel>();
        return view;
    }

    private static void NoNews(Widget note)
    {
        var radar = note.Image(ScreenIllustration.Radar, Top(0, 0, 420, 420));
        // At 90 degrees per second, the sweep makes one turn in four seconds.
        radar.Image(ScreenIllustration.RadarSweep, radar.Area).Spinning(degreesPerSecond: 90);
        note.Value("News_Empty", Top(0, 456, TextWidth, 84), HorizontalAlign.Center).Sized(66).Tinted(ScreenColors.Ink8);
        note.Body("News_EmptyHint", Top(0, 552, TextWidth, 132)).Wrapped(VerticalAlign.Top).Tinted(ScreenColors.Ink6);
    }
}
