/*
 * Exercises FileOutput against a real temporary folder and, in one test, against a device that
 * refuses writes. Tests build an output with Open, send lines through Write, and then compare what
 * lies on disk (Files) or what the engine log received (_console). EngineLog.Written is a static
 * event, so the constructor's subscription must be undone in Dispose; otherwise finished test
 * instances would go on collecting entries.
 */
using Korvat.Json;
using Korvat.Logging;
using Stage;

namespace Korvat.Tests;

public sealed class FileOutputTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("korvat-log-").FullName;
    private readonly List<string> _console = [];

    public FileOutputTests() => EngineLog.Written += Collect;

    public void Dispose()
    {
        EngineLog.Written -= Collect;
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Three runs on one folder stand for three program starts, and each run writes its own number.
    /// With rotation, run 3 ends up in log.txt, run 2 in log.0.txt and run 1 in log.1.txt. A
    /// rotateCount of 0 still keeps one old file, while -1 keeps none.
    /// </summary>
    [Theory]
    [InlineData("{}", "log.txt=3")]
    [InlineData("""{"rotate":true}""", "log.0.txt=2 log.1.txt=1 log.txt=3")]
    [InlineData("""{"rotate":true,"rotateCount":0}""", "log.0.txt=2 log.txt=3")]
    [InlineData("""{"rotate":true,"rotateCount":-1}""", "log.txt=3")]
    [InlineData("""{"rotate":true,"filename":"log"}""", "log=3 log.0=2 log.1=1")]
    public void Each_start_begins_a_new_file_and_rotation_keeps_the_old_ones(string settings, string expected)
    {
        for (var run = 1; run <= 3; run++)
            Write(Open(settings), $"{run}");

        Assert.Equal(expected, Files());
    }

    /// <summary>
    /// The file holding abc still accepts de, which takes it past the limit of 4. The size is
    /// therefore acted on when the next line, f, arrives, and a file may end up larger than its
    /// limit.
    /// </summary>
    [Fact]
    public void An_oversized_file_is_rotated_before_the_next_line()
    {
        var output = Open("""{"rotate":true,"rotateLimit":4}""");

        foreach (var line in (string[])["abc", "de", "f"])
            Write(output, line);

        Assert.Equal("log.0.txt=abc,de log.txt=f", Files());
    }

    [Fact]
    public void Lines_go_to_the_console_when_the_disk_is_full()
    {
        // On Linux this device fails each write with "no space left". Where it doesn't exist, the
        // test returns early and passes without checking anything.
        const string fullDisk = "/dev/full";
        if (!File.Exists(fullDisk))
            return;
        var output = new FileOutput();
        Assert.True(output.Configure(new() { ["filename"] = fullDisk }));
        // Drops whatever Configure may have logged, because Assert.Collection below demands
        // exactly two entries.
        _console.Clear();

        Write(output, "first");
        Write(output, "second");

        Assert.Collection(_console, text => Assert.EndsWith("first", text), text => Assert.EndsWith("second", text));
    }

    [Fact]
    public void Logging_goes_on_when_the_file_is_taken_away()
    {
        var output = Open("""{"rotate":true}""");
        File.Delete(Path.Combine(_folder, "log.txt"));

        // There is no assertion: the test passes as long as this write doesn't throw.
        Write(output, "lost");
    }

    [Fact]
    public void A_folder_that_cannot_be_made_is_reported()
    {
        // A plain file takes the name that the directory would need, so creating the directory
        // must fail.
        File.WriteAllText(Path.Combine(_folder, "file"), "");

        Assert.False(new FileOutput().Configure(new() { ["filename"] = Path.Combine(_folder, "file", "log.txt") }));
        Assert.Contains("Failed to create log file directory: ", _console[^1]);
    }

    private FileOutput Open(string settings)
    {
        var data = JsonParser.ParseObject(settings);
        // Places the file inside the temporary folder whatever name the settings give, with
        // log.txt as the default.
        data = new(data, deepCopy: false) { ["filename"] = Path.Combine(_folder, data["filename"].AsString("log.txt")) };
        var output = new FileOutput();
        Assert.True(output.Configure(data));
        return output;
    }

    private static void Write(FileOutput output, string line) =>
        output.OutputMessage(
            new()
            {
                Context = DiagnosticContext.RootContext,
                Message = line,
                FormattedMessage = line,
                Level = LogLevel.Info,
                LogName = "",
                LoggerName = "",
            }
        );

    /// <summary>
    /// Ordinal sorting keeps the expected strings independent of culture: log.0.txt comes before
    /// log.txt because '0' sorts before 't'.
    /// </summary>
    private string Files() =>
        string.Join(
            ' ',
            new DirectoryInfo(_folder)
                .GetFiles()
                .OrderBy(file => file.Name, StringComparer.Ordinal)
                .Select(file => $"{file.Name}={string.Join(',', File.ReadAllLines(file.FullName))}")
        );

    private void Collect(EngineLogEntry entry) => _console.Add(entry.Text);
}
