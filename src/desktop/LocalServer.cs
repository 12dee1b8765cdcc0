using Korvat.Json;
using Stage;
using Talvo.Server;

namespace Talvo.Desktop;

/// <summary>The in-process game server. It runs on the game's clock, and play scripts can stop and restart it.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly ServerOptions _options;
    private GameServer? _server;

    public LocalServer(string dataFolder)
    {
        ServerOptions options = new() { DataFolder = dataFolder, Clock = new GameClock() };
        _server = new(options);
        _options = options with { Port = _server.Port };
        Connection = _server.Connection;
    }

    public JObject Connection { get; }

    /// <summary>Restarts the server on the same port.</summary>
    public void BringBack() => _server ??= new(_options);

    public void Dispose()
    {
        _server?.Dispose();
        _server = null;
    }

    private sealed class GameClock : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => Clock.UtcNow;
    }
}
