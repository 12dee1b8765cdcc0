using Korvat.Json;

namespace Korvat.Localization;

/// <summary>A language offered by the server.</summary>
/// <param name="Name">Identifies the language and is shown to the player.</param>
/// <param name="LocalizationPath">Path of the string table on the asset server.</param>
/// <param name="LanguageCode">For example "EN".</param>
public sealed record LocalizationInfo(
    long Id,
    string Name,
    long EnvironmentID,
    long Version,
    string LocalizationPath,
    bool IsEnabled,
    string LanguageCode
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
}
