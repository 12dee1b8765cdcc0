/*
 * Checks the logging path from the configuration of LogSystem through loggers and their thresholds
 * to the outputs, along with PatternLayout and the history of DiagnosticContext. Most tests go
 * through Configure, which defines an appender named "lines" whose messages end up in the static
 * Lines list. LogSystem and Lines are shared between tests, so the constructor empties the list
 * and Dispose shuts the system down and initializes it again.
 */
using Korvat.Json;
using Korvat.Logging;
using Stage;

namespace Korvat.Tests;

public sealed class LoggingTests : IDisposable
{
    /// <summary>
    /// Static because ListOutput is registered by type and created by the log system, so a test has
    /// no instance to hand a list to.
    /// </summary>
    private static readonly List<string> Lines = [];

    /// <summary>
    /// Registers the output once, before the first test; the name must match the "type" that
    /// Configure writes.
    /// </summary>
    static LoggingTests() => LogSystem.AddLogOutput<ListOutput>("list");

    public LoggingTests() => Lines.Clear();

    public void Dispose()
    {
        LogSystem.Shutdown();
        LogSystem.Initialize(null);
    }

    /// <summary>
    /// The threshold itself is excluded: "fatal" lets nothing through, "error" passes just the
    /// fatal message 1, and "warn" passes 1 and 2. An empty level acts like "all". The error hook
    /// receives the formatted fatal and error messages whatever the threshold, even at "off".
    /// </summary>
    [Theory]
    [InlineData("off", "")]
    [InlineData("fatal", "")]
    [InlineData("error", "1")]
    [InlineData("warn", "1 2")]
    [InlineData("info", "1 2 3")]
    [InlineData("debug", "1 2 3 4")]
    [InlineData("all", "1 2 3 4 5")]
    [InlineData("", "1 2 3 4 5")]
    public void A_threshold_passes_more_severe_messages_and_the_error_hook_gets_all_errors(string level, string expected)
    {
        Configure("""{"root":{"level":"LEVEL","appenders":["lines"]}}""".Replace("LEVEL", level));
        var reported = new List<string>();
        var log = LogSystem.GetLogger("any");

        Log.ErrorAction += reported.Add;
        log.Fatal("1");
        log.Error("{0}", 2);
        log.Warn("3");
        log.Info("4");
        log.Debug("5");
        // Removal works with a newly made delegate because delegates with the same target and
        // method are equal. The event is static, so a handler left behind would also see the
        // messages of later tests.
        Log.ErrorAction -= reported.Add;

        Assert.Equal(expected, string.Join(' ', Lines));
        Assert.Equal(["1", "2"], reported);
    }

    /// <summary>
    /// Korvat.Client names its appender twice, so one message gives two lines, and the "off" of
    /// Korvat doesn't carry over to it. Korvat.Other falls back to Korvat and stays silent.
    /// KorvatClient uses the root because a prefix has to end at a dot. The logger fetched before
    /// the configuration writes once, not twice: it follows the new root rather than the
    /// Korvat.Client entry.
    /// </summary>
    [Fact]
    public void A_logger_uses_the_configuration_with_the_longest_matching_prefix()
    {
        var early = LogSystem.GetLogger("Korvat.Client.Early");
        Configure(
            """
            {"root":{"level":"all","appenders":["lines"]},
             "loggers":{"Korvat":{"level":"off"},"Korvat.Client":{"appenders":["lines","lines"]},"Korvat.Mute":{"appenders":[]}}}
            """
        );

        LogSystem.GetLogger("Korvat.Client.Network").Info("twice");
        LogSystem.GetLogger("Korvat.Other").Info("off");
        LogSystem.GetLogger("Korvat.Mute").Info("mute");
        LogSystem.GetLogger("KorvatClient").Info("root");
        early.Info("early");

        Assert.Equal(["twice", "twice", "root", "early"], Lines);
    }

    [Fact]
    public void Without_a_configuration_everything_reaches_the_console()
    {
        var entries = new List<EngineLogEntry>();
        LogSystem.Initialize(new());

        // Subscribes after Initialize so that entries written during the setup don't disturb the
        // expected list.
        EngineLog.Written += entries.Add;
        Log.Debug("hello");
        Log.Warn("{0}", "careful");
        Log.Fatal("over");
        EngineLog.Written -= entries.Add;

        Assert.Equal([EngineLogKind.Plain, EngineLogKind.Warning, EngineLogKind.Error], entries.Select(entry => entry.Kind));
        Assert.Matches(@"^\d+ \[.+\] warn  root \[.*\] - careful$", entries[1].Text);
        Assert.Null(entries[1].Stack);
        Assert.NotNull(entries[2].Stack);
    }

