using Korvat.Core;
using Korvat.Json;
using Korvat.Model;

namespace Korvat.Localization;

/// <summary>
/// The one source of the texts that the player sees, by text id. What the chosen language lacks comes from the reference table.
/// </summary>
public sealed partial class LocalizationService : IService
{
    private IBalanceTables _balanceService = null!;

    /// <summary>Raised after the language has been changed.</summary>
    public Dispatch RefreshLocalization { get; } = new();

    /// <summary>Raised at the end of the load at start.</summary>
    public Dispatch LocalizationLoaded { get; } = new();

    /// <summary>The texts of the chosen language.</summary>
    public JObject? Texts { get; set; }

    /// <summary>The reference table.</summary>
    public JObject? DefaultTexts { get; set; }

    public void Initialize() => _balanceService = ServiceLocator.Find<IBalanceTables>()!;

    /// <summary>Empty for an unknown id; null only while no language is loaded yet.</summary>
    public string Localize(string? textID)
    {
        if (DefaultTexts is null)
            return null!;
        var text = Read(Texts, textID);
        return text.Length > 0 ? text : Read(DefaultTexts, textID);
    }

    /// <summary>The text id of an item's field; empty for a kind of items that has no table.</summary>
    public string GetLocalizationId(uint id, string field) =>
        _balanceService.Tables.GetValueOrDefault((int)(id >> 24)) is { Length: > 0 } table ? $"{table}_{field}_{id}" : "";

    public string GetLocalization(uint id, string field) => Localize(GetLocalizationId(id, field));

    public string GetLocalizationNameId(uint id) => GetLocalizationId(id, "name");

    public string GetLocalizationDescriptionId(uint id) => GetLocalizationId(id, "description");

    public string GetLocalizationName(uint id) => Localize(GetLocalizationNameId(id));

    public string GetLocalizationDescription(uint id) => Localize(GetLocalizationDescriptionId(id));

    /// <summary>The name in the reference table, whatever the language.</summary>
    public string GetDefaultLocalizationName(uint id) => Read(DefaultTexts, GetLocalizationNameId(id));

    private static string Read(JObject? texts, string? textID) =>
        texts is not null && texts.TryGetValue(textID, out var text) ? text.AsString() : "";
}
