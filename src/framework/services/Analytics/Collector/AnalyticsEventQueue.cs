using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using Korvat.Analytics.Internal;
using Korvat.Json;
using Korvat.Logging;

namespace Korvat.Analytics;

/// <summary>A thread-safe queue of unsent events that can be saved to a file between sessions.</summary>
public sealed class AnalyticsEventQueue
{
    private static readonly ILog _log = LogSystem.GetLogger<AnalyticsEventQueue>();

    private readonly ConcurrentQueue<AnalyticsEvent> _events = [];

    public int Count => _events.Count;

    public void Enqueue(AnalyticsEvent next) => _events.Enqueue(next);

    public bool TryDequeue([NotNullWhen(true)] out AnalyticsEvent? next) => _events.TryDequeue(out next);

    /// <summary>Moves the events to the file. Events not yet written when an error occurs stay queued.</summary>
    public void WriteDataFile(string path)
    {
        _log.Info("Writing {0} objects", Count);
        try
        {
            using var writer = new BinaryWriter(File.Create(path));
            while (_events.TryDequeue(out var next))
                Write(writer, next);
        }
        catch (Exception exception)
        {
            _log.Error("Error storing events to file, possible loss of data: {0}", exception.Message);
        }
    }

    /// <summary>Loads the events from the file and deletes it. From a corrupt file, loads the events before the damage.</summary>
    public void ReadDataFile(string path)
    {
        if (!File.Exists(path))
            return;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path));
            while (reader.BaseStream.Position < reader.BaseStream.Length)
                _events.Enqueue(new(reader.ReadString(), JsonParser.ParseObject(reader.ReadString())));
            _log.Info("Read {0}objects", Count);
        }
        catch (Exception exception)
        {
            _log.Error("Error reading event data file, possible loss of data: {0}", exception.Message);
        }
        Delete(path);
    }

    private static void Write(BinaryWriter writer, AnalyticsEvent next)
    {
        string parameters;
        try
        {
            parameters = next.Parameters.ToJson();
        }
        catch (Exception exception)
        {
            _log.Error("Error storing event to file, possible loss of data: {0}", exception.Message);
            return;
        }
        writer.Write(next.EventName);
        writer.Write(parameters);
    }

    private static void Delete(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception exception)
        {
            _log.Error("Error deleting event data file: {0}", exception.Message);
        }
    }
}
