using Stage;
using Talvo.Tutorials;

namespace Talvo.Server;

/// <summary>A <see cref="GameServer"/> inside the game's process. It follows the engine's clock and can be stopped and restarted.</summary>
public sealed class EmbeddedServer : IDisposable
{
    private readonly ServerOptions _options;
    private GameServer? _server;

    /// <param name="seed">Makes the server's random draws repeatable, for tests and play scripts.</param>
    public EmbeddedServer(string dataFolder, int? seed = null)
    {
        ServerOptions options = new()
        {
            DataFolder = dataFolder,
            Clock = new EngineClock(),
            Random = seed is { } value ? new(value) : Random.Shared,
            PlayerCreated = (player, ledger, balance) => PlayerCreated?.Invoke(player, ledger, balance),
            TutorialOverride = () => EnabledTutorials,
        };
        _server = new(options);
        _options = options with { Port = _server.Port };
    }

    /// <inheritdoc cref="ServerOptions.Secret"/>
    public string Secret => _options.Secret;

    /// <inheritdoc cref="GameServer.ClientConfig"/>
    public JObject ClientConfig => _server?.ClientConfig ?? throw new InvalidOperationException("The server is stopped.");

    /// <inheritdoc cref="GameServer.StorageFailure"/>
    public DataFolderException? StorageFailure => _server?.StorageFailure;

    internal PlayerCreatedHandler? PlayerCreated { get; set; }

    /// <inheritdoc cref="ServerOptions.TutorialOverride"/>
    internal TutorialType? EnabledTutorials { get; set; }

    /// <summary>Restarts a stopped server at its previous address.</summary>
    public void Start() => _server ??= new(_options);

    public void Stop()
    {
        _server?.Dispose();
        _server = null;
    }

    public void Dispose() => Stop();

    private sealed class EngineClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Clock.UtcNow;

        public override long GetTimestamp() => (long)(Clock.RealTime * TimestampFrequency);
    }
}
