/*
 * Keeps the options as strings in one JSON object that ParseOptions fills and the getters read by
 * key. The getters convert on each call and store nothing back. Options are only added, never
 * changed or removed, so ParseOptions has to run before a getter can return anything but its
 * fallback.
 */
using System.Globalization;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;

namespace Talvo;

/// <summary>
/// Server options that apply to all players, available after the handshake. Values are strings, parsed by the typed getters.
/// </summary>
public class GlobalOptionsService : IService
{
    private readonly JObject _globalOptions = new();

    public void Initialize() { }

    /// <summary>Skips entries with an empty key or value. For duplicate keys the first entry wins.</summary>
    public void ParseOptions(JArray options)
    {
        foreach (var option in options)
        {
            var (key, value) = (option["key"].AsString(), option["value"].AsString());
            if (key.Length == 0 || value.Length == 0)
                continue;
            // Keys from an earlier call count as duplicates too, so parsing again can add options
            // but not change them.
            if (ContainsKey(key))
                Log.Error("Duplicated global options entry: {0}", key);
            else
                _globalOptions.Add(key, value);
        }
    }

    public bool ContainsKey(string key) => _globalOptions.ContainsKey(key);

    public string GetStringValue(string key, string defaultValue) => _globalOptions[key].AsString(defaultValue);

    public int GetIntValue(string key, int defaultValue) => _globalOptions[key].AsInt(defaultValue);

    public uint GetUintValue(string key, uint defaultValue) => _globalOptions[key].AsUint(defaultValue);

    public float GetFloatValue(string key, float defaultValue) => _globalOptions[key].AsFloat(defaultValue);

    public double GetDoubleValue(string key, double defaultValue) => _globalOptions[key].AsDouble(defaultValue);

    public long GetLongValue(string key, long defaultValue) => _globalOptions[key].AsLong(defaultValue);

    public bool GetBoolValue(string key, bool defaultValue) => _globalOptions[key].AsBool(defaultValue);

    /// <summary>Always empty, because the server only sends strings.</summary>
    public JArray GetArrayValue(string key) => _globalOptions[key].AsArray();

    /// <summary>
    /// A missing or unreadable value gives MinValue; use TryGetDateTimeValue to tell that from a
    /// real date.
    /// </summary>
    public DateTime GetDateTimeValue(string key) => TryGetDateTimeValue(key, out var value) ? value : DateTime.MinValue;

    public TimeSpan GetTimeSpanValue(string key) => TryGetTimeSpanValue(key, out var value) ? value : TimeSpan.Zero;

    /// <summary>
    /// The invariant culture keeps the result independent of the device's regional format. Text
    /// with a zone offset is converted to local time; without one the kind stays Unspecified.
    /// </summary>
    public bool TryGetDateTimeValue(string key, out DateTime value) =>
        DateTime.TryParse(_globalOptions[key].AsString(), CultureInfo.InvariantCulture, DateTimeStyles.None, out value);

    /// <summary>
    /// A bare number means days: "6" is six days, while "06:00" is six hours.
    /// </summary>
    public bool TryGetTimeSpanValue(string key, out TimeSpan value) =>
        TimeSpan.TryParse(_globalOptions[key].AsString(), CultureInfo.InvariantCulture, out value);
}