    /// <summary>
    /// Logging must not throw on a bad format. Without arguments the text stays as it is; with
    /// arguments that don't fit, they are appended in parentheses so that their values aren't lost.
    /// </summary>
    [Fact]
    public void A_message_survives_a_format_that_does_not_fit()
    {
        Configure("""{"root":{"appenders":["lines"]}}""");

        Log.Info("{0}");
        Log.Info("{0} of {1}", 1);
        Log.Info("{broken", 1, "two");

        Assert.Equal(["{0}", "{0} of {1} (1)", "{broken (1, two)"], Lines);
    }

    /// <summary>
    /// Each row breaks one lookup. "Info" fails because level names are case-sensitive, and the
    /// pattern layout refuses a configuration that lacks a pattern.
    /// </summary>
    [Theory]
    [InlineData("""{"appenders":{"a":{"type":"pigeon"}}}""", "Unknown output type: pigeon")]
    [InlineData("""{"appenders":{"a":{"layout":{"type":"poem"}}}}""", "Unknown layout type: poem")]
    [InlineData("""{"appenders":{"a":{"layout":{"type":"pattern"}}}}""", "Could not configure layout type: pattern")]
    [InlineData("""{"root":{"level":"Info"}}""", "Unknown log level: Info")]
    [InlineData("""{"loggers":{"a":{"appenders":["b"]}}}""", "Unknown appender: b")]
    public void An_invalid_configuration_is_rejected(string config, string message) =>
        Assert.Equal(message, Assert.Throws<ApplicationException>(() => LogSystem.Initialize(JsonParser.ParseObject(config))).Message);

    /// <summary>
    /// A minus pads on the right, a plain width pads on the left, and the number after the dot cuts
    /// the end off: %-5.3level turns "warn" into "war" and then fills it to five characters. An
    /// unknown name such as %foo yields nothing, whereas a percent sign without a name stays as
    /// text. %newline adds nothing to the returned line.
    /// </summary>
    [Theory]
    [InlineData("%-5level|%5level|%.2level|%-5.3level|", "warn | warn|wa|war  |")]
    [InlineData("%logger %type [%dc] - %message%newline", "root Some.Class [channel] - text")]
    [InlineData("a %foo b%5.1{x}100% done", "a  b%5.1{x}100% done")]
    [InlineData("%date{yyyy}-%date:{yyyy}", "2000-2000")]
    [InlineData("no conversion", "no conversion")]
    public void A_pattern_lays_out_the_line(string pattern, string expected)
    {
        var layout = new PatternLayout();
        Assert.True(layout.Configure(new() { ["pattern"] = pattern }));

        var line = layout.PrepareMessage(
            new()
            {
                Context = new("channel"),
                Message = "text",
                Level = LogLevel.Warn,
                LogName = "Some.Class",
                LoggerName = "root",
            }
        );

        // Replaces the current year so that the date rows don't depend on when the test runs.
        Assert.Equal(expected, line.Replace(Clock.UtcNow.Year.ToString(), "2000"));
    }

    [Fact]
    public void A_context_keeps_its_latest_lines_and_announces_each()
    {
        Configure("""{"root":{"appenders":["lines"]}}""");
        var context = new DiagnosticContext("missions");
        var announced = new List<string>();
        context.Updated.AddListener((_, line) => announced.Add(line));
        var log = LogSystem.GetLogger("any", context);

        // Twelve lines, 0 to 11, go into a history of ten, so 0 and 1 drop out.
        for (var i = 0; i < 12; i++)
            log.Info("{0}", i);
        Assert.Equal(["2", "3", "4", "5", "6", "7", "8", "9", "10", "11"], context.History);

        // A negative limit must act as an empty history, yet listeners still get the line: "last"
        // is the thirteenth, at index 12. The limit is static and is put back before the
        // assertions, so that a failing one can't leave it changed for other tests.
        DiagnosticContext.MaxHistory = -5;
        log.Info("last");
        DiagnosticContext.MaxHistory = 10;

        Assert.Empty(context.History);
        Assert.Equal("last", announced[12]);
        Assert.Same(context, DiagnosticContext.GetContext("missions"));
    }

    [Fact]
    public void Threads_that_log_at_once_lose_no_line()
    {
        Configure("""{"root":{"appenders":["lines"]}}""");

        // Lines is an ordinary List and ListOutput takes no lock, so this holds only if the log
        // system lets one thread at a time into an output. The arrival order is open, hence the
        // sorting below.
        Parallel.For(0, 4000, i => Log.Info("{0}", i));

        Assert.Equal(Enumerable.Range(0, 4000), Lines.Select(int.Parse).Order());
    }

    private static void Configure(string config)
    {
        var settings = JsonParser.ParseObject(config);
        // Replaces any appenders in the given text, so tests that need their own must call
        // LogSystem.Initialize directly.
        settings["appenders"] = JsonParser.ParseObject("""{"lines":{"type":"list"}}""");
        LogSystem.Initialize(settings);
    }

    private sealed class ListOutput : LogOutput
    {
        public override bool Configure(JObject data) => true;

        public override void OutputMessage(LogData data) => Lines.Add(data.FormattedMessage);
    }
}
