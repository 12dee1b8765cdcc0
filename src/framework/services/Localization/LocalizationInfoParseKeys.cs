/*
 * Supplies the key names by which LocalizationInfo reads its JSON; a caller can set other names
 * before passing an instance in.
 */
namespace Korvat.Localization;

/// <summary>The JSON keys of a language entry.</summary>
public sealed class LocalizationInfoParseKeys
{
    public string Id { get; set; } = "id";
    public string Name { get; set; } = "name";
    public string EnvironmentID { get; set; } = "environmentId";
    public string Version { get; set; } = "version";
    /// <summary>
    /// The key differs from the property name.
    /// </summary>
    public string LocalizationPath { get; set; } = "fileName";
    public string IsEnabled { get; set; } = "isEnabled";
    public string LanguageCode { get; set; } = "languageCode";
}
