using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>News articles, which the client opens automatically until they are read. Their HTML is in the language files.</summary>
internal static class News
{
    /// <summary>An image is the name of a sprite that the client's news view has packed.</summary>
    private static readonly (string Text, string Image, DateTime From, DateTime Until)[] Articles =
    [
        ("News_Missions", "Lagoon_Poster0", new(2024, 1, 1), new(2100, 1, 1)),
        ("News_FieldTraining", "Capital_Poster0", new(2024, 1, 1), new(2100, 1, 1)),
        ("News_Code", "PigeonPost", new(2024, 1, 1), new(2100, 1, 1)),
    ];

    /// <summary>
    /// The client calls this after a change of language. The response has the player's name too, because the default name is localized.
    /// </summary>
    [Endpoint("n/get")]
    public static JObject Get(PlayerRequest request)
    {
        request.Player.Language = request.NameOrEmpty(LANGUAGE);
        return new() { [NEWS] = Describe(request), [NAME] = request.Game.NameOf(request.Player) };
    }

    public static JArray Describe(PlayerRequest request) =>
        new(
            Articles
                .Where(article => article.From <= request.Now && request.Now < article.Until)
                .Select(article => new JObject
                {
                    [NEWS_BODY] = $"{request.Game.Texts.Find(article.Text, request.Player.Language)}<img src='{article.Image}'>",
                    [START_DATE] = $"{article.From:s}",
                    [END_DATE] = $"{article.Until:s}",
                })
        );
}
