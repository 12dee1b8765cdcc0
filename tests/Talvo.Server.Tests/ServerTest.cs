namespace Talvo.Server.Tests;

/// <summary>The base of tests that ask a running server. Each begins with a new installation and a player who has just registered.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    private GameServer _server = null!;

    protected string Folder { get; } = Directory.CreateTempSubdirectory("server-").FullName;
    protected TestClock Clock { get; } = new(new(2025, 1, 1, 1, 25, 0, DateTimeKind.Utc));
    protected string Address { get; private set; } = "";
    protected TestClient Player { get; private set; } = null!;

    /// <summary>Where the server finds what is packed.</summary>
    protected string Packed { get; init; } = Path.Combine(AppContext.BaseDirectory, "packed");

    public virtual async Task InitializeAsync()
    {
        Start();
        await Player.Register();
    }

    public Task DisposeAsync()
    {
        _server.Dispose();
        Player.Dispose();
        Directory.Delete(Folder, recursive: true);
        return Task.CompletedTask;
    }

    protected Task<JObject> Progress() => Player.Ask("account/get_user_progress");

    /// <summary>What is refused has changed nothing.</summary>
    protected async Task AssertRefused(TalvoServerErrorCode reason, string endpoint, JObject body)
    {
        var before = (await Progress()).ToJson();
        Assert.Equal(reason, await Player.Refused(endpoint, body));
        Assert.Equal(before, (await Progress()).ToJson());
    }

    /// <summary>The player goes on with the same GUID, and has to sign in.</summary>
    protected void Restart()
    {
        var identity = Player.Identity;
        _server.Dispose();
        Player.Dispose();
        Start();
        Player.Identity = new() { ["guid"] = identity["guid"] };
    }

    private void Start()
    {
        _server = new(
            new()
            {
                DataFolder = Folder,
                PackedFolder = Packed,
                Clock = Clock,
                Random = new Random(1),
            }
        );
        Address = TestClient.AddressOf(_server.Connection);
        Player = new(Address);
    }
}
