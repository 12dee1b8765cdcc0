using Korvat.Json;
using Korvat.Logging;
using Stage;

namespace Korvat.Core;

/// <summary>Initializes the framework once per process. A game restart replaces the context, but not the configuration or the start time.</summary>
public static class Framework
{
    private static IAppContext? _context;
    private static DateTime _startTime;

    public static bool IsInitialized => _context is not null;

    /// <summary>The merged configuration. Each subsystem reads its own member.</summary>
    public static JObject? Config { get; private set; }

    /// <summary>Defaults supplied by the host program, such as the server address. The game's configuration overrides them.</summary>
    public static JObject DefaultConfig { get; set; } = JObject.Empty;

    public static bool IsDebugBuild { get; set; }

    public static string? ProductName { get; private set; }

    /// <summary>Wall-clock seconds since initialization, unaffected by pausing.</summary>
    public static float TimeSinceStartup => (float)(Clock.UtcNow - _startTime).TotalSeconds;

    public static void Initialize(IAppContext context, JObject? config, bool enableLogging)
    {
        if (TryReplaceContext(context))
            return;
        _startTime = Clock.UtcNow;
        _context = context;
        if (config is null)
            EngineLog.Warn("No config given, using default");
        config ??= JObject.Empty;
        Config = new(DefaultConfig, deepCopy: true);
        MergeObject(config, Config);
        if (enableLogging)
            LogSystem.Initialize(config["logging"].AsObject());
        ProductName = Application.ProductName;
        IsDebugBuild = Application.IsDebugBuild;
        var reference = new SceneObject("Framework Reference");
        reference.Add<NotifyDestroy>().Callback = OnReferenceDestroyed;
        Objects.KeepAcrossScenes(reference);
    }

    /// <summary>Loads the configuration from a packed text asset, "config.json" by default.</summary>
    public static void Initialize(IAppContext context, string? configFilename, bool enableLogging)
    {
        if (TryReplaceContext(context))
            return;
        if (string.IsNullOrEmpty(configFilename))
            configFilename = "config.json";
        Log.Debug("Configuration filename: {0}", configFilename);
        var content = PackedResources.Load<TextAsset>(configFilename)?.Text;
        var config = Path.GetExtension(configFilename) switch
        {
            ".json" => JsonParser.ParseObject(content),
            ".ini" => throw new NotImplementedException("INI configuration files are not supported"),
            _ => JObject.Empty,
        };
        Initialize(context, config, enableLogging);
    }

    /// <summary>Merges objects recursively; other values overwrite the destination. Values are shared, not copied.</summary>
    public static void MergeObject(JObject source, JObject dest)
    {
        foreach (var (key, value) in source)
        {
            if (value is JObject members && dest[key] is JObject existing)
            {
                MergeObject(members, existing);
                continue;
            }
            if (value is JObject && dest[key] is not JNull)
                Console.WriteLine("Overwriting non object value with object");
            dest[key] = value;
        }
    }

    private static bool TryReplaceContext(IAppContext context)
    {
        if (!IsInitialized)
            return false;
        _context = context;
        return true;
    }

    private static void OnReferenceDestroyed()
    {
        _context?.OnShutdown();
        LogSystem.Shutdown();
        _context = null;
    }

    private delegate void OnDestroyFunc();

    private sealed class NotifyDestroy : Script
    {
        public OnDestroyFunc? Callback;

        protected override void OnDestroyed() => Callback?.Invoke();
    }
}
