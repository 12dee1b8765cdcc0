/*
 * Keeps the factories for outputs and layouts, the finished appenders and the logger
 * configurations, and matches logger names to them. Initialize builds appenders first, then the
 * root configuration, then the named loggers, because each step looks up or copies what an earlier
 * one made. Custom outputs and layouts must therefore be added before Initialize reads a
 * configuration that names them. GetLogger can be called at any time and falls back to the root
 * configuration.
 */
using Korvat.Json;

namespace Korvat.Logging;

/// <summary>
/// Creates loggers and gives each the configuration that best matches its name. Until it is initialized, all messages go to the console
/// unformatted; loggers created before then keep the root configuration.
/// </summary>
public static class LogSystem
{
    private static readonly Dictionary<string, AppenderConfig> _appenders = [];
    private static readonly Dictionary<string, LoggerConfig> _namedLoggers = [];
    /// <summary>
    /// Keyed by the "type" setting. These are factories, so each appender gets its own output
    /// instance and two file appenders do not share a writer.
    /// </summary>
    private static readonly Dictionary<string, Func<LogOutput>> _outputs = new()
    {
        ["console"] = () => new ConsoleOutput(),
        ["file"] = () => new FileOutput(),
    };
    private static readonly Dictionary<string, Func<LogLayout>> _layouts = new() { ["pattern"] = () => new PatternLayout() };
    /// <summary>
    /// FindConfig falls back to this object directly, so it works before Initialize registers it.
    /// Initialize changes it in place, which is how loggers created earlier pick up the new root
    /// level and appenders. Its first appender is not in _appenders, so GetAppender cannot find it
    /// and Shutdown does not close it.
    /// </summary>
    private static readonly LoggerConfig _rootConfig = new("root") { Appenders = { new("console", new ConsoleOutput(), layout: null) } };

    /// <summary>
    /// Builds a new tree on each access, so changing one result does not affect the next.
    /// </summary>
    public static JObject DefaultConfig =>
        new()
        {
            ["appenders"] = new JObject
            {
                ["console"] = new JObject
                {
                    ["type"] = "console",
                    ["layout"] = new JObject
                    {
                        ["type"] = "pattern",
                        ["pattern"] = "%timestamp [%thread] %-5level %logger [%dc] - %message%newline",
                    },
                },
            },
            ["root"] = new JObject
            {
                ["level"] = "all",
                ["appenders"] = new JArray { "console" },
            },
        };

    /// <summary>Applies the "logging" object of the application configuration and throws at the first invalid entry.</summary>
    public static void Initialize(JObject? config)
    {
        if (config is null or { Count: 0 })
            config = DefaultConfig;
        foreach (var (name, value) in config["appenders"].AsObject())
            if (value is JObject settings)
                _appenders[name] = CreateAppender(name, settings);
        // Must come before the named loggers, which copy the root. Without a "root" object, the
        // root keeps its present level and appenders.
        if (config["root"] is JObject root)
        {
            _rootConfig.Configure(root);
            _namedLoggers["root"] = _rootConfig;
        }
        foreach (var (name, settings) in config["loggers"].AsObject())
        {
            // Starts as a copy of the root, so an entry that sets only "level" still writes to the
            // root's appenders.
            var logger = new LoggerConfig(name, _rootConfig);
            logger.Configure(settings.AsObject());
            _namedLoggers[name] = logger;
        }
    }

    /// <summary>Existing loggers keep working with the appenders they hold.</summary>
    public static void Shutdown()
    {
        foreach (var appender in _appenders.Values)
            appender.Close();
        _appenders.Clear();
        // _rootConfig is not reset, so a logger requested after this still gets the root's level
        // and appenders.
        _namedLoggers.Clear();
    }

    public static ILog GetLogger(string name) => GetLogger(name, DiagnosticContext.RootContext);

    public static ILog GetLogger(string name, DiagnosticContext context) => new ConfiguredLog(name, FindConfig(name), context);

    /// <summary>
    /// FullName is null for some types, such as generic type parameters, hence the fallback.
    /// </summary>
    public static ILog GetLogger(Type type) => GetLogger(type.FullName ?? type.Name);

    public static ILog GetLogger<T>() => GetLogger(typeof(T));

    public static AppenderConfig? GetAppender(string name) => _appenders.GetValueOrDefault(name);

    public static void AddLogOutput<T>(string name)
        where T : LogOutput, new()
    {
        if (!_outputs.TryAdd(name, () => new T()))
            throw new ApplicationException($"Cannot add duplicate log output for {name}");
    }

    public static void AddLogLayout<T>(string name)
        where T : LogLayout, new()
    {
        if (!_layouts.TryAdd(name, () => new T()))
            throw new ApplicationException($"Cannot add duplicate log layout for {name}");
    }

    /// <summary>
    /// Shortens the name at its last dot until a configuration matches. With only "A" configured,
    /// "A.B.C" is tried as "A.B.C", "A.B" and "A". When no dot is left, LastIndexOf gives -1 and
    /// the root is used.
    /// </summary>
    private static LoggerConfig FindConfig(string name)
    {
        LoggerConfig? config;
        while (!_namedLoggers.TryGetValue(name, out config) && name.LastIndexOf('.') is var dot and >= 0)
            name = name[..dot];
        return config ?? _rootConfig;
    }

    private static AppenderConfig CreateAppender(string name, JObject settings) =>
        new(name, CreateOutput(settings), settings["layout"] is JObject layout ? CreateLayout(layout) : null)
        {
            DebugOnly = settings["debug"].AsBool(false),
        };

    /// <summary>
    /// The output receives the whole appender object, so its own keys, such as "filename", stand
    /// beside "type" and "layout".
    /// </summary>
    private static LogOutput CreateOutput(JObject settings)
    {
        var type = settings["type"].AsString("console");
        var output = _outputs.TryGetValue(type, out var create) ? create() : throw new ApplicationException($"Unknown output type: {type}");
        return output.Configure(settings) ? output : throw new ApplicationException($"Could not configure output type: {type}");
    }

    private static LogLayout CreateLayout(JObject settings)
    {
        var type = settings["type"].AsString();
        var layout = _layouts.TryGetValue(type, out var create) ? create() : throw new ApplicationException($"Unknown layout type: {type}");
        return layout.Configure(settings) ? layout : throw new ApplicationException($"Could not configure layout type: {type}");
    }
}
