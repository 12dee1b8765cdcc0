using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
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
    private readonly PlayerStore _players;
    private readonly WebApplication _app;

    /// <summary>Starts the server; it accepts requests once the constructor returns.</summary>
    public GameServer(ServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        _players = new(Path.Combine(options.DataFolder, "players.db"));
        var balance = ServedBalance.Read(options);
        var languages = JsonParser.ParseArray(File.ReadAllText(Path.Combine(options.PackedFolder, "languages.json")));
        var game = new GameContext
        {
            Clock = options.Clock,
            Random = options.Random,
            Players = _players,
            Balance = balance,
            Downloads = new(options.PackedFolder, languages, balance),
            Texts = new(languages),
        };
        _app = Build(options.Port);
        _app.Run(new HttpHandler(game).Respond);
        // Start on the thread pool: continuations posted to the game's main thread, which blocks here, would deadlock.
        Task.Run(() => _app.StartAsync()).GetAwaiter().GetResult();
        Port = new Uri(_app.Urls.Single()).Port;
    }

    public int Port { get; }

    /// <summary>The "connection" configuration of a client that uses this server.</summary>
    public JObject Connection =>
        new() { [CONFIGURATION_SERVER_URL] = $"http://{IPAddress.Loopback}", [CONFIGURATION_SERVER_PORT] = $"{Port}" };

    public void Dispose()
    {
        // Stop on the thread pool, for the same reason as in the constructor.
        Task.Run(() => _app.StopAsync()).GetAwaiter().GetResult();
        ((IDisposable)_app).Dispose();
        _players.Dispose();
    }

    private static WebApplication Build(int port)
    {
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, port));
        // The host program controls the lifetime; the default lifetime would intercept Ctrl+C.
        builder.Services.AddSingleton<IHostLifetime, ProgramLifetime>();
        return builder.Build();
    }

    private sealed class ProgramLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
