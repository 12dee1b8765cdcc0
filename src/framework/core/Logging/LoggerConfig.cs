/*
 * Decides whether a message passes and runs it through the appenders in order. LogSystem copies
 * the root for each named logger and then calls Configure, which replaces only the level and
 * appenders that the settings contain. The lock is static, so loggers that share an appender take
 * turns, and no appender list is replaced during a write.
 */
using Korvat.Core;
using Korvat.Json;

namespace Korvat.Logging;

/// <summary>The level and appenders for loggers with a given name or name prefix.</summary>
public sealed class LoggerConfig(string name)
{
    /// <summary>
    /// Keys are lower case and the lookup is case-sensitive: "warn" is found, "Warn" throws.
    /// </summary>
    private static readonly Dictionary<string, LogLevel> Levels = Enum.GetValues<LogLevel>()
        .ToDictionary(level => level.ToString().ToLowerInvariant());

    // Serializes writes, since any thread may log.
    private static readonly Lock WriteLock = new();

    private readonly List<AppenderConfig> _appenders = [];

    public LoggerConfig(string name, LoggerConfig original)
        : this(name)
    {
        Level = original.Level;
        DebugOnly = original.DebugOnly;
        _appenders.AddRange(original._appenders);
    }

    public string Name { get; } = name;

    public LogLevel Level { get; private set; } = LogLevel.All;

    /// <summary>If true, logs only in debug builds.</summary>
    public bool DebugOnly { get; private set; }

    /// <summary>The appenders in write order; one that is listed twice writes twice.</summary>
    public IList<AppenderConfig> Appenders => _appenders;

    /// <summary>
    /// The comparison is strict: with Level at Info (4), Warn (3) passes and Info does not. Off (0)
    /// passes nothing.
    /// </summary>
    internal bool Passes(LogLevel level) => level < Level && !(DebugOnly && !Framework.IsDebugBuild);

    internal void Configure(JObject settings)
    {
        DebugOnly = settings["debug"].AsBool(false);
        if (settings["level"] is JString level)
            Level = Levels.TryGetValue(level.AsString("all"), out var known)
                ? known
                : throw new ApplicationException($"Unknown log level: {level}");
        if (settings["appenders"] is JArray names)
            lock (WriteLock)
            {
                _appenders.Clear();
                foreach (var appender in names.OfType<JString>())
                    _appenders.Add(
                        LogSystem.GetAppender(appender.AsString()) ?? throw new ApplicationException($"Unknown appender: {appender}")
                    );
            }
    }

    internal void Write(LogData data)
    {
        // Each appender overwrites FormattedMessage, so the context must take it right after the
        // first one. It thus records a message once, in the first appender's format, or not at all
        // if that appender skips it.
        lock (WriteLock)
            for (var i = 0; i < _appenders.Count; i++)
                if (_appenders[i].Process(data) && i == 0)
                    data.Context.AddMessage(data.FormattedMessage);
    }
}
