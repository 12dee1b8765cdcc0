using Korvat.Json;

namespace Korvat.Localization;

/// <summary>A language that the server offers, with its file of texts.</summary>
public sealed class LocalizationInfo(
    long id,
    string name,
    long environmentID,
    long version,
    string localizationPath,
    bool isEnabled,
    string languageCode
)
{
    public LocalizationInfo(JObject data)
        : this(data, new LocalizationInfoParseKeys()) { }

    public LocalizationInfo(JObject data, LocalizationInfoParseKeys keys)
        : this(
            data[keys.Id].AsLong(0),
            data[keys.Name].AsString(),
            data[keys.EnvironmentID].AsLong(0),
            data[keys.Version].AsLong(0),
            data[keys.LocalizationPath].AsString(),
            data[keys.IsEnabled].AsBool(true),
            data[keys.LanguageCode].AsString()
        ) { }

    public long Id { get; } = id;

    /// <summary>Tells the languages apart, and is shown to the player.</summary>
    public string Name { get; } = name;

    public long EnvironmentID { get; } = environmentID;

    public long Version { get; } = version;

    /// <summary>The file on the asset server.</summary>
    public string LocalizationPath { get; } = localizationPath;

    public bool IsEnabled { get; } = isEnabled;

    /// <summary>Such as "EN".</summary>
    public string LanguageCode { get; } = languageCode;
}
