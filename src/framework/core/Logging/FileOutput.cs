using Korvat.Json;
using Stage;

namespace Korvat.Logging;

/// <summary>
/// Writes to a text file, each line at once. With rotation the file of the last run, or one that has grown too large, becomes the
/// newest of the numbered backups.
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
        catch (Exception fault)
        {
            ReportError($"Failed to create log file directory: {fault.Message}");
            return false;
        }
        return RotateLogs();
    }

    /// <summary>A line that cannot be written, as on a full disk, goes to the console instead.</summary>
    public override void OutputMessage(LogData data)
    {
        if (_rotate && IsFull)
            RotateLogs();
        try
        {
            _writer?.WriteLine(data.FormattedMessage);
        }
        catch (IOException fault)
        {
            ReportError($"Cannot write to the log file: {fault.Message}: {data.FormattedMessage}");
        }
    }

    /// <summary>Begins an empty log file; false leaves none open.</summary>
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
        catch (Exception fault)
        {
            Console.WriteLine($"Cannot open: {fault}");
            return false;
        }
    }

    /// <summary>False when the log file itself could not be moved; trouble with older backups only loses those.</summary>
    private bool ShiftBackups()
    {
        Try("delete", () => File.Delete(Backup(_rotateCount)));
        for (var n = _rotateCount - 1; n >= 0; n--)
            Try("move", () => File.Move(Backup(n), Backup(n + 1)));
        return Try("move", () => File.Move(_logFileName, Backup(0)));
    }

    private string Backup(int number) => Path.Combine(_path, $"{_file}.{number}{_ext}");

    private static bool Try(string what, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception fault) when (fault is FileNotFoundException or DirectoryNotFoundException)
        {
            return true;
        }
        catch (Exception fault)
        {
            ReportError($"Cannot {what}: {fault}");
            return false;
        }
    }

    private static void ReportError(string text) => EngineLog.Error(text);
}
