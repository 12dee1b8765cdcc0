using Korvat.Json;
using Stage;

namespace Korvat.Logging;

/// <summary>
/// Writes unbuffered to a text file. With rotation, the previous session's file or an oversized file becomes the newest numbered backup.
/// </summary>
public sealed class FileOutput : LogOutput
{
    private StreamWriter? _writer;
    private string _path = "";
    private string _file = "";
    private string _ext = "";
    private string _logFileName = "";
    private bool _rotate;
    private int _rotateCount = 10;
    private long _rotateLimit = 100 * 1024 * 1024;

    private bool IsFull => new FileInfo(_logFileName) is { Exists: true } file && file.Length > _rotateLimit;

    public override bool Configure(JObject data)
    {
        _rotate = data["rotate"].AsBool(false);
        _rotateCount = data["rotateCount"].AsInt(_rotateCount);
        _rotateLimit = data["rotateLimit"].AsLong(_rotateLimit);
        _logFileName = Path.Combine(Folders.Data, data["filename"].AsString("log.txt"));
        EngineLog.Write($"Log file output: {_logFileName}");
        _path = Path.GetDirectoryName(_logFileName) ?? "";
        _file = Path.GetFileNameWithoutExtension(_logFileName);
        _ext = Path.GetExtension(_logFileName);
        try
        {
            Directory.CreateDirectory(_path);
        }
        catch (Exception exception)
        {
            ReportError($"Failed to create log file directory: {exception.Message}");
            return false;
        }
        return RotateLogs();
    }

    public override void OutputMessage(LogData data) => WriteLine(data.FormattedMessage);

    /// <summary>If the line cannot be written, for example on a full disk, it goes to the engine log.</summary>
    public void WriteLine(string line)
    {
        if (_rotate && IsFull)
            RotateLogs();
        try
        {
            _writer?.WriteLine(line);
        }
        catch (IOException exception)
        {
            ReportError($"Cannot write to the log file: {exception.Message}: {line}");
        }
    }

    /// <summary>Opens an empty log file. Returns false if no file could be opened.</summary>
    internal bool RotateLogs()
    {
        _writer?.Dispose();
        _writer = null;
        if (_rotate && _rotateCount >= 0 && !ShiftBackups())
            return false;
        try
        {
            var options = new FileStreamOptions
            {
                Mode = FileMode.Create,
                Access = FileAccess.Write,
                Share = FileShare.ReadWrite | FileShare.Delete,
                BufferSize = 0,
            };
            _writer = new(_logFileName, options) { AutoFlush = true };
            return true;
        }
        catch (Exception exception)
        {
            Console.WriteLine($"Cannot open: {exception.Message}");
            return false;
        }
    }

    /// <summary>Returns false if the log file itself could not be moved; errors with older backups are only reported.</summary>
    private bool ShiftBackups()
    {
        Try("delete", () => File.Delete(Backup(_rotateCount)));
        for (var n = _rotateCount - 1; n >= 0; n--)
            Try("move", () => File.Move(Backup(n), Backup(n + 1)));
        return Try("move", () => File.Move(_logFileName, Backup(0)));
    }

    private string Backup(int number) => Path.Combine(_path, $"{_file}.{number}{_ext}");

    private static bool Try(string verb, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
        {
            return true;
        }
        catch (Exception exception)
        {
            ReportError($"Cannot {verb}: {exception}");
            return false;
        }
    }

    private static void ReportError(string text) => EngineLog.Error(text);
}
