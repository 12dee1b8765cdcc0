/*
 * Keeps shared properties in memory and merges them into every event, then appends the result as
 * one JSON object followed by a comma and a line break. Init picks a new random file name, so it
 * has to run before the first TrackEvent.
 */
using Korvat.Analytics;
using Korvat.Json;
using Stage;

namespace Talvo;

/// <summary>An analytics provider for development that appends each event to a per-session file in the data folder.</summary>
public sealed class EditorProvider : IAnalyticsProvider
{
    private readonly JObject properties = new();
    private string _path = "";

    public string? CustomUserId { get; set; }
    public bool NeedsCustomDataForInternalEvents => true;

    public void Init() => _path = Path.Combine(Folders.Data, $"{Guid.NewGuid()}.txt");

    public void TrackEvent(string ev, JObject data)
    {
        // Where both hold a key, the event's own value is kept.
        JObject entry = new() { [ev] = JObject.MergeObjects(data, properties, overwriteExistingKeys: false) };
        File.AppendAllText(_path, $"{entry.ToJson()},\n");
    }

    public string GetAnalyticsIdentifier() => Environment.MachineName;

    public void SetCurrency(string isoCurrencyCode) { }

    public void SetCustomDataForInternalEvents(string key, string? value) => properties[key] = value;
}
