/*
 * Prepares a fresh service environment for each test and takes it down again. The static
 * constructor registers the log output type once, and each instance then starts the stage,
 * configures logging to write to that output and binds the crypto service. Captured lines go to
 * one static list, so the constructor empties it and TakeLog drains it under a lock.
 */
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Security;
using Stage;

namespace Korvat.Tests;

/// <summary>Base class for service tests: a registry with only the crypto service, a temporary data folder and a captured log.</summary>
public abstract class ServiceTest : StageTest
{
    private static readonly List<string> Log = [];

    static ServiceTest() => LogSystem.AddLogOutput<Output>("service test");

    protected ServiceTest(StageOptions? options = null)
        : base(options ?? Options())
    {
        Log.Clear();
        LogSystem.Initialize(
            JsonParser.ParseObject("""{"appenders":{"test":{"type":"service test"}},"root":{"level":"all","appenders":["test"]}}""")
        );
        ServiceLocator.Bind<CryptoService>(crypto => crypto.Init([1, 2, 3, 4, 5, 6, 7, 8], "secret"));
    }

    /// <summary>Returns the lines logged since the last call, each prefixed with its level.</summary>
    protected static string[] TakeLog()
    {
        lock (Log)
        {
            string[] lines = [.. Log];
            Log.Clear();
            return lines;
        }
    }

    /// <summary>
    /// Creates a new temporary folder at each call. The packed folder is only named, so a test that
    /// needs it must create it.
    /// </summary>
    protected static StageOptions Options(bool withRealTime = false)
    {
        var folder = Directory.CreateTempSubdirectory("services-").FullName;
        return new()
        {
            DataFolder = folder,
            PackedFolder = Path.Combine(folder, "packed"),
            TestClock = withRealTime ? null : DateTime.UnixEpoch,
        };
    }

    public override void Dispose()
    {
        ServiceLocator.Flush();
        LogSystem.Shutdown();
        LogSystem.Initialize(null);
        // Read while the stage still exists; the folder is deleted only after the stage has been
        // disposed.
        var folder = Folders.Data;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private sealed class Output : LogOutput
    {
        public override bool Configure(JObject data) => true;

        public override void OutputMessage(LogData data)
        {
            lock (Log)
                Log.Add($"{data.Level}: {data.Message}");
        }
    }
}
