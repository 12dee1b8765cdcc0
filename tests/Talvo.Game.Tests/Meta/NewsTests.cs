/*
 * Tests the news: their appearance at program start, the forced display through the navigator, and
 * the position of the article on screen. StartOnNews restarts the program and waits for the news,
 * and Page reads the counter, heading and image name as one tuple, so a comparison covers the
 * whole page.
 */
using Talvo.GUI;

namespace Talvo.Game.Tests.Meta;

public sealed class NewsTests : MetaScreenTest
{
    [Fact]
    public void The_game_starts_on_the_news_until_the_last_article_has_been_shown()
    {
        Driver.Prompts.AreSkipped = false;
        StartOnNews();
        Tap("OnNextClick");
        Assert.Equal(("2 / 3", "Field training", "Capital_Poster0"), Page());
        Tap("OnPreviousClick");
        Assert.Equal(("1 / 3", "Missions", "Lagoon_Poster0"), Page());
        // PositionOf throws for a control that is not on screen, which shows that the first page
        // has no button back.
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnPreviousClick"));

        // The first visit got no further than page 2 of 3, so the news must open again. This visit
        // reaches the last article, and the restart below then leads to the hub.
        StartOnNews();
        TapAll("OnNextClick", "OnNextClick");
        Assert.Equal(("3 / 3", "Intercepted message", "PigeonPost"), Page());
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("OnNextClick"));
        Tap("OnClose");
        WaitFor(() => GameState.IsAtHub);

        Restart();
        Assert.True(GameState.IsAtHub);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Forced_news_hide_the_navigator_until_they_are_read_or_left(bool reads)
    {
        var navigator = MainNavigatorController.GetInstance();
        Finish(navigator.ChangeNavigatorTab<NewsController>(new NewsModel(GameState.Me.News.Articles, ForceWatch: true)));
        Tap("OnNextClick");
        Assert.False(navigator.IsActive());

        // One way reads on to the third and last article, the other leaves at the second, and both
        // must bring the navigator back.
        if (reads)
            Tap("OnNextClick");
        else
            Press(KeyCode.Escape);
        WaitFor(navigator.IsActive);
    }

    [Fact]
    public void The_article_lies_in_the_middle_column_below_the_masthead()
    {
        Tap("OnNews");
        var news = View<GUINews>();
        var page = news.SceneObject.GetInChildren<HtmlView>()!;

        // Dividing the pixels by the window size below keeps the expected ranges independent of
        // the resolution.
        var heading = news.ConvertWorldCoordsToScreenCoords(page.Heading.Transform.Position);

        Assert.InRange(heading.X / Screen.Width, 0.45f, 0.55f);
        Assert.InRange(heading.Y / Screen.Height, 0.1f, 0.3f);
    }

    private static (string Counter, string Heading, string Image) Page()
    {
        var news = View<GUINews>();
        var page = news.SceneObject.GetInChildren<HtmlView>()!;
        return (news.Fields.DataRow.NewsCounter.AsString(), page.Heading.Text, page.Image.GetRenderer()!.Sprite!.Name);
    }

    private void StartOnNews()
    {
        RestartProgram();
        WaitUntilReady();
        WaitFor(() => IsOpen<GUINews>());
    }
}
