using Korvat.Json;
using Korvat.Logging;
using Talvo.Definitions;
using static Talvo.Definitions.ServerFields;

namespace Talvo.Player;

/// <summary>The news articles that the server last sent.</summary>
public class UserNews
{
    public List<NewsArticle> Articles { get; private set; } = [];

    /// <summary>Logs and skips articles without valid dates.</summary>
    public void Refresh(JArray? array)
    {
        Articles = [];
        foreach (var article in array ?? JArray.Empty)
            if (article[START_DATE].AsDate() is { } start && article[END_DATE].AsDate() is { } end)
                Articles.Add(new(article[NEWS_BODY], start, end));
            else
                Log.Error("News without dates: {0}", article);
    }
}
