using Korvat.Core;
using Korvat.Json;
using Korvat.Model;
using Korvat.Util;

namespace Korvat.Localization;

/// <summary>Provides localized strings by id. Strings missing from the selected language come from the default table.</summary>
public sealed partial class LocalizationService : IService
{
    /// <summary>Raised after the language has been changed.</summary>
    public Dispatch RefreshLocalization { get; } = new();

    /// <summary>Raised when the initial load finishes.</summary>
    public Dispatch LocalizationLoaded { get; } = new();

    /// <summary>The string table of the selected language.</summary>
    public JObject? Texts { get; set; }

    /// <summary>The fallback string table.</summary>
    public JObject? DefaultTexts { get; set; }

    public void Initialize() { }

    /// <summary>Returns an empty string for an unknown id, and null until a language is loaded.</summary>
    public string Localize(string? textID)
    {
        if (DefaultTexts is null)
            return null!;
        var text = Read(Texts, textID);
        return text.Length > 0 ? text : Read(DefaultTexts, textID);
    }

    /// <summary>Returns the localized string with its placeholders filled in.</summary>
    public string Format(string textID, params object?[] values) => FormatUtil.FormatText(Localize(textID), values);

    /// <summary>Returns the string id of an item's field, or an empty string if the item's type has no table.</summary>
    public string GetLocalizationId(uint id, string field) =>
        ServiceLocator.Get<IBalanceTables>().Tables.GetValueOrDefault((int)(id >> 24)) is { Length: > 0 } table
            ? $"{table}_{field}_{id}"
            : "";

    public string GetLocalization(uint id, string field) => Localize(GetLocalizationId(id, field));

    public string GetLocalizationNameId(uint id) => GetLocalizationId(id, "name");

    public string GetLocalizationDescriptionId(uint id) => GetLocalizationId(id, "description");

    public string GetLocalizationName(uint id) => Localize(GetLocalizationNameId(id));

    public string GetLocalizationDescription(uint id) => Localize(GetLocalizationDescriptionId(id));

    /// <summary>Returns the item's name from the default table, regardless of the selected language.</summary>
    public string GetDefaultLocalizationName(uint id) => Read(DefaultTexts, GetLocalizationNameId(id));

    private static string Read(JObject? texts, string? textID) =>
        texts is not null && texts.TryGetValue(textID, out var text) ? text.AsString() : "";
}
