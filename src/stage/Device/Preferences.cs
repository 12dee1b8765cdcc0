/*
 * Keeps the preferences in a dictionary in memory and writes the whole of it to one JSON file.
 * Start loads the file, getters and setters then work on memory alone, and a real change arms a
 * one-shot timer that calls Save on a pool thread. Save copies the values under one lock and
 * writes them under another, so callers do not wait for the disk.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Stage;

/// <summary>
/// A persistent, thread-safe key-value store for strings and integers, in one file. Changes are saved within a second, and immediately on
/// focus loss and on quit.
/// </summary>
public static class Preferences
{
    private const int SaveDelayMilliseconds = 500;
    private static readonly Lock ValuesLock = new();
    /// <summary>
    /// Taken before ValuesLock, never while holding it, or two threads could deadlock. It keeps
    /// saves apart, because DataFolder.Write uses the same temporary file name each time.
    /// </summary>
    private static readonly Lock SaveLock = new();
    private static readonly Timer SaveTimer = new(_ => Save());
    /// <summary>
    /// Holds only int and string values; WriteJson casts whatever is not an int to string.
    /// </summary>
    private static Dictionary<string, object> _values = [];
    private static string _file = "";
    private static bool _isChanged;

    public static bool Has(string key)
    {
        lock (ValuesLock)
            return _values.ContainsKey(key);
    }

    /// <summary>An integer value counts as absent.</summary>
    public static string GetString(string key, string defaultValue = "")
    {
        lock (ValuesLock)
            return _values.GetValueOrDefault(key) as string ?? defaultValue;
    }

    public static void SetString(string key, string value) => Set(key, value);

    /// <summary>A string value counts as absent.</summary>
    public static int GetInt(string key, int defaultValue = 0)
    {
        lock (ValuesLock)
            return _values.GetValueOrDefault(key) as int? ?? defaultValue;
    }

    public static void SetInt(string key, int value) => Set(key, value);

    public static void Delete(string key)
    {
        lock (ValuesLock)
            if (_values.Remove(key))
                SaveSoon();
    }

    public static void DeleteAll()
    {
        lock (ValuesLock)
        {
            _values.Clear();
            SaveSoon();
        }
    }

    internal static void Start(string folder)
    {
        lock (ValuesLock)
        {
            // Must be set before Read, which loads from this path.
            _file = Path.Combine(folder, "preferences.json");
            _values = Read();
            _isChanged = false;
        }
    }

    internal static void Save()
    {
        lock (SaveLock)
        {
            KeyValuePair<string, object>[] values;
            lock (ValuesLock)
            {
                if (!_isChanged)
                    return;
                values = [.. _values];
                // Cleared before the write, so that a change made during it arms the timer again
                // and is not lost.
                _isChanged = false;
            }
            try
            {
                // If root has saved them, the user must still be able to read them.
                DataFolder.Write(_file, stream => WriteJson(values, stream), isPrivate: false);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                EngineLog.Error($"The preferences cannot be written to '{_file}': {exception.Message}");
                // Marks the values as changed again, so a failed write is retried after the delay.
                lock (ValuesLock)
                    SaveSoon();
            }
        }
    }

    private static void Set(string key, object value)
    {
        lock (ValuesLock)
        {
            // Equals also compares the type, so replacing the number 1 with the text "1" counts as
            // a change.
            if (_values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            _values[key] = value;
            SaveSoon();
        }
    }

    private static void SaveSoon()
    {
        // The caller must hold ValuesLock. Later changes do not postpone a pending save: changes
        // at 0 and 300 ms are both written at about 500 ms.
        if (!_isChanged)
            SaveTimer.Change(SaveDelayMilliseconds, Timeout.Infinite);
        _isChanged = true;
    }

    /// <summary>
    /// Encrypted values are long and full of '+'. The serializer's default escaping would leave megabytes of pooled buffers on every thread
    /// that saves.
    /// </summary>
    private static void WriteJson(KeyValuePair<string, object>[] values, Stream stream)
    {
        using var json = new Utf8JsonWriter(stream, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping });
        json.WriteStartObject();
        foreach (var (key, value) in values)
            if (value is int number)
                json.WriteNumber(key, number);
            else
                json.WriteString(key, (string)value);
        json.WriteEndObject();
    }

    /// <summary>A corrupt file is renamed, never overwritten.</summary>
    private static Dictionary<string, object> Read()
    {
        // May rename what blocks the path, in which case the store starts empty.
        DataFolder.Unblock(_file);
        if (!File.Exists(_file))
            return [];
        var content = DataFolder.Read(_file, File.ReadAllBytes);
        try
        {
            using var document = JsonDocument.Parse(content);
            return document
                .RootElement.EnumerateObject()
                .ToDictionary(
                    member => member.Name,
                    member => member.Value.ValueKind == JsonValueKind.Number ? (object)member.Value.GetInt32() : member.Value.GetString()!
                );
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            // Reached for invalid JSON, a root that is no object, a number such as 1.5 that does
            // not fit an int, a value such as true, or a duplicate key.
            DataFolder.SetAside(_file);
            return [];
        }
    }
}
