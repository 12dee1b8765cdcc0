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
/// The game's own server. It keeps the players of this machine and answers the game over HTTP, inside the game's process or in
/// one of its own. It may die at any moment: whatever it has answered is on disk.
/// </summary>
public sealed class GameServer : IDisposable
{
    private readonly PlayerStore _players;
    private readonly WebApplication _app;

    /// <summary>Starts it; from here on it answers.</summary>
    public GameServer(ServerOptions options)
    {
        Directory.CreateDirectory(options.DataFolder);
        _players = new(Path.Combine(options.DataFolder, "players.db"));
        var balance = ServedBalance.Read(options);
        var languages = JsonParser.ParseArray(File.ReadAllText(Path.Combine(options.PackedFolder, "languages.json")));
        var game = new Game
        {
            Clock = options.Clock,
            Random = options.Random,
            Players = _players,
            Balance = balance,
            Downloads = new(options.PackedFolder, languages, balance),
            Texts = new(languages),
        };
        _app = Build(options.Port);
        _app.Run(new HttpFront(game).Answer);
        // On another thread, as at the end: awaits would want to come back to the game's main thread, which waits here.
        Task.Run(() => _app.StartAsync()).GetAwaiter().GetResult();
        Port = new Uri(_app.Urls.Single()).Port;
    }

    public int Port { get; }

    /// <summary>The "connection" of a game that plays on this server.</summary>
    public JObject Connection =>
        new() { [CONFIGURATION_SERVER_URL] = $"http://{IPAddress.Loopback}", [CONFIGURATION_SERVER_PORT] = $"{Port}" };

    public void Dispose()
    {
        // Beside the caller, whose thread may have to go on for what it awaits.
        Task.Run(() => _app.StopAsync()).GetAwaiter().GetResult();
        ((IDisposable)_app).Dispose();
        _players.Dispose();
    }

    private static WebApplication Build(int port)
    {
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, port));
        // The program around it decides when it ends; without this it would take Ctrl+C away from the game.
        builder.Services.AddSingleton<IHostLifetime, ProgramLifetime>();
        return builder.Build();
    }

    private sealed class ProgramLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
