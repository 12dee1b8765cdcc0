using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>News articles, which the client opens automatically until they are read. Their HTML is in the language files.</summary>
internal static class News
{
    private static readonly (string Text, DateTime From, DateTime Until)[] Articles =
    [
        ("News_Missions", new(2024, 1, 1), new(2100, 1, 1)),
        ("News_FieldTraining", new(2024, 1, 1), new(2100, 1, 1)),
        ("News_Code", new(2024, 1, 1), new(2100, 1, 1)),
    ];

    [Endpoint("n/get")]
    public static JObject Get(PlayerRequest request)
    {
        request.Player.Language = request.NameOrEmpty(LANGUAGE);
        return new() { [NEWS] = Describe(request) };
    }

    public static JArray Describe(PlayerRequest request) =>
        new(
            Articles
                .Where(article => article.From <= request.Now && request.Now < article.Until)
                .Select(article => new JObject
                {
                    [NEWS_BODY] = request.Game.Texts.Find(article.Text, request.Player.Language),
                    [START_DATE] = $"{article.From:s}",
                    [END_DATE] = $"{article.Until:s}",
                })
        );
}
