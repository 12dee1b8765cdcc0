/*
 * Checks which articles NewsService counts as unread and when it wants to open the news. Articles
 * arrive through a refresh of the player's data, and SetAllWatched moves the time of the last look
 * to the server time.
 */
using Talvo.Events;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class NewsServiceTests : LoggedInTest
{
    [Fact]
    public void Articles_are_unread_if_they_started_after_the_last_look()
    {
        var news = Start(new NewsService());
        Assert.False(news.NeedToStartNews);
        Finish(
            Me.Refresh(
                Read(
                    """
                    {"n": [{"b": "old", "sd": "2025-03-04T12:00:00", "ed": "2030-01-01"}, {"b": "new", "sd": "2025-03-04T12:00:01", "ed": "2030-01-01"}]}
                    """
                )
            )
        );
        Assert.True(news.NeedToStartNews);

        SetServerTime("2025-03-04 12:00");
        news.SetAllWatched();
        // "old" started exactly at the time of the look and counts as seen; "new" started one
        // second later.
        Assert.Equal("new", Assert.Single(news.GetUnreadArticles()).Html);

        // After a change of user the last look no longer counts, so both articles are unread
        // again.
        EventLocator.Find<UserEvents>().UserChanged.Raise();
        news.NeedToStartNews = false;
        Assert.Equal((2, false), (news.GetUnreadArticles().Count, news.NeedToStartNews));
    }
}
