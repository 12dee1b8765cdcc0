using Korvat.Logging;
using Stage;

namespace Talvo.Desktop;

/// <summary>
/// Writes the engine log, which also receives the game's and the server's messages, to log.txt. Warnings and errors also go to the console.
/// </summary>
internal sealed class ProgramLog
{
    private readonly Lock _lock = new();
    private FileOutput? _output;
    private string _path = "";
    private bool _isWriting;

    /// <summary>True if the last entry could not be written.</summary>
    private bool _hasFailed;

    public ProgramLog() => EngineLog.Written += OnWritten;

    /// <summary>A string to mask in every line, because other users of the machine may be able to read the log.</summary>
    public string? Secret { get; set; }

    /// <summary>Starts a new log.txt and keeps those of earlier sessions as numbered backups.</summary>
    public void Open(string folder)
    {
        _path = Path.GetFullPath(Path.Combine(folder, "log.txt"));
        UseOutput(() =>
        {
            var output = new FileOutput();
            _output = output.Configure(new() { ["filename"] = _path, ["rotate"] = true }) ? output : null;
        });
    }

    /// <summary>
    /// Logs why the program stops and returns the log's path, which is in a temporary folder if the data folder is unusable.
    /// </summary>
    public string WriteFatal(Exception exception, string dataFolder)
    {
        var text = $"Fatal: {exception}";
        if (_output == null)
            Open(dataFolder);
        WriteToFile(text);
        if (_output == null || _hasFailed)
        {
            Open(Directory.CreateTempSubdirectory("talvo-").FullName);
            WriteToFile(text);
        }
        return _path;
    }

    private void OnWritten(EngineLogEntry entry)
    {
        lock (_lock)
        {
            // FileOutput reports its own errors to the engine log. Writing those to the file again would never end.
            if (_isWriting)
            {
                _hasFailed |= entry.Kind == EngineLogKind.Error;
                return;
            }
            var line = entry.Kind == EngineLogKind.Plain ? entry.Text : $"{entry.Kind}: {entry.Text}";
            WriteToFile($"{line}\n{entry.Stack}".TrimEnd());
            if (entry.Kind != EngineLogKind.Plain)
                Console.Error.WriteLine(Mask($"{line}\n{entry.Exception?.StackTrace}".TrimEnd()));
        }
    }

    private void WriteToFile(string text) => UseOutput(() => _output?.WriteLine(Mask($"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {text}")));

    private string Mask(string text) => Secret == null ? text : text.Replace(Secret, "***");

    private void UseOutput(Action action)
    {
        lock (_lock)
        {
            _isWriting = true;
            _hasFailed = false;
            try
            {
                action();
            }
            finally
            {
                _isWriting = false;
            }
        }
    }
}
