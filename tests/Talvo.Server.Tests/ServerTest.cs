using Microsoft.Data.Sqlite;

namespace Talvo.Server.Tests;

/// <summary>Base class for tests against a running server. Each starts with an empty data folder and a newly registered player.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    protected GameServer Server { get; private set; } = null!;
    protected string Folder { get; } = Directory.CreateTempSubdirectory("server-").FullName;
    protected string Database => Path.Combine(Folder, "players.db");
    protected TestClock Clock { get; } = new(new(2025, 1, 1, 1, 25, 0, DateTimeKind.Utc));
    protected string Address { get; private set; } = "";
    protected TestClient Player { get; private set; } = null!;

    /// <summary>The folder of packed content that the server reads.</summary>
    protected string Packed { get; init; } = Path.Combine(AppContext.BaseDirectory, "packed");

    public async Task InitializeAsync()
    {
        Start();
        await Player.Register();
    }

    public Task DisposeAsync()
    {
        Stop();
        Directory.Delete(Folder, recursive: true);
        return Task.CompletedTask;
    }

    protected Task<JObject> Progress() => Player.Send("account/get_user_progress");

    /// <summary>Returns the items of all letters about unclaimed rewards.</summary>
    protected async Task<IEnumerable<(uint Item, int Amount)>> FetchUnclaimed() =>
        from letter in (await Player.Send("messages/get"))["messages"].AsArray()
        where letter["title"] == "Lost and found"
        from item in letter["attachments"].AsArray()
        select (Responses.IdOf(item), (int)item["am"]);

    /// <summary>Asserts that the request is refused for that reason and leaves the player's state unchanged.</summary>
    protected async Task AssertRefused(TalvoServerErrorCode reason, string endpoint, JObject body)
    {
        var before = (await Progress()).ToJson();
        Assert.Equal(reason, await Player.SendRefused(endpoint, body));
        Assert.Equal(before, (await Progress()).ToJson());
    }

    /// <summary>Runs an SQL command on the server's database and returns the first value of its result.</summary>
    protected object? Execute(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={Database};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        return command.ExecuteScalar();
    }

    /// <summary>Restarts the server. The player keeps the GUID and must log in again.</summary>
    protected void Restart()
    {
        var identity = Player.Identity;
        Stop();
        Start();
        Player.Identity = new() { ["guid"] = identity["guid"] };
    }

    /// <summary>Restarts the server without its data, and registers a new player after some days.</summary>
    protected async Task StartAnew(int daysUntilRegistration)
    {
        Stop();
        foreach (var file in Directory.GetFiles(Folder))
            File.Delete(file);
        Start();
        Clock.Now += TimeSpan.FromDays(daysUntilRegistration);
        await Player.Register();
    }

    protected void Stop()
    {
        Server.Dispose();
        Player.Dispose();
    }

    private void Start()
    {
        Server = new(
            new()
            {
                DataFolder = Folder,
                PackedFolder = Packed,
                Clock = Clock,
                Random = new Random(1),
            }
        );
        Address = Server.Address;
        Player = new(Address);
    }
}
