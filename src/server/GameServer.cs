using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Stage;
using Talvo.Server.Downloads;
using Talvo.Server.Players;
using Talvo.Server.Requests;

namespace Talvo.Server;

/// <summary>
/// The local HTTP game server, hosted in the game's process or in its own. It may be killed at any time: every change is on disk before its
/// response is sent.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>How long <see cref="Dispose"/> waits for requests in progress.</summary>
    private static readonly TimeSpan StopTimeout = TimeSpan.FromSeconds(1);

    private const int MaxConnections = 200;

    private static readonly string Host = $"http://{IPAddress.Loopback}";

    private readonly PlayerBackup _backup;
    private readonly PlayerStore _players;
    private readonly WebApplication _app;
    private readonly string _secret;
    private bool _isDisposed;

    /// <summary>Starts the server; it accepts requests once the constructor returns.</summary>
    /// <exception cref="DataFolderException">The player database is missing, damaged, locked or not writable, or the secrets are locked.</exception>
    public GameServer(ServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        // The database is created before the secrets, so the secrets prove that it has existed.
        var secrets = Path.Combine(options.DataFolder, CryptoSettings.FileName);
        var mustExist = File.Exists(secrets);
        _backup = new(Path.Combine(options.DataFolder, "players.db"), options.Clock);
        _players = _backup.Open(mustExist);
        ServedBalance balance;
        try
        {
            balance = ServedBalance.Read(options, _players.FirstRegistration);
        }
        catch (IOException exception) when (DataFolder.IsSharingViolation(exception))
        {
            // The host starts the server again when the file is free.
            _players.Dispose();
            throw DataFolderException.Locked(secrets, exception);
        }
        var languages = JsonParser.ParseArray(File.ReadAllText(Path.Combine(options.PackedFolder, "languages.json")));
        var game = new GameContext
        {
            Random = options.Random,
            Players = _players,
            Balance = balance,
            Downloads = new(options.PackedFolder, languages, balance),
            Texts = new(languages),
            PlayerCreated = options.PlayerCreated,
            TutorialOverride = options.TutorialOverride,
        };
        _app = Build(options);
        _app.Run(new HttpHandler(game, options.Secret).Respond);
        // Start on the thread pool: continuations posted to the game's main thread, which blocks here, would deadlock.
        Task.Run(() => _app.StartAsync()).GetAwaiter().GetResult();
        Port = new Uri(_app.Urls.Single()).Port;
        _secret = options.Secret;
    }

    public int Port { get; }

    /// <summary>The URL that clients append endpoints to, which includes the secret.</summary>
    public string Address => $"{Host}:{PortAndSecret}";

    /// <summary>
    /// The configuration for a client in this process: the address, which the client joins from two parts, and the GUIDs of the players who
    /// were saved when the server started, ordered by descending experience. The GUIDs are credentials, so they are neither printed nor served
    /// over HTTP.
    /// </summary>
    public JObject ClientConfig =>
        new()
        {
            ["connection"] = new JObject { [CONFIGURATION_SERVER_URL] = Host, [CONFIGURATION_SERVER_PORT] = PortAndSecret },
            [CONFIGURATION_ACCOUNTS] = new JArray(_players.GuidsAtStart.Select(guid => (JValue)$"{guid}")),
        };

    /// <summary>Set when a request has failed because the database became damaged or unwritable.</summary>
    public DataFolderException? StorageFailure => _players.Failure;

    private string PortAndSecret => $"{Port}/{_secret}";

    public void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        // Stop on the thread pool, for the same reason as in the constructor.
        Task.Run(() => _app.StopAsync(StopTimeout)).GetAwaiter().GetResult();
        ((IDisposable)_app).Dispose();
        _players.Dispose();
        _backup.Dispose();
    }

    private static WebApplication Build(ServerOptions options)
    {
        // The empty builder reads no environment variables or settings files.
        var builder = WebApplication.CreateEmptyBuilder(new() { ContentRootPath = AppContext.BaseDirectory });
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.AddServerHeader = false;
                // Every user of the machine can connect. These limits keep them from using up the game's memory and file handles.
                kestrel.Limits.MaxConcurrentConnections = MaxConnections;
                kestrel.Limits.MaxRequestHeadersTotalSize = 8 * 1024;
                // The client keeps its connection, so that it still has one when others have taken up the rest. Kestrel would close idle
                // connections at once if the timeout were infinite.
                kestrel.Limits.KeepAliveTimeout = TimeSpan.FromDays(365);
                kestrel.Listen(
                    IPAddress.Loopback,
                    options.Port,
                    endpoint => endpoint.Use(next => connection => Serve(connection, next, options.FirstRequestTimeout))
                );
            });
        // The host program controls the lifetime; the default lifetime would intercept Ctrl+C.
        builder.Services.AddSingleton<IHostLifetime, ProgramLifetime>();
        return builder.Build();
    }

    /// <summary>Serves a connection, and closes it if the client has not sent a request over it in time.</summary>
    private static async Task Serve(ConnectionContext connection, ConnectionDelegate next, TimeSpan firstRequestTimeout)
    {
        await using var timer = new Timer(
            _ =>
            {
                if (!HttpHandler.IsClientConnection(connection.Items))
                    connection.Abort();
            },
            null,
            firstRequestTimeout,
            Timeout.InfiniteTimeSpan
        );
        await next(connection);
    }

    private sealed class ProgramLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
