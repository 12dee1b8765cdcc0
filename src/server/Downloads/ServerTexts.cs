namespace Talvo.Server.Downloads;

/// <summary>Looks up localized strings for news and inbox messages.</summary>
internal sealed class ServerTexts(JArray languages)
{
    private readonly Dictionary<string, JValue> _languages = languages.ToDictionary(
        language => language[NAME].AsString().ToLowerInvariant(),
        language => language["texts"]
    );

    /// <summary>Falls back to the first language if the given one is unknown.</summary>
    /// <param name="language">The language name in lower case.</param>
    public string Find(string id, string language) => _languages.GetValueOrDefault(language, _languages.Values.First())[id].AsString();
}
