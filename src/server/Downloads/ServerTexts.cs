namespace Talvo.Server.Downloads;

/// <summary>What the server itself has to say to players, in all languages of the game.</summary>
internal sealed class ServerTexts(JArray languages)
{
    private readonly Dictionary<string, JValue> _languages = languages.ToDictionary(
        language => language[NAME].AsString().ToLowerInvariant(),
        language => language["texts"]
    );

    /// <summary>In the first language when the client has not told its own.</summary>
    /// <param name="language">In lower case.</param>
    public string Find(string id, string language) => _languages.GetValueOrDefault(language, _languages.Values.First())[id].AsString();
}
