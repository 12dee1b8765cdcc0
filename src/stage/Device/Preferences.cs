using System.Text.Encodings.Web;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Small values that outlive the program, texts and whole numbers, in one file. Any thread may use them.
/// Changes are on disk within a second, and at once when the window loses the focus or the program ends.
/// </summary>
public static class Preferences
{
    private const int SaveAfter = 500;
    private static readonly Lock Values = new();
    private static readonly Lock Saving = new();
    private static readonly Timer Later = new(_ => Save());
    private static Dictionary<string, object> _values = [];
    private static string _file = "";
    private static bool _isChanged;

    public static bool Has(string key)
    {
        lock (Values)
            return _values.ContainsKey(key);
    }

    /// <summary>A value of the other kind reads as absent.</summary>
    public static string GetText(string key, string whenAbsent = "")
    {
        lock (Values)
            return _values.GetValueOrDefault(key) as string ?? whenAbsent;
    }

    public static void SetText(string key, string value) => Set(key, value);

    /// <summary>A value of the other kind reads as absent.</summary>
    public static int GetInt(string key, int whenAbsent = 0)
    {
        lock (Values)
            return _values.GetValueOrDefault(key) as int? ?? whenAbsent;
    }

    public static void SetInt(string key, int value) => Set(key, value);

    public static void Delete(string key)
    {
        lock (Values)
            if (_values.Remove(key))
                SaveSoon();
    }

    public static void DeleteAll()
    {
        lock (Values)
        {
            _values.Clear();
            SaveSoon();
        }
    }

    internal static void Start(string folder)
    {
        lock (Values)
        {
            _file = Path.Combine(folder, "preferences.json");
            _values = Read();
            _isChanged = false;
        }
    }

    internal static void Save()
    {
        lock (Saving)
        {
            KeyValuePair<string, object>[] values;
            lock (Values)
            {
                if (!_isChanged)
                    return;
                values = [.. _values];
                _isChanged = false;
            }
            try
            {
                Write(values);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                EngineLog.Error($"The preferences cannot be written to '{_file}': {fault.Message}");
                lock (Values)
                    SaveSoon();
            }
        }
    }

    private static void Set(string key, object value)
    {
        lock (Values)
        {
            if (_values.TryGetValue(key, out var old) && old.Equals(value))
                return;
            _values[key] = value;
            SaveSoon();
        }
    }

    private static void SaveSoon()
    {
        if (!_isChanged)
            Later.Change(SaveAfter, Timeout.Infinite);
        _isChanged = true;
    }

    /// <summary>The new file takes the place of the old one in one move, so that a crash leaves one of the two whole.</summary>
    private static void Write(KeyValuePair<string, object>[] values)
    {
        var draft = _file + ".draft";
        using (var stream = File.Create(draft))
        {
            WriteJson(values, stream);
            stream.Flush(flushToDisk: true);
        }
        File.Move(draft, _file, overwrite: true);
    }

    /// <summary>
    /// Encrypted texts are long and full of '+'. Escaping them, as the serializer does, would leave megabytes of pooled buffers
    /// with every thread that ever saves.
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

    /// <summary>A damaged file is put aside, never written over.</summary>
    private static Dictionary<string, object> Read()
    {
        if (!File.Exists(_file))
            return [];
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(_file));
            return document
                .RootElement.EnumerateObject()
                .ToDictionary(
                    member => member.Name,
                    member => member.Value.ValueKind == JsonValueKind.Number ? (object)member.Value.GetInt32() : member.Value.GetString()!
                );
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException or FormatException or ArgumentException)
        {
            var aside = $"{_file}.damaged-{DateTime.UtcNow:yyyyMMdd-HHmmss-fff}";
            File.Move(_file, aside);
            EngineLog.Error($"The preferences '{_file}' are damaged and begin anew. The old file is now '{aside}'. {fault.Message}");
            return [];
        }
    }
}
